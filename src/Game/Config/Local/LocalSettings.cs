/*
 * Serves the designers' values from one tree of entries, with a cache of answers in front of it.
 * First use of the instance registers it and runs Load, which has the settings classes read their
 * files; values come into the tree through the static Add, which checks the kind and refuses
 * duplicates. The typed getters go through the cache, and Update drops the cached answer of the
 * key it changes. Preload may run earlier and reads the slowest files on other threads without
 * touching the instance.
 */
using Tumbloo.Settings;
using Tumbloo.Settings.Keys;

namespace Tumbloo;

/// <summary>The designers' values by dotted key. The first answer to a key is kept, so that asking every frame costs nothing.</summary>
public sealed class LocalSettings
{
    /// <summary>
    /// Named once because Preload and Load must ask for the same files; a preload under another
    /// name would spare Load nothing.
    /// </summary>
    const string Spells = "Settings/Spells/SpellsDatabase";
    const string Upgrades = "Settings/Upgrades/UpgradesDatabase";
    const string Glubs = "Settings/Glubs/GlubsDatabase";
    const string Worlds = "Settings/Worlds/WorldsDatabase";
    const string Artefacts = "Settings/ArtefactGameplaySettings";

    /// <summary>
    /// Answers by key id, without the kind. Update must remove an entry when it changes the value,
    /// or the getters would go on giving the old one.
    /// </summary>
    readonly Dictionary<string, object?> m_cache = [];
    Entry m_data = new();
    /// <summary>
    /// Starts as a blank object and is replaced by the last step of Load, so code that runs during
    /// the earlier steps sees the blank one.
    /// </summary>
    ArtefactGameplaySettings m_artefactGameplaySettings = new();

    /// <summary>
    /// Decides what Update does with an absent key: OnlyUpdate logs an error and changes nothing,
    /// AddIfAbsent passes the value on to Add.
    /// </summary>
    public enum UpdateMode { OnlyUpdate = 0, AddIfAbsent = 1 }

    /// <summary>Made, and filled from the settings files, on first use.</summary>
    public static LocalSettings instance
    {
        get
        {
            var managers = Runtime.Current.Managers;
            if (managers.Find<LocalSettings>() is { } found) return found;
            // Known before it is filled: the files are read by classes that ask for it.
            var settings = managers.Set(new LocalSettings());
            settings.Load();
            return settings;
        }
    }

    public static ArtefactGameplaySettings artefactGameplaySettings => instance.m_artefactGameplaySettings;

    /// <summary>Reads what takes longest on other threads, so that the first use of <see cref="instance"/> doesn't hold up the picture.</summary>
    public static Task Preload()
    {
        // Taken before the tasks start, so that Runtime.Current is read on the caller's thread.
        // The five reads then share this object and may use it at the same time.
        var resources = Runtime.Current.Resources;
        // The returned task ends when all five reads have ended and fails if one of them fails.
        // Pictures are read in the same task as their database, because only its rows tell which
        // pictures there are.
        return Task.WhenAll(
            Task.Run(() => SettingsFile.Read<GlubsDatabase>(resources, Glubs)),
            Task.Run(() => SettingsFile.Read<WorldsDatabase>(resources, Worlds)),
            Task.Run(() => SettingsFile.Read<ArtefactGameplaySettings>(resources, Artefacts)),
            Task.Run(() => SettingsFile.Read<SpellsDatabase>(resources, Spells).allSpells.ForEach(spell => resources.Get(spell.spellImage, Picture.Read))),
            Task.Run(() => SettingsFile.Read<UpgradesDatabase>(resources, Upgrades).upgrades.ForEach(upgrade => resources.Get(upgrade.m_icon, Picture.Read))));
    }

    public void Load()
    {
        // A fresh tree comes before the files, since Add would refuse a value whose key still
        // stood in the old one.
        m_data = new Entry();
        UISettings.Load("Settings/UISettings");
        DebugSettings.Load("Settings/DebugSettings");
        TransitionSettings.Load("Settings/TransitionSettings");
        SpellsDatabase.Load(Spells);
        UpgradesDatabase.Load(Upgrades);
        GlubsDatabase.Load(Glubs);
        WorldsDatabase.Load(Worlds);
        PiggyBankDatabase.Load("Settings/PiggyDatabase");
        RewardMasterySettings.Load("Settings/RewardsMasterySettigs");
        EngagementChestsSettings.Load("Settings/EngagementChestsSettings");
        CommonPopups.Load("Settings/CommonPopups");
        SoundSettings.Load("Settings/SoundSettings");
        m_artefactGameplaySettings = SettingsFile.Read<ArtefactGameplaySettings>(Artefacts);
    }

    /// <summary>Refuses a value of the wrong kind, and a second one for the same key.</summary>
    public static void Add(KeyInfo keyInfo, object? value)
    {
        // The kind is checked before the tree is touched, so a refused value leaves no empty nodes
        // behind.
        if (!HasRightType(keyInfo, value)) return;
        // HasValue also compares kinds: a value of the same kind stays and the new one is
        // reported, while one of another kind doesn't count and is replaced.
        if (instance.m_data.HasValue(keyInfo)) Runtime.Current.Log.Error($"An attempt to add value in settings with an existing key: {keyInfo.id}");
        else instance.m_data.Add(keyInfo, value);
    }

    public static void Update(KeyInfo keyInfo, object? value, UpdateMode mode)
    {
        if (!HasRightType(keyInfo, value)) return;
        // The held value must have the kind of the key too. A key that holds an int and is updated
        // as Float counts as absent and goes to one of the branches below.
        if (instance.m_data.HasValue(keyInfo))
        {
            instance.m_data.UpdateValue(keyInfo, value);
            Runtime.Current.Log.Write($"The value has been updated: {keyInfo.id}/tvalue: {value}");
            // Makes the next getter read the tree again; without this a key that was already asked
            // for would keep its old answer.
            instance.m_cache.Remove(keyInfo.id);
        }
        else if (mode == UpdateMode.AddIfAbsent)
        {
            Add(keyInfo, value);
        }
        else
        {
            Runtime.Current.Log.Error($"An attempt to update value that is not presented in the settings: {keyInfo.id}");
        }
    }

    /// <summary>
    /// The getters never fail on a missing key: numbers give 0, bools false, colours black and the
    /// rest null. The type argument chooses the kind, not the one written in the KeyInfo.
    /// </summary>
    public static float GetFloat(KeyInfo keyInfo) => instance.GetValue(keyInfo, 0f);
    public static int GetInt(KeyInfo keyInfo) => instance.GetValue(keyInfo, 0);
    public static bool GetBool(KeyInfo keyInfo) => instance.GetValue(keyInfo, false);
    public static string? GetString(KeyInfo keyInfo) => instance.GetValue<string?>(keyInfo, null);
    public static Color GetColor(KeyInfo keyInfo) => instance.GetValue(keyInfo, Color.Black);
    public static Curve? GetAnimationCurve(KeyInfo keyInfo) => instance.GetValue<Curve?>(keyInfo, null);
    public static Picture? GetSprite(KeyInfo keyInfo) => instance.GetValue<Picture?>(keyInfo, null);
    public static Func<SceneObject>? GetSceneObject(KeyInfo keyInfo) => instance.GetValue<Func<SceneObject>?>(keyInfo, null);
    public static TextStyle? GetMaterial(KeyInfo keyInfo) => instance.GetValue<TextStyle?>(keyInfo, null);
    public static Entry? GetEntry(KeyInfo keyInfo) => instance.GetValue<Entry?>(keyInfo, null);
    public static MissionRaceDependencyDistr? GetGlubIdDistribution(KeyInfo keyInfo) => instance.GetValue<MissionRaceDependencyDistr?>(keyInfo, null);

    /// <summary>Whatever stands there now, of any kind.</summary>
    public static object? GetRawValue(KeyInfo keyInfo) => instance.m_data.GetValue(keyInfo.id);

    public IDictionary<string, object?> ToSingleDictionary() => m_data.ToSingleDictionary();

    public override string ToString() => m_data.ToString();

    T GetValue<T>(KeyInfo keyInfo, T fallback)
    {
        // A kept answer of another kind than T gives the fallback without a log line, so a key
        // should be asked for as one kind only. A kept null also ends here, as null matches no
        // type.
        if (m_cache.TryGetValue(keyInfo.id, out var known)) return known is T value ? value : fallback;
        var answer = m_data.GetValue(keyInfo, fallback);
        // The fallback is kept like a real value, so a missing key costs one walk through the tree
        // and a wrong kind is logged once, not every frame.
        m_cache[keyInfo.id] = answer;
        return answer;
    }

    static bool HasRightType(KeyInfo keyInfo, object? value)
    {
        if (Entry.ValidateType(keyInfo.type, value)) return true;
        Runtime.Current.Log.Error($"An expected and a real types of a setting value are different: {keyInfo.id}");
        return false;
    }
}
