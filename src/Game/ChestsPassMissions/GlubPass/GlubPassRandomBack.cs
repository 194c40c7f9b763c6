namespace Tumbloo;

/// <summary>Lets a creature live on the pass, each time another one.</summary>
public sealed class GlubPassRandomBack : Component
{
    public required Control GlubContainer { get; init; }

    public GlubIcon? Glub { get; private set; }

    protected override void Started()
    {
        foreach (var old in GlubContainer.Children.ToArray()) old.Destroy();
        // Creatures that fly can't walk on a road.
        var races = MetagameInfo.Instance.GlubsData.GetGlubsIDs().FindAll(race => race != GlubRaceID.Hover);
        Glub = GlubFactory.CreateUIGlub(races[Game.Managers.Get<EffectDice>().Random.Range(0, races.Count)], GlubContainer);
    }
}
