namespace Tumbloo;

/// <summary>Knows which season of the pass runs and when it ends.</summary>
public sealed class GlubPassSeasonManager : Singleton<GlubPassSeasonManager>;
