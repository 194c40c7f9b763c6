namespace Tumbloo;

/// <summary>How far the player is on the season's pass.</summary>
public static class GlubPassManager
{
    /// <summary>Reports the checkpoints that these battle points reached.</summary>
    public static void OnBPsEarned(int value) { }
}
