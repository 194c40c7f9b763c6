using System.Numerics;

namespace Tumbloo;

// The participant's mana, and what it is spent on.
public sealed partial class PlayerManager
{
    // What rises from the targets of a spell starts so high above them.
    const float OnCastTextGap = 0.4f;

    readonly Dictionary<SpellID, Spell> m_spells = [];
    readonly Dictionary<string, ActiveArtefactEffect> m_activeArtefacts = [];
    readonly Dictionary<string, int> m_spellUsage = [];
    readonly List<Glub> m_spellTargets = [];
    readonly DistributedTimedEffectsList<bool, bool> m_spellCastingDisabled = BlockList();
    FingerCircle? m_fingerCircle;
    float m_currentManaPoints;
    float m_increasedManaRate;
    bool m_isManaRateNew;
    bool m_underManaRateBonus;
    bool m_blockIsShown;

    /// <summary>The creatures that the target circle covers now.</summary>
    public List<Glub> ActiveSpellGlubs { get; } = [];

    /// <summary>Set it before the circle is shown.</summary>
    public SpellID beingCastedSpell { get; set; } = SpellID.Jump;

    public float manaPoints
    {
        get => m_currentManaPoints;
        set => m_currentManaPoints = Math.Max(0, value);
    }

    public int maxManaPoints => playerConfiguration.GetMaxManaPoints();
    public bool hasFullManaPoints => m_currentManaPoints >= maxManaPoints - 1e-4f;

    public bool spellsCastingEnabled => !m_spellCastingDisabled.GetTotal();

    public int SpellsUsed { get; private set; }
    public int ArtefactsUsed { get; private set; }
    public int UniqueSpellsUsed => m_spellUsage.Count;

    /// <summary>For reports.</summary>
    public string SpellUsage => string.Join(", ", m_spellUsage.Select(pair => $"{pair.Key}: {pair.Value}"));

    public Dictionary<string, ActiveArtefactEffect>.ValueCollection GetActiveArtefacts => m_activeArtefacts.Values;
    public bool CanCastAnyArtefact => m_activeArtefacts.Values.Any(artefact => artefact.canBeCast);

    public void SetupSpells()
    {
        m_spells.Clear();
        foreach (var spell in playerConfiguration.GetSpellIds()) m_spells[spell] = SpellFactory.CreateSpell(spell);
    }

    public void SetupArtefacts()
    {
        m_activeArtefacts.Clear();
        foreach (var artefact in playerInfo.installedArtefacts)
        {
            if (!artefact.isActive || ActiveArtefactEffectFactory.Create(artefact, index) is not { } effect) continue;
            if (!m_activeArtefacts.TryAdd(artefact.artefactId, effect))
                Game.Log.Error($"Player '{playerInfo.nickname}' has several artefacts with ID '{artefact.artefactId}' - can't use both!");
        }
    }

    public bool HasSpell(SpellID spell) => m_spells.ContainsKey(spell);

    public bool HasActiveArtefact(string id) => m_activeArtefacts.ContainsKey(id);

    public ActiveArtefactEffect? GetActiveArtefact(string id) => m_activeArtefacts.GetValueOrDefault(id);

    /// <summary>Whether the spell being aimed accepts a creature.</summary>
    public bool SpellValidatesGlub(Glub glub) => GameManager.InSandbox || m_spells.TryGetValue(beingCastedSpell, out var spell) && spell.Validate(glub);

    public bool GlubIsValidForArtefact(Glub glub, string artefactId) => GetActiveArtefact(artefactId)?.IsValidTarget(glub) ?? false;

    /// <summary>The participant's own target circle, shown at a place as large as the spell reaches.</summary>
    public FingerCircle GetPlayerSpellCircle(SpellID spell, Vector2 position)
    {
        if (m_fingerCircle is not { Exists: true })
        {
            var item = Game.Scenes.Add(FingerCircle.Template(), GameManager.Instance?.GetPointerContainer ?? Object);
            item.Name = $"fingerCircle{playerInfo.nickname}";
            m_fingerCircle = item.Get<FingerCircle>();
            // Opponents don't show where they aim.
            m_fingerCircle.SetVisualsVisible(playerInfo.human);
            m_fingerCircle.AddPlayerCollision(index);
        }

        m_fingerCircle.Object.Position = position;
        m_fingerCircle.Show();
        UpdatePlayerSpellCircleSize(spell);
        return m_fingerCircle;
    }

    public void UpdatePlayerSpellCircleSize(SpellID spell) => m_fingerCircle?.Object.LocalScale = new(RadiusOf(spell));

    /// <summary>Casts on what the circle covers. False when that can't be: then nothing was paid.</summary>
    public bool CastSpell(SpellID spellId, Vector2 castCenter, float scale)
    {
        var tries = GameManager.InSandbox;
        var spell = m_spells.GetValueOrDefault(spellId) ?? (tries ? SpellFactory.CreateSpell(spellId) : null);
        if (spell == null || !spellsCastingEnabled) return false;
        ActiveSpellGlubs.RemoveAll(glub => !glub.Exists || !(tries || spell.Validate(glub)));
        var cost = tries && playerInfo.human ? 0 : playerConfiguration.GetSpellManaCost(spellId);
        if (manaPoints < cost || ActiveSpellGlubs.Count == 0) return false;
        manaPoints -= cost;
        TakeTargets();
        if (!tries) RegisterSpellUsage(LocalSettings.GetString(SpellSettings.GetAnalyticsKey(spellId)) ?? "");
        EventManager.Instance.Raise(new SpellCasted { spellID = spellId, playerIndex = index });
        // Some spells move their targets at once.
        var top = Helpers.GetTop(m_spellTargets);
        spell.Cast(m_spellTargets, castCenter, scale, playerInfo.human);
        foreach (var glub in m_spellTargets)
        {
            glub.GetCollision?.OnSpellCasted();
            glub.GetPhysics.OnSpellCasted();
            glub.AccumulateSpell(spellId);
        }

        if (!playerInfo.human) return true;
        if (SpellSettings.GetOnCastText(spellId) is { } text) FadingFloatingText.Show(text, top + new Vector2(0, OnCastTextGap));
        HapticsManager.Instance.TriggerMediumImpact();
        return true;
    }

    /// <summary>Needs no creatures: some artefacts reach everything.</summary>
    public bool CastArtefactSpell(string artefactId, Vector2 castCenter)
    {
        if (!spellsCastingEnabled || GetActiveArtefact(artefactId) is not { canBeCast: true } artefact) return false;
        ActiveSpellGlubs.RemoveAll(glub => !glub.Exists || !artefact.IsValidTarget(glub));
        TakeTargets();
        if (!artefact.Cast(m_spellTargets, castCenter)) return false;
        ArtefactsUsed++;
        if (playerInfo.human) HapticsManager.Instance.TriggerMediumImpact();
        return true;
    }

    public void ClearSelected()
    {
        foreach (var glub in ActiveSpellGlubs)
        {
            // Only the player's creatures show that they are selected.
            if (glub.Exists && glub.playerIndex == 0) glub.GetVisual.OnDeselected();
        }

        ActiveSpellGlubs.Clear();
    }

    public void RegisterSpellUsage(string analyticsName)
    {
        m_spellUsage[analyticsName] = m_spellUsage.GetValueOrDefault(analyticsName) + 1;
        SpellsUsed++;
    }

    /// <summary>Holds until the next step is over, in which whoever still eats of a sunflower asks again. Frames may be shorter than steps.</summary>
    public void EnableManaRegenBonus(float rate)
    {
        m_increasedManaRate = rate;
        m_isManaRateNew = true;
        if (playerInfo.human) m_underManaRateBonus = true;
    }

    /// <summary>Whether the player is eating of a sunflower, which may fill its mana over the top.</summary>
    public bool UnderManaRateBonus => m_underManaRateBonus;

    public void DisableSpellCasting(float duration) => m_spellCastingDisabled.Add(true, duration);

    /// <summary>How far from the middle of its circle a spell reaches.</summary>
    public float RadiusOf(SpellID spell) =>
        GameManager.InSandbox && !HasSpell(spell) ? 1 : playerConfiguration.GetSpellCastRadius(spell) * playerInfo.castRadiusBonus;

    void AgeManaRegenBonus()
    {
        if (!m_isManaRateNew) m_increasedManaRate = 0;
        m_isManaRateNew = false;
    }

    void TakeTargets()
    {
        m_spellTargets.Clear();
        m_spellTargets.AddRange(ActiveSpellGlubs);
        ClearSelected();
    }

    /// <summary>On its status bar, with the time that is left of it.</summary>
    void ShowCastingBlock()
    {
        const string artefact = "Tranquility";
        if (spellsCastingEnabled && !m_blockIsShown) return;
        if (GUIManager.instance?.GetPlayerStatusBar(index) is not { } bar) return;
        m_blockIsShown = !spellsCastingEnabled;
        if (m_blockIsShown) bar.AddArtefactEffect(artefact).SetRadialTimer(m_spellCastingDisabled.MaxDurationLeftPercentage());
        else bar.ClearEffects(artefact, setToZero: true);
    }

    void RegenerateMana(float seconds)
    {
        var secondsPerPoint = BattleConfig.General.manaGenerationTime;
        if (secondsPerPoint <= 0) return;
        // To the very top, or a spell that costs all of it could stay out of reach.
        var isFull = manaPoints >= maxManaPoints;
        if (!isFull || m_underManaRateBonus)
        {
            var usual = playerInfo.human ? MetagameInfo.Instance.MatchSettingsOverride?.glubPointMultiplicationRate ?? 1 : 1;
            if (isFull) usual = 0;
            manaPoints += seconds / secondsPerPoint * playerInfo.manaRegenBonus * (m_increasedManaRate + usual);
            if (!m_underManaRateBonus) manaPoints = Math.Min(manaPoints, maxManaPoints);
            if (m_increasedManaRate == 0) m_underManaRateBonus = false;
        }
    }

    static DistributedTimedEffectsList<bool, bool> BlockList()
    {
        var list = new DistributedTimedEffectsList<bool, bool>(false);
        list.SetAggregationFunction((before, block) => before || block);
        return list;
    }
}
