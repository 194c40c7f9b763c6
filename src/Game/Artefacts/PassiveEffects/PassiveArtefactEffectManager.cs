namespace Tumbloo;

/// <summary>Lets a participant's artefacts change what it brings into a match.</summary>
public static class PassiveArtefactEffectManager
{
    /// <summary>Once per participant and match. Active artefacts only add their power here.</summary>
    public static void ApplyPassiveEffects(MatchInfo.PlayerInfo player)
    {
        var effects = player.installedArtefacts
            .Where(artefact => !artefact.isActive)
            .Select(artefact => PassiveArtefactEffectFactory.GetEffect(artefact.effectId, artefact.customParam1, artefact.customParam2))
            .OfType<PassiveArtefactEffect>()
            .Order(Comparer<PassiveArtefactEffect>.Create(ComparePriorities));
        foreach (var effect in effects) effect.ModifyPlayerStats(player);
        player.battleSettings.power += player.installedArtefacts.Sum(artefact => artefact.powerIncrease);
    }

    public static int ComparePriorities(PassiveArtefactEffect a, PassiveArtefactEffect b) => a.GetPriority().CompareTo(b.GetPriority());

    /// <summary>Changes the settings it is given, so give it fresh ones.</summary>
    public static GlubBattleSettings ModifyBattleStats(GlubBattleSettings battleSettings, List<MatchInfo.GameplayArtefactData> artefacts)
    {
        ApplyPassiveEffects(new() { battleSettings = battleSettings, installedArtefacts = artefacts });
        return battleSettings;
    }

    /// <summary>The same with what the player put on a race.</summary>
    public static GlubBattleSettings ModifyBattleStats(GlubBattleSettings battleSettings, GlubRaceID race) =>
        ModifyBattleStats(battleSettings, ArtefactManager.Instance.GetInstalledGameplayData(race));
}
