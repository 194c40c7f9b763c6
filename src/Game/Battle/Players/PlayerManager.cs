/*
 * Runs one participant. Init turns the prepared PlayerInfo into layers, a creature template, a
 * configuration, spells, artefacts and, for a non-human, an AI agent; Started then applies the
 * mana bonuses and starting sizes. From there PlayerUpdate drives timers, mana, creatures and
 * artefacts, and PlayerFixedUpdate drives the creatures' steps. Both walk m_aliveGlubs, which
 * spawns and deaths change, so each guards its loop against that. Init must come first, because
 * playerConfiguration and m_glubTemplate are null until then.
 */
using System.Numerics;
using Tumbloo.AI;
using DebugKeys = Tumbloo.Settings.Keys.Debug;

namespace Tumbloo;

/// <summary>One participant of a match, human or not, with its creatures, its mana and its spells.</summary>
public sealed partial class PlayerManager : Component
{
    GlubReproductionRateController? m_glubReproductionRateController;
    AIAgent? m_aiAgent;
    bool m_rubberbanding;

    public MatchInfo.PlayerInfo playerInfo { get; private set; } = new();

    public PlayerConfiguration playerConfiguration { get; private set; } = null!;

    public int index => playerInfo.index;
    public GlubRaceID GlubRaceID => playerInfo.mmrInfo.glubRaceId;
    public GlubBattleSettings GetBattleSettings => playerInfo.battleSettings;
    public GlubColorPreset GetGlubColorPreset => playerInfo.glubColorPreset;

    /// <summary>None for the human.</summary>
    public AIAgent? AIAgent => m_aiAgent;

    /// <summary>Off when the match is over: nothing grows any more.</summary>
    public bool reproductionActive { get; set; } = true;

    /// <summary>
    /// Being switched off wins over the controller, whose modifier depends on the number of living
    /// creatures and counts only with the rubberbanding setting on.
    /// </summary>
    public float glubReproduceRate =>
        !reproductionActive ? 0
        : m_rubberbanding && m_glubReproductionRateController is { } controller ? controller.GetReproductionRateModifier(m_aliveGlubs.Count)
        : 1;

    /// <summary>What its creatures do when their health is full.</summary>
    public SpellID spellCastedOnMaxHP { get; private set; }

    public int layer { get; private set; }
    public int opaqueGhostLayer { get; private set; }

    /// <summary>The mask of all that can be seen of the other participants' creatures.</summary>
    public uint otherGlubsLayer => PhysicsLayers.SeenGlubs(Game.Physics.Layers, exceptPlayer: index);

    /// <summary>Called right after it was made.</summary>
    public void Init(MatchInfo.PlayerInfo info)
    {
        // Goes first, because index and GlubRaceID below read from it; likewise CalcConfiguration
        // must precede SetupSpells, which takes its spell list from the configuration.
        playerInfo = info;
        layer = Game.Physics.Layers.Number(PhysicsLayers.OfPlayer(index));
        opaqueGhostLayer = Game.Physics.Layers.Number(PhysicsLayers.OfOpaqueGhosts(index));
        m_glubTemplate = MetagameInfo.Instance.GlubsData.GetBattleTemplate(GlubRaceID) ?? Game.Resources.Template(GlubTemplates.PathOf(GlubRaceID.Origin))!;
        spellCastedOnMaxHP = MetagameInfo.Instance.GlubsData.GetSpellCastedOnMaxHp(GlubRaceID);
        CalcConfiguration();
        SetupSpells();
        SetupArtefacts();
        var strength = info.battleSettings;
        LogChannels.Gameplay.Write($"player {info.nickname} combat stats: power {strength.power} attack {strength.attack} defence {strength.defence}");
        m_glubReproductionRateController = GlubReproductionRateControllersDatabase.instance.CreateReproductionRateControllerForRace(GlubRaceID);
        m_glubReproductionRateController.Initalize();
        if (!info.human) CreateAI(index == 1 && !GameManager.InSandbox ? AIBehaviour.Passive : AIBehaviour.Aggressive);
    }

    /// <summary>
    /// Replaces the configuration but leaves m_spells as it was, so a changed set of spells also
    /// needs SetupSpells.
    /// </summary>
    public void CalcConfiguration() =>
        playerConfiguration = MetagameInfo.Instance.GlubsData.CalcPlayerConfiguration(GlubRaceID, playerInfo.mmrInfo.glubLevel,
            playerInfo.mmrInfo.isNightmare, isBot: !playerInfo.human);

    public void CreateAI(AIBehaviour behaviour)
    {
        // The old agent goes before the template is looked up, so without a template the
        // participant ends up with no agent.
        RemoveAI();
        if (Game.Resources.Template(DefaultAIAgent.Path) is not { } build) return;
        m_aiAgent = Game.Scenes.Add(build(), Object).Get<AIAgent>();
        m_aiAgent.playerIndex = index;
        m_aiAgent.behaviour = behaviour;
    }

    public void RemoveAI()
    {
        m_aiAgent?.Object.Destroy();
        m_aiAgent = null;
    }

    /// <summary>Once a frame. Creatures live on while the match is paused; mana and cooldowns wait.</summary>
    public void PlayerUpdate()
    {
        var seconds = Game.Clock.FrameSeconds;
        if (GameManager.Instance is { IsPaused: false, GameIsPreparing: false })
        {
            foreach (var artefact in m_activeArtefacts.Values) artefact.UpdateTimers();
            RegenerateMana(seconds);
            m_spellCastingDisabled.Update();
            m_soundTimer -= seconds;
            // Spawns less than m_soundResetTime apart keep raising the pitch: 1.4, 1.6, 1.8 and so
            // on, up to 2.6.
            if (m_soundTimer < 0) m_currentSoundStreak = 0;
        }

        // Creatures may spawn and die meanwhile.
        m_deltaAliveGlubs.Clear();
        // Whoever spawns during the loop gets its first update in the next frame.
        m_deltaAliveGlubs.AddRange(m_aliveGlubs);
        m_deltaAliveGlubs.AddRange(m_unteamedGlubs);
        foreach (var glub in m_deltaAliveGlubs) glub.GlubUpdate();
        // Whoever is frozen must not be hit.
        if (GameManager.Instance is { IsPaused: false, GameHasEnded: false })
        {
            foreach (var artefact in m_activeArtefacts.Values) artefact.UpdateLogic();
        }

        ShowCastingBlock();
    }

    public void PlayerFixedUpdate()
    {
        // Ageing comes before the creatures' step: a bonus asked for in step 5 survives the ageing
        // of step 6 and is dropped in step 7 unless renewed.
        AgeManaRegenBonus();
        // The first limit keeps newcomers waiting for the next step; the second stops the loop
        // when the list shrinks, say from 5 to 3.
        for (int i = 0, count = m_aliveGlubs.Count; i < count && i < m_aliveGlubs.Count; i++) m_aliveGlubs[i].GlubFixedUpdate();
    }

    public void PauseGlubs(bool pause)
    {
        foreach (var glub in m_aliveGlubs)
        {
            if (pause) glub.Pause();
            else glub.Resume();
        }
    }

    protected override void Created() => m_rubberbanding = LocalSettings.GetBool(DebugKeys.rubberbanding);

    protected override void Started()
    {
        // Raised before the mana is filled, so a full start includes the bonus: 10 and 2 give 12.
        playerConfiguration.SetMaxManaPoints(playerConfiguration.GetMaxManaPoints() + playerInfo.maxManaBonus);
        manaPoints = playerConfiguration.IsFullManaStart() ? maxManaPoints : BattleConfig.General.startMana + playerInfo.startManaBonus;
        // Reaches only creatures spawned before this point; later ones start without the
        // additional sizes.
        foreach (var glub in m_aliveGlubs.ToArray())
        {
            for (var i = 0; i < playerConfiguration.GetAdditionalSizesStart(); i++) glub.UpgradeSize(playVFX: false);
        }
    }

    /// <summary>
    /// Lets go of the subscribers, so that this object no longer keeps them alive.
    /// </summary>
    protected override void Destroyed() => OnGlubCountChanged = null;
}
