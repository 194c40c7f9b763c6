namespace Tumbloo;

/// <summary>How strong creatures are.</summary>
public sealed class GlubBattleSettings
{
    public int attack;
    public int defence;
    public int power;
}
