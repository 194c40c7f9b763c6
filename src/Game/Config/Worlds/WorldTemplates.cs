namespace Tumbloo;

/// <summary>Builds what belongs to the worlds: their battlefields, and their pictures for the main menu.</summary>
public static class WorldTemplates
{
    public static void AddTo(Resources resources)
    {
        ArenaBuilder.AddTo(resources);
        foreach (var world in Enum.GetValues<WorldID>())
        {
            if (world != WorldID.Undefined) resources.AddTemplate($"Worlds/{world}", () => new Image
            {
                Name = $"{world}",
                Picture = Picture.At($"Art/Worlds/{world}.webp"),
            });
        }
    }
}
