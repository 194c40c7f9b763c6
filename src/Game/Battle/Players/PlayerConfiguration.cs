namespace Tumbloo;

/// <summary>What a participant brings into a match: its spells, its mana and its artefact slots.</summary>
public sealed class PlayerConfiguration
{
    readonly OrderedDictionary<SpellID, SpellData> m_spells = [];
    bool m_fullManaStart;
    int m_maxManaPoints = Temp.Settings.general?.maxMana ?? 0;
    int m_additionalSizesStart;
    int m_unlockedActiveSlots;
    int m_unlockedPassiveSlots;
    int m_hiddenActiveSlots;
    int m_hiddenPassiveSlots;

    /// <summary>Told about each new spell, so that it can be given its price and radius.</summary>
    public Action<SpellID>? onSpellUnlocked { get; set; }

    public void AddSpellData(SpellID spellId, SpellData spellData)
    {
        if (!m_spells.TryAdd(spellId, spellData)) Runtime.Current.Log.Error($"trying to add spell {spellId} that is already present");
    }

    /// <summary>A new list, in the order in which they were unlocked.</summary>
    public List<SpellID> GetSpellIds() => [.. m_spells.Keys];

    public bool HasSpell(SpellID spellId) => m_spells.ContainsKey(spellId);

    // What is asked about a spell that isn't there costs 0, reaches 0 and has the strength 1; what is set for it is forgotten.

    public int GetSpellManaCost(SpellID spellId) => Find(spellId)?.manaCost ?? 0;

    public void SetSpellManaCost(SpellID spellId, int cost)
    {
        if (Find(spellId) is { } spell) spell.manaCost = cost;
    }

    public float GetSpellCastRadius(SpellID spellId) => Find(spellId)?.castRadius ?? 0;

    public void SetSpellCastRadius(SpellID spellId, float radius)
    {
        if (Find(spellId) is { } spell) spell.castRadius = radius;
    }

    public float GetGrowSpellMultipler() => Find(SpellID.Grow) is GrowSpellData spell ? spell.multiplier : 1;

    public void SetGrowSpellMultipler(float multiplier)
    {
        if (Find(SpellID.Grow) is GrowSpellData spell) spell.multiplier = multiplier;
    }

    public float GetShrinkSpellMultipler() => Find(SpellID.Shrink) is ShrinkSpellData spell ? spell.multiplier : 1;

    public void SetShrinkSpellMultipler(float multiplier)
    {
        if (Find(SpellID.Shrink) is ShrinkSpellData spell) spell.multiplier = multiplier;
    }

    public float GetJumpSpellMultipler() => Find(SpellID.Jump) is JumpSpellData spell ? spell.multiplier : 1;

    public void SetJumpSpellMultipler(float multiplier)
    {
        if (Find(SpellID.Jump) is JumpSpellData spell) spell.multiplier = multiplier;
    }

    public int GetSubdivideSpellMultipler() => Find(SpellID.Subdivide) is SubdivideSpellData spell ? spell.multiplier : 1;

    public void SetSubdivideSpellMultipler(int multiplier)
    {
        if (Find(SpellID.Subdivide) is SubdivideSpellData spell) spell.multiplier = multiplier;
    }

    public void FullManaStart() => m_fullManaStart = true;

    public bool IsFullManaStart() => m_fullManaStart;

    public int GetMaxManaPoints() => m_maxManaPoints;

    public void SetMaxManaPoints(int points) => m_maxManaPoints = points;

    /// <summary>How many sizes bigger its first creature is.</summary>
    public int GetAdditionalSizesStart() => m_additionalSizesStart;

    public void SetAdditionalSizesStart(int sizes) => m_additionalSizesStart = sizes;

    public int GetUnlockedActiveArtefactSlots() => m_unlockedActiveSlots;

    public int GetUnlockedPassiveArtefactSlots() => m_unlockedPassiveSlots;

    public void AddUnlockedArtefactSlots(int active, int passive)
    {
        m_unlockedActiveSlots += active;
        m_unlockedPassiveSlots += passive;
    }

    /// <summary>Remembers the slots that the level gives, also for somebody who can't use artefacts yet.</summary>
    public void SetHiddenSlotsData() => (m_hiddenActiveSlots, m_hiddenPassiveSlots) = (m_unlockedActiveSlots, m_unlockedPassiveSlots);

    public int GetHiddenActiveArtefactSlots() => m_hiddenActiveSlots;

    public int GetHiddenPassiveArtefactSlots() => m_hiddenPassiveSlots;

    public bool HasUnlockedHiddenArtefactSlots() => m_hiddenActiveSlots > 0 || m_hiddenPassiveSlots > 0;

    public void ForceLockAllSlots() => (m_unlockedActiveSlots, m_unlockedPassiveSlots) = (0, 0);

    SpellData? Find(SpellID spellId) => m_spells.GetValueOrDefault(spellId);
}
