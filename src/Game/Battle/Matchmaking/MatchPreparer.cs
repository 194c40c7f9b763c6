/*
 * Builds the list of participants for the next match and leaves it in MatchInfo.instance. Prepare
 * first describes the human from saved preferences and progress, then lets MMRManager create
 * enemies to suit, and CreateBot gives each enemy a name, colours, mastery and artefacts. The
 * human is at index 0 and the bots follow in order; the list of chosen colours is passed from bot
 * to bot and grows on the way. Battle settings and passive effects come last, when the
 * participants are complete.
 */
namespace Tumbloo;

/// <summary>Brings the player and opponents together for the next match.</summary>
public static class MatchPreparer
{
    /// <summary>
    /// Names a saved value: under another key the skill would not be found, and the player would
    /// start again from startingPlayerSkill.
    /// </summary>
    public const string playerSkillKey = "mmr_player_skill";
    public const string playerMatchesHistoryKey = "mmr_player_matches_history";
    public const char victoryMarker = 'V';
    public const char defeatMarker = 'D';

    static MetagameInfo Metagame => MetagameInfo.Instance;

    public static float playerSkill
    {
        get
        {
            var preferences = Runtime.Current.Preferences;
            // Reading has a side effect: the first read stores the starting skill, so later
            // changes of that setting don't reach a player who already has a value.
            if (!preferences.Has(playerSkillKey)) preferences.WriteFloat(playerSkillKey, BattleConfig.MatchMaking.startingPlayerSkill);
            return preferences.ReadFloat(playerSkillKey);
        }
    }

    /// <summary>
    /// The history is a text of markers, and only the victories in it count: "VDV" gives 2.
    /// </summary>
    public static int playerVictories => Runtime.Current.Preferences.ReadText(playerMatchesHistoryKey).Count(marker => marker == victoryMarker);

    public static MMRManager.EloInfo GetPlayerEloInfo() =>
        new() { skill = playerSkill, victories = playerVictories, upgrades = CalcUpgradeRating(Metagame.PlayerGlubSelected) };

    /// <summary>
    /// Grows in a straight line with the level: base 10 and growth 2 give 20 at level 5.
    /// </summary>
    public static float CalcUpgradeRating(GlubRaceID race) =>
        Metagame.GlubsData.GetUpgradeRatingBase(race) + Metagame.GlubsData.GetUpgradeRatingGrowth(race) * Metagame.PlayerProgress.GetGlubLevel(race);

    public static void Prepare()
    {
        var selected = Metagame.PlayerGlubSelected;
        var settings = Metagame.MatchSettingsOverride;
        // Without an override, or with -1 in it, the default number applies. Zero is taken as a
        // real number of enemies.
        var enemiesCount = settings is { numEnemies: not -1 } ? settings.numEnemies : BattleConfig.General.defaultEnemiesAmount;
        var human = new MMRManager.MMRInfo
        {
            glubLevel = Metagame.PlayerProgress.GetGlubLevel(selected),
            glubRaceId = Metagame.PlayerGlubRace,
            eloInfo = GetPlayerEloInfo(),
        };
        var elo = human.eloInfo;
        LogChannels.Matchmaking.Write($"Player settings elo {elo.elo}, range [{elo.opponentLowRange}-{elo.opponentHighRange}], glub level {human.glubLevel}");
        var enemies = MMRManager.CreateEnemies(human, enemiesCount, WorldProgress.GetHighestUnlockedWorldId(),
            WorldProgress.GetCurrentWorldInfo().currentLocalValue, settings);

        var name = Runtime.Current.Preferences.ReadText(PreferenceKeys.PlayerNickname);
        List<MatchInfo.PlayerInfo> players =
        [
            new(0)
            {
                nickname = string.IsNullOrEmpty(name) ? Localization.GetTranslation("TB_STR_PLAYER_NAME") : name,
                human = true,
                mmrInfo = human,
                glubColorPreset = GlubLoadingInfo.GetHumanColorPreset(selected),
                masteryOverride = -1,
                installedArtefacts = settings?.GetCustomEquippedArtefacts(0) ?? ArtefactManager.Instance.GetInstalledGameplayData(selected),
            },
        ];
        // Starts with the human's colours so that the first bot already keeps away from them. It
        // must not be empty, as ChooseColorPreset takes a minimum over it.
        var chosenColors = new List<GlubColorPreset> { players[0].glubColorPreset };
        // players.Count is read before the bot is added, so the bots get 1, 2, 3 and so on. The
        // same index picks a bot's custom artefacts from the settings.
        foreach (var enemy in enemies) players.Add(CreateBot(players.Count, enemy, selected, chosenColors, settings));
        // Only bots are renamed; the human keeps the chosen name even if a bot drew the same.
        foreach (var player in players)
        {
            // Two of one name are hard to tell apart.
            if (!player.human && players.Exists(other => other != player && other.nickname == player.nickname)) player.nickname = PlayerNames.GetRandomName();
        }

        foreach (var player in players)
        {
            player.battleSettings = Metagame.GlubsData.GetGlubBattleSettings(player.mmrInfo.glubRaceId, player.mmrInfo.glubLevel, player.mmrInfo.isNightmare);
            PassiveArtefactEffectManager.ApplyPassiveEffects(player);
        }

        // Handed over only now, so a failure further up leaves the former list in place.
        MatchInfo.instance.playersInfos = players;
        MatchInfo.instance.forfeitedGame = false;
    }

    /// <summary>The race's colours that differ most from all chosen before, and adds them to those.</summary>
    public static GlubColorPreset ChooseColorPreset(GlubRaceID race, List<GlubColorPreset> chosenColors)
    {
        // This preset stays if no other has a distance above 0. Of equally distant ones the
        // earlier wins.
        var (chosen, best) = (GlubLoadingInfo.GetHumanColorPreset(race), 0f);
        foreach (var preset in GlubLoadingInfo.GetColorPresets(race))
        {
            var hue = HueOf(preset);
            // The nearest chosen hue counts, not the average: against 0.1 and 0.6, a hue of 0.2
            // scores 0.1 and one of 0.35 scores 0.25, so the latter wins.
            var distance = chosenColors.Min(other => Math.Abs(hue - HueOf(other)));
            if (distance > best) (chosen, best) = (preset, distance);
        }

        chosenColors.Add(chosen);
        return chosen;

        // Presets that differ only in saturation or brightness count as the same.
        static float HueOf(GlubColorPreset preset) => preset.bodyColor.ToHsv().Item1;
    }

    static MatchInfo.PlayerInfo CreateBot(int index, MMRManager.MMRInfo info, GlubRaceID playerRace, List<GlubColorPreset> chosenColors,
        MatchSettings? settings)
    {
        // Mastery is drawn from around the player's own points, a tenth to either side but at
        // least 5: 200 points give 180 to 220.
        var points = MasteryManager.GetGlubMasteryPoints(playerRace);
        var band = Math.Max(5, (int)MathF.Round(points * 0.1f));
        var high = Math.Min(MasteryManager.GetMaxMasteryPoints(info.glubRaceId, info.glubLevel), points + band);
        var low = Math.Max(0, points - band);
        // The bot's own maximum can lie below that band. With a maximum of 120, high is 120 and
        // low 180, so low becomes 80 and the range is valid again.
        if (low >= high) low = 2 * high / 3;
        return new(index)
        {
            nickname = PlayerNames.GetRandomName(),
            mmrInfo = info,
            glubColorPreset = ChooseColorPreset(info.glubRaceId, chosenColors),
            masteryOverride = Runtime.Current.Random.Range(low, high),
            installedArtefacts = settings?.GetCustomEquippedArtefacts(index) ?? ChooseArtefacts(info),
        };
    }

    /// <summary>An opponent's artefacts: in each open slot one, as strong as the slot is old.</summary>
    static List<MatchInfo.GameplayArtefactData> ChooseArtefacts(MMRManager.MMRInfo info)
    {
        var (race, level) = (info.glubRaceId, info.glubLevel);
        var layout = new GlubArtefactSlotsData();
        layout.Init(race, level, info.isNightmare, isPlayer: false, needUnlockData: true);
        var artefacts = ArtefactManager.Instance;
        var lastLevel = Metagame.GlubsData.GetMaxLevel(race);
        var (chosen, result) = (new List<string>(), new List<MatchInfo.GameplayArtefactData>());
        foreach (var slot in layout.glubSlots)
        {
            // At most one active slot is filled, however many are unlocked. Passive ones are
            // limited by the opponent's number as well as by the level: 2 allowed and 3 unlocked
            // fill the slots with innerId 0 and 1.
            var allowed = slot.isActive ? Math.Min(1, layout.unlockedActiveSlots) : Math.Min(info.passiveArtefactsNumber, layout.unlockedPassiveSlots);
            if (slot.isLocked || slot.innerId >= allowed) continue;
            if (artefacts.ChooseRandomArtefact(race, slot.isActive, level, chosen) is not { Length: > 0 } id) continue;
            chosen.Add(id);
            var highest = artefacts.GetMaxLevel(id);
            var unlocksBeforeLast = slot.unlocksAt < lastLevel;
            // The part of the way from the slot's unlocking to the last level: unlocked at 4,
            // level 12 of 20 gives 8 / 16 = 0.5. A slot that opens only at the last level counts
            // in full, which also avoids dividing by zero.
            var share = unlocksBeforeLast ? (float)(level - slot.unlocksAt) / (lastLevel - slot.unlocksAt) : 1;
            var place = unlocksBeforeLast ? $"lvl {slot.unlocksAt}; glub lvl {level}(max {lastLevel})" : $"max level {slot.unlocksAt}";
            LogChannels.ArtefactsMatchmaking.Write($"slot {slot.innerId} unlocked at {place} resulting percent {share}");
            // Rounded up: half of a highest level of 7 gives 4.
            var artefactLevel = (int)MathF.Ceiling(share * highest);
            // Never weaker than what the player can do.
            if (slot.isActive) artefactLevel = Math.Max(artefactLevel, Math.Min(highest, artefacts.GetPlayersActiveArtefactLevel()));
            LogChannels.ArtefactsMatchmaking.Write($"artefact {id} lvl {artefactLevel} (max {highest})");
            if (artefacts.GetGameplayData(id, artefactLevel, slot.innerId) is { } data) result.Add(data);
        }

        return result;
    }
}
