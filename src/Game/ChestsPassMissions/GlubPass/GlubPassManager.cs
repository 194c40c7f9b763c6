namespace Tumbloo;

/// <summary>How far the player is on the season's pass.</summary>
public static class GlubPassManager
{
    /// <summary>Whether it is time to offer the pass to the player.</summary>
    public static bool NeedToShowOffer(bool mainScreen) => false;

    /// <summary>Reports the checkpoints that these battle points reached.</summary>
    public static void OnBPsEarned(int value) { }
}
