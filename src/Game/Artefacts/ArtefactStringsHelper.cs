namespace Tumbloo;

/// <summary>Puts an artefact's numbers into its texts. Which numbers, and how, depends on what the artefact does.</summary>
public static class ArtefactStringsHelper
{
    const string UsesUpgradeId = "TB_STR_ARTEFACT_CHARGESUPGRADE";

    // Anything but a format: to the nearest whole number.
    const string Whole = "whole";

    /// <summary>A text with numbers or words in its places, and with its line breaks.</summary>
    public static string GetText(string identifier, params object[] values) => FillLines(Localization.GetTranslation(identifier), values);

    /// <summary>What is shown in place of a closed slot.</summary>
    /// <param name="level">The one that opens it, counted from 0.</param>
    public static string GetOpeningString(int level) => GetText(Identifiers.TB_STR_ARTEFACT_LOCKED, level + 1).Replace('\n', ' ');

    /// <summary>When the next slot of a race opens, and all artefacts with it.</summary>
    public static string GetOpeningString(GlubRaceID race)
    {
        var level = MetagameInfo.Instance.PlayerProgress.GetGlubLevel(race);
        return GetOpeningString(Math.Max(level, MetagameInfo.Instance.GlubsData.GetLevelOfNextArtefactSlotUnlock(race, level)));
    }

    public static string GetDescriptionString(string artefactId) =>
        Localization.GetTranslation(ArtefactManager.Instance.GetArtefactData(artefactId).descriptionId);

    /// <summary>What the artefact does at its level.</summary>
    public static string GetStatsString(string artefactId)
    {
        var (artefact, now, _) = Find(artefactId, 0);
        var pattern = Localization.GetTranslation(artefact.statsStringId);
        if (PassiveText.Find(artefact.effectId) is { } passive) return Fill(pattern, Number(passive.Value(now), passive.Stats));
        if (ActiveText.Find(artefact.effectId) is { } active)
            return FillLines(pattern, active.Order(Number(now.customParam1), Number(now.customParam2), Number(now.numberOfUses)));
        return Missing("stat string not found for ", artefact.effectId);
    }

    /// <summary>What it does at its level, and by how much the next level is better.</summary>
    public static string GetStatsUpgradedString(string artefactId)
    {
        var (artefact, now, next) = Find(artefactId, 1);
        var pattern = Localization.GetTranslation(artefact.statsStringId);
        if (PassiveText.Find(artefact.effectId) is { } passive)
        {
            var gain = passive.Value(next) - passive.Value(now);
            var gainText = FormatUpgradeText(Number(passive.GrowsUp ? gain : -gain, passive.Gain), passive.GrowsUp);
            return Fill(pattern, Number(passive.Value(now), passive.UpgradedStats) + gainText);
        }

        if (ActiveText.Find(artefact.effectId) is not { } active) return Missing("stat string upgraded not found for ", artefact.effectId);

        // A level improves one thing: the first that differs.
        var (first, second, uses) = (Number(now.customParam1, active.First), Number(now.customParam2), Number(now.numberOfUses));
        if (next.customParam1 != now.customParam1) first += FormatUpgradeText(Number(next.customParam1 - now.customParam1, active.FirstGain), true);
        else if (active.HasSecond && next.customParam2 != now.customParam2) second += FormatUpgradeText(Number(next.customParam2 - now.customParam2), true);
        else uses += FormatUpgradeText(Number(next.numberOfUses - now.numberOfUses), true);
        return FillLines(pattern, active.Order(first, second, uses));
    }

    /// <summary>What the last level made better.</summary>
    public static string GetUpgradeString(string artefactId)
    {
        var (artefact, now, before) = Find(artefactId, -1);
        if (PassiveText.Find(artefact.effectId) is { } passive)
        {
            var pattern = artefact.effectId == "Carnivorous" ? artefact.statsUpgrade2Id : artefact.statsUpgrade1Id;
            return Fill(Localization.GetTranslation(pattern), Number(passive.Value(now), passive.Upgrade));
        }

        if (ActiveText.Find(artefact.effectId) is not { } active) return Missing("upgade string not found for ", artefact.effectId);
        var (id, value) =
            now.customParam1 != before.customParam1 ? (artefact.statsUpgrade1Id, now.customParam1)
            : active.HasSecond && now.customParam2 != before.customParam2 ? (artefact.statsUpgrade2Id, now.customParam2)
            : (UsesUpgradeId, now.numberOfUses);
        return Fill(Localization.GetTranslation(id), Number(value));
    }

    public static string FormatUpgradeText(string value, bool plusSign) => $"<color=#78C117>{(plusSign ? " + " : " - ")}{value}</color> <sprite=20>";

    static (ArtefactData artefact, ArtefactManager.ArtefactLevelData now, ArtefactManager.ArtefactLevelData other) Find(string artefactId, int otherLevel)
    {
        var artefact = ArtefactManager.Instance.GetArtefactData(artefactId);
        var now = ArtefactManager.Instance.GetLevelData(artefactId, artefact.level) ?? new(new());
        return (artefact, now, ArtefactManager.Instance.GetLevelData(artefactId, artefact.level + otherLevel) ?? now);
    }

    static string Missing(string message, string effectId)
    {
        Runtime.Current.Log.Error(message + effectId);
        return "";
    }

    static string Fill(string pattern, params object[] values) => string.Format(pattern, values);

    static string FillLines(string pattern, object[] values) => Fill(pattern, values).Replace("\\n", "\n");

    // Sums of small parts would show a tail of wrong digits.
    static string Number(float value, string format = "") =>
        (format == Whole ? MathF.Round(value) : MathF.Round(value, 4)).ToString(format == Whole ? "" : format);

    /// <summary>The one number of an artefact that works by itself, and its form in each text.</summary>
    sealed record PassiveText(Func<ArtefactManager.ArtefactLevelData, float> Value, string Stats = "", string UpgradedStats = "", string Gain = "",
        string Upgrade = "", bool GrowsUp = true)
    {
        public static PassiveText? Find(string effectId) => effectId switch
        {
            "RawPower" or "Defense" => new(level => level.customParam1, Upgrade: Whole),
            "Cheater" or "Swimmer" or "ManaBank" or "Parlo" => new(level => level.customParam1),
            "Jumpy" => new(level => level.customParam1, Gain: "0.0", Upgrade: "0.0"),
            "Jumpstart" => new(level => level.customParam1 * (Temp.Settings.general?.maxMana ?? 0), Gain: "0"),
            "Carnivorous" => new(level => level.customParam2),
            "Sorcerer" or "Caster" => new(level => level.customParam1 * 100, Gain: "0", Upgrade: Whole),
            "Chompet" => new(level => level.customParam1 * 100, UpgradedStats: "00", Gain: "00", Upgrade: Whole),
            "Metabolism" => new(level => level.customParam1 * 100, Stats: "00", Gain: "0", Upgrade: Whole),
            "Lightweight" => new(level => 1 - level.customParam1, "0.00", "0.00", "0.00", GrowsUp: false),
            "Heavyweight" => new(level => 1 + level.customParam1, Gain: "0.00"),
            _ => null,
        };
    }

    /// <summary>How an artefact that is cast shows its one or two numbers, before its uses.</summary>
    sealed record ActiveText(bool HasSecond, string First = "", string FirstGain = "")
    {
        public static ActiveText? Find(string effectId) => effectId switch
        {
            "Tranquility" or "Lightning" or "Flood" or "MeteorShower" => new(false),
            "GlubRain" or "Levitate" => new(false, FirstGain: "0.0"),
            "Vollo" => new(true),
            "Merge" or "Repel" => new(true, "0.0", "0.0"),
            _ => null,
        };

        public string[] Order(string first, string second, string uses) => HasSecond ? [first, second, uses] : [first, uses];
    }
}
