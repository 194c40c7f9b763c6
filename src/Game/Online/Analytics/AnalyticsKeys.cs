/*
 * Supplies the fixed strings with which the game names its events, the player facts sent with
 * them, and the reasons, types and origins of money coming and going. The nested classes hold only
 * constants, so they share no state and need no order of calls. A caller passes an event name to a
 * tracker, which hands it on unchanged, and uses the others as keys or values of the event's data.
 * Since the strings themselves are what gets reported, changing one starts a new name in the
 * reports, while renaming a constant changes nothing there.
 */
namespace Tumbloo;

/// <summary>The words in which the game reports its events.</summary>
public static class AnalyticsKeys
{
    /// <summary>What happened; those that begin with ShopOpenedFrom tell from where.</summary>
    public static class Events
    {
        /// <summary>
        /// Reported per step, as a pair with the completed event below; the end of the whole
        /// tutorial has its own name.
        /// </summary>
        public const string TutorialStepStarted = "TUTORIAL_STEP_STARTED";
        public const string TutorialStepCompleted = "TUTORIAL_STEP_COMPLETED";
        /// <summary>
        /// The value is a group, TUTORIAL, followed by a name that itself begins with TUTORIAL. The
        /// doubled word belongs to the reported string, as it does in CURRENCY_CURRENCY_GAINED and
        /// others further down.
        /// </summary>
        public const string TutorialCompleted = "TUTORIAL_TUTORIAL_COMPLETED";
        public const string GameMatchStarted = "GAME_MATCH_STARTED";
        public const string GameMatchCompleted = "GAME_MATCH_COMPLETED";
        public const string GameWorldUnlocked = "GAME_WORLD_UNLOCKED";
        /// <summary>
        /// Worlds 3, 6 and 8 have names of their own beside the general GameWorldUnlocked. A name
        /// built from a world's number would match a constant here for these three alone: world 4
        /// would give GAME_WORLD_4_UNLOCKED, which isn't listed.
        /// </summary>
        public const string GameWorld3Unlocked = "GAME_WORLD_3_UNLOCKED";
        public const string GameWorld6Unlocked = "GAME_WORLD_6_UNLOCKED";
        public const string GameWorld8Unlocked = "GAME_WORLD_8_UNLOCKED";
        public const string GameWorldSelected = "GAME_WORLD_SELECTED";
        public const string GlubsGlubUnlocked = "GLUBS_GLUB_UNLOCKED";
        public const string GlubsGlubSelected = "GLUBS_GLUB_SELECTED";
        public const string GlubsGlubUpgraded = "GLUBS_GLUB_UPGRADED";
        public const string CurrencyGained = "CURRENCY_CURRENCY_GAINED";
        public const string CurrencySpent = "CURRENCY_CURRENCY_SPENT";
        public const string CurrencyLack = "CURRENCY_CURRENCY_LACK";
        public const string GlubsScreenShown = "GLUBS_SCREEN_SHOWN";
        /// <summary>
        /// GLUBINFO is one word in the value, so a search for names beginning with GLUB_ or GLUBS_
        /// does not find it.
        /// </summary>
        public const string GlubInfoScreenShown = "GLUBINFO_SCREEN_SHOWN";
        public const string StageScreenShown = "STAGE_SCREEN_SHOWN";
        /// <summary>
        /// Shown and pressed form a pair, so the share of popups that were answered can be worked
        /// out from the two counts.
        /// </summary>
        public const string ContinuePopupShown = "CONTINUE_POPUP_SHOWN";
        public const string ContinuePopupPressed = "CONTINUE_POPUP_PRESSED";
        public const string RateMePopupShown = "RATEME_POPUP_SHOWN";
        public const string RateMePopupPressed = "RATEME_POPUP_PRESSED";
        /// <summary>
        /// The group here is OFFERS, but OFFER in the three names that follow. A filter on the
        /// prefix OFFER_ therefore finds those three and misses this one.
        /// </summary>
        public const string OffersOfferAvailable = "OFFERS_OFFER_AVAILABLE";
        public const string OfferPopupShown = "OFFER_POPUP_SHOWN";
        public const string OfferPopupPressed = "OFFER_POPUP_PRESSED";
        public const string OfferOfferPurchased = "OFFER_OFFER_PURCHASED";
        public const string ShopScreenShown = "SHOP_SCREEN_SHOWN";
        /// <summary>
        /// The constants say Mission, the values MISSIONS, so look in the reports for the plural.
        /// </summary>
        public const string MissionScreenShown = "MISSIONS_SCREEN_SHOWN";
        public const string MissionAdded = "MISSIONS_MISSION_ADDED";
        public const string MissionCompleted = "MISSIONS_MISSION_COMPLETED";
        /// <summary>
        /// Collecting is separate from completing: a mission can be counted under the name above
        /// without being counted under this one.
        /// </summary>
        public const string MissionCollected = "MISSIONS_MISSION_COLLECTED";
        public const string MissionChestAvailable = "MISSIONS_CHEST_AVAILABLE";
        /// <summary>
        /// These four values name only the place and lack a group in front, so nothing in the
        /// string itself says that the shop was opened.
        /// </summary>
        public const string ShopOpenedFromCurrencyPlate = "CURRENCY_PLATE";
        public const string ShopOpenedFromNoMoneyPopup = "NO_MONEY_POPUP";
        public const string ShopOpenedFromMainMenuShop = "MAIN_MENU_SHOP";
        /// <summary>
        /// The value shares little with the constant's name; whoever looks for this case in the
        /// reports has to search for GLUB_SELECT_GACHA.
        /// </summary>
        public const string ShopOpenedFromGlubSelectScreenUnavailableGlub = "GLUB_SELECT_GACHA";
        public const string InstantBuyPopupShown = "INSTANT_BUY_POPUP_SHOWN";
        public const string InstantBuyPopupPressed = "INSTANT_BUY_POPUP_PRESSED";
        public const string AdsOffered = "ADS_AD_OFFERED";
        public const string PiggyScreenShown = "PIGGY_SCREEN_SHOWN";
        public const string PiggyPiggyAvailable = "PIGGY_PIGGY_AVAILABLE";
        public const string PiggyPiggyPurchased = "PIGGY_PIGGY_PURCHASED";
        public const string EnergyEnergyGained = "ENERGY_ENERGY_GAINED";
        public const string EnergyPopupShown = "ENERGY_POPUP_SHOWN";
        public const string EnergyPopupPressed = "ENERGY_POPUP_PRESSED";
        /// <summary>
        /// This value and the next say SCREEN although their constants say Popup. A filter on names
        /// ending in POPUP_SHOWN leaves both out.
        /// </summary>
        public const string NoRewardPopupShown = "NOREWARD_SCREEN_SHOWN";
        public const string MasteredPopupShown = "MASTERED_SCREEN_SHOWN";
        /// <summary>
        /// Shards of artefacts are reported under ArtefactShardsGained and ArtefactShardsSpent, so
        /// a sum over this pair doesn't include them.
        /// </summary>
        public const string ShardsShardsGained = "SHARDS_SHARDS_GAINED";
        public const string ShardsShardsSpent = "SHARDS_SHARDS_SPENT";
        public const string GachaChestOpened = "GACHA_CHEST_OPENED";
        public const string GlubPassScreenShown = "GLUBPASS_SCREEN_SHOWN";
        /// <summary>
        /// Unlocking a tier and collecting it are two events, so a tier can be unlocked and still
        /// wait to be collected.
        /// </summary>
        public const string GlubPassTierUnlocked = "GLUBPASS_TIER_UNLOCKED";
        public const string GlubPassTierCollected = "GLUBPASS_TIER_COLLECTED";
        public const string GlubPassPopupShown = "GLUBPASS_POPUP_SHOWN";
        public const string GlubPassPopupPressed = "GLUBPASS_POPUP_PRESSED";
        public const string LeaderboardNewJoined = "LEADERBOARD_NEW_JOINED";
        public const string LeaderboardNewCompleted = "LEADERBOARD_NEW_COMPLETED";
        /// <summary>
        /// The four names about remote progress share no common prefix: REMOTE, SOLVING and
        /// APPLYING each begin some of them. A report that follows a conflict from detection to
        /// outcome has to list them one by one.
        /// </summary>
        public const string ConflictDetected = "REMOTE_CONFLICT_DETECTED";
        public const string SolvingConflictWithLocalProgress = "SOLVING_REMOTE_CONFLICT_LOCAL_PROGRESS";
        public const string SolvingConflictWithRemoteProgress = "SOLVING_REMOTE_CONFLICT_REMOTE_PROGRESS";
        public const string AppliedRemoteProgress = "APPLYING_REMOTE_PROGRESS";
        public const string ArtefactUnlocked = "ARTEFACT_ARTEFACT_UNLOCKED";
        public const string ArtefactUpgraded = "ARTEFACT_ARTEFACT_UPGRADED";
        public const string ArtefactSelected = "ARTEFACT_ARTEFACT_SELECTED";
        public const string ArtefactShardsGained = "ARTEFACT_SHARDS_GAINED";
        public const string ArtefactShardsSpent = "ARTEFACT_SHARDS_SPENT";
    }

    /// <summary>Facts about the player that accompany every event. Some are counted in the preferences under the same name.</summary>
    public static class User
    {
        public const string ConfigVariant = "config_variant";
        /// <summary>
        /// This string and the next two return below as CurrencySoftSpent, CurrencySoftEarnt and
        /// CurrencySoftCurrent. In a dictionary both constants of such a pair reach the same entry:
        /// assigning through the second replaces the first value, and Add would throw. A change to
        /// one has to be made to the other as well.
        /// </summary>
        public const string TotalSoftSpent = "total_soft_spent";
        public const string TotalSoftGot = "total_soft_got";
        public const string CurrentSoft = "current_soft";
        public const string MatchesPlayed = "matches_played";
        public const string MatchesWon = "matches_won";
        public const string GlubsUnlocked = "glubs_unlocked";
        public const string GlubLevels = "glub_levels";
        public const string WorldsUnlocked = "worlds_unlocked";
        public const string CurrencyHardSpent = "total_hard_spent";
        /// <summary>
        /// Earnt in the constant is got in the value, and CurrencyBpEarned follows the same pattern
        /// with total_bp_got.
        /// </summary>
        public const string CurrencyHardEarnt = "total_hard_got";
        public const string CurrencyHardCurrent = "current_hard";
        public const string CurrencySoftSpent = "total_soft_spent";
        public const string CurrencySoftEarnt = "total_soft_got";
        public const string CurrencySoftCurrent = "current_soft";
        public const string CurrencyBpEarned = "total_bp_got";
        public const string CurrencyBpRequired = "bp_required_for_chest";
        public const string CurrencyBpCurrent = "current_bp";
        public const string MissionsCompleted = "missions_completed";
        public const string MissionsCollected = "missions_collected";
        public const string MissionsAvailable = "missions_available";
        public const string OffersReceived = "offers_received";
        public const string OffersPurchased = "offers_purchased";
        public const string PiggyPercentage = "current_piggy_percentage";
        public const string PiggyEP = "current_piggy_ep";
        public const string PiggyTier = "current_piggy_tier";
        public const string CurrentEnergy = "current_energy";
        public const string SpentEnergyOverall = "spent_energy_overall";
        public const string GainedEnergyOverall = "gained_energy_overall";
        public const string MaxEnergy = "max_energy";
        /// <summary>
        /// AnalyticsUserData writes the same key. Trackers fill one dictionary in their order and
        /// the module's own comes first, so a later tracker that sets this key replaces the
        /// module's number.
        /// </summary>
        public const string DaysAfterInstall = "days_after_install";
        public const string GlubsInfo = "glubs_info";
        public const string CurrentMasteryTrophies = "current_mastery_trophies";
        public const string MaxMasteryRank = "max_mastery_rank";
        public const string CurrentTotalTrophies = "current_total_trophies";
        public const string CurrentWinstreak = "current_win_streak";
        public const string CurrentLosestreak = "current_lose_streak";
        public const string FreeChestAvailable = "free_chest_available";
        public const string CurrentNightmare = "current_nightmare";
        public const string GlubpassSeasonDays = "glubpass_season_days";
        public const string GlubpassSeasonDaysLeft = "glubpass_season_days_left";
        /// <summary>
        /// The value ends in identifier rather than id, unlike contest_id further down.
        /// </summary>
        public const string GlubpassSeasonId = "glubpass_season_identifier";
        public const string GlubpassDaysTotal = "glubpass_days_total";
        public const string GlubpassActive = "glubpass_active";
        public const string GlubpassCurrentTier = "glubpass_current_tier";
        public const string PlayerShortcode = "player_shortcode";
        public const string LeaderboardActive = "leaderboard_active";
        public const string LeaderboardDaysLeft = "leaderboard_days_left";
        public const string CurrentTokens = "current_tokens";
        public const string CurrentLeaderboardTrophies = "current_leaderboard_trophies";
        public const string CurrentLeaderboardPosition = "current_leaderboard_position";
        public const string TotalTokensGained = "total_tokens_gained";
        public const string TotalTokensSpent = "total_tokens_spent";
        /// <summary>
        /// Reported as a contest, while the neighbouring keys speak of a leaderboard; a search for
        /// leaderboard in the keys misses it.
        /// </summary>
        public const string LeaderboardId = "contest_id";
        public const string artefactsUnlocked = "artefacts_unlocked";
        public const string currentMagicDust = "current_magic_dust";
        public const string totalMagicDustGot = "total_magic_dust_got";
        public const string totalMagicDustSpent = "total_magic_dust_spent";
    }

    /// <summary>Why money came.</summary>
    public static class PurchaseReasons
    {
        public const string HardCurrencyBuyStreak = "buy_streak";
        /// <summary>
        /// The same string stands in PurchaseTypes and SpendTypes. Which of them is meant can be
        /// told only from the key under which it is sent.
        /// </summary>
        public const string Debug = "debug";
        public const string MissionCollect = "mission_collect";
        public const string BattleRewards = "battle_reward";
        public const string MilestoneUnlocked = "milestone_unlocked";
        public const string ShopPurchase = "shop_purchase";
        /// <summary>
        /// Equal to PurchaseOrigins.OfferPopup, so reason and origin may carry the same text; the
        /// key has to keep them apart.
        /// </summary>
        public const string OfferPopupPurchase = "offer_popup";
        public const string RewardedAds = "rewarded_ads";
        /// <summary>
        /// The matching origin is written differently, as pb_popup, so the two can't be joined by
        /// comparing their text.
        /// </summary>
        public const string PiggyBank = "piggybank";
        public const string Gacha = "gacha";
        public const string DailyTokens = "free_daily_tokens";
        public const string TokensConversion = "tokens_conversion";
        public const string LeaderboardStart = "leaderboard_start";
        public const string LeaderboardReward = "leaderboard_reward";
        /// <summary>
        /// The words stand the other way round in SpendReasons.RestoreWinstreak, restore_winstreak.
        /// The two strings are not equal, and money coming in and going out stay distinct even by
        /// value.
        /// </summary>
        public const string WinstreakRestored = "winstreak_restore";
    }

    /// <summary>What the player gave for money that came.</summary>
    public static class PurchaseTypes
    {
        public const string Debug = "debug";
        public const string Free = "free";
        public const string Paid = "paid";
    }

    /// <summary>Where in the game a purchase began.</summary>
    public static class PurchaseOrigins
    {
        public const string ShopItem = "shop_item";
        /// <summary>
        /// Contains the whole of shop_item, so compare for equality: a test for contained text
        /// would count offers among the plain items.
        /// </summary>
        public const string OfferShopItem = "offer_shop_item";
        public const string OfferPopup = "offer_popup";
        /// <summary>
        /// Differs from Events.ShopOpenedFromNoMoneyPopup only in its lower case, and C# compares
        /// strings with regard to case, so one can't be used for the other.
        /// </summary>
        public const string NoMoneyPopup = "no_money_popup";
        public const string PiggyBankPopup = "pb_popup";
        public const string OfferDebug = "offer_debug";
    }

    /// <summary>What money was spent on.</summary>
    public static class SpendReasons
    {
        public const string UpgradeGlub = "upgrade_glub";
        public const string EnergyRefill = "energy_refill";
        public const string DailyMissionRefresh = "daily_mission_refresh";
        public const string EngagementChests = "engagement_chests";
        public const string UpgradeArtefact = "upgrade_artefact";
        public const string LeaderboardGame = "Leadearboard_game";
        public const string SaveWinstreak = "Maintain_learderboard_win_streak";
        public const string RestoreWinstreak = "restore_winstreak";
    }

    /// <summary>What kind of spending it was.</summary>
    public static class SpendTypes
    {
        /// <summary>
        /// The three values equal those of PurchaseTypes. Use the class that fits the direction of
        /// the money, so that a later change to one side doesn't alter the other.
        /// </summary>
        public const string Debug = "debug";
        public const string Free = "free";
        public const string Paid = "paid";
    }
}
