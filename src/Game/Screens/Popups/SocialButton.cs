namespace Tumbloo;

/// <summary>Stands for one of the game's pages elsewhere. Without an address it isn't there.</summary>
public sealed class SocialButton : Component
{
    public string Url { get; init; } = "";

    protected override void Started()
    {
        if (string.IsNullOrEmpty(Url)) Object.Active = false;
    }
}
