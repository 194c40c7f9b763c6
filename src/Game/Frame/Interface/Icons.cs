/*
 * Turns a name into a picture from one folder of SVG files. Each property hands its own name to
 * Find, which builds the path and asks Picture.At for it, while Tribe does the same with a name
 * known only at run time. Nothing is stored here, so every read of a property asks again.
 */
namespace Tumbloo;

/// <summary>The small signs on buttons and bars: white ones to be tinted, and the coloured ones.</summary>
public static class Icons
{
    /// <summary>
    /// The property's name is also the file's name: renaming one without the other makes the path
    /// point elsewhere, and the compiler won't notice.
    /// </summary>
    public static Picture? Energy => Find(nameof(Energy));
    public static Picture? Coin => Find(nameof(Coin));
    public static Picture? Gem => Find(nameof(Gem));
    public static Picture? Plus => Find(nameof(Plus));
    public static Picture? Shop => Find(nameof(Shop));
    public static Picture? Crown => Find(nameof(Crown));
    public static Picture? Missions => Find(nameof(Missions));
    public static Picture? Lock => Find(nameof(Lock));
    public static Picture? Star => Find(nameof(Star));
    public static Picture? GoldStar => Find(nameof(GoldStar));
    public static Picture? GoldCrown => Find(nameof(GoldCrown));
    public static Picture? Pause => Find(nameof(Pause));
    public static Picture? Play => Find(nameof(Play));
    public static Picture? Close => Find(nameof(Close));
    public static Picture? Back => Find(nameof(Back));
    public static Picture? Check => Find(nameof(Check));
    public static Picture? Heart => Find(nameof(Heart));
    public static Picture? Question => Find(nameof(Question));
    public static Picture? Settings => Find(nameof(Settings));
    public static Picture? Music => Find(nameof(Music));
    public static Picture? Sound => Find(nameof(Sound));
    public static Picture? Vibration => Find(nameof(Vibration));
    public static Picture? Language => Find(nameof(Language));
    public static Picture? Copy => Find(nameof(Copy));
    public static Picture? Trophy => Find(nameof(Trophy));
    public static Picture? Clock => Find(nameof(Clock));
    public static Picture? Power => Find(nameof(Power));
    public static Picture? Attack => Find(nameof(Attack));
    public static Picture? Defence => Find(nameof(Defence));
    public static Picture? GlubShard => Find(nameof(GlubShard));
    public static Picture? BattlePoint => Find(nameof(BattlePoint));
    public static Picture? LeaderboardPoint => Find(nameof(LeaderboardPoint));
    public static Picture? Token => Find(nameof(Token));
    public static Picture? Magic => Find(nameof(Magic));
    public static Picture? ArtefactShard => Find(nameof(ArtefactShard));
    public static Picture? Upgrade => Find(nameof(Upgrade));
    public static Picture? PlayMoney => Find(nameof(PlayMoney));

    /// <summary>
    /// The id goes into the path unchanged and shares the folder with the fixed icons, so the id
    /// "Coin" would give the same path as the Coin property.
    /// </summary>
    public static Picture? Tribe(string id) => Find(id);

    /// <summary>
    /// Takes the bare name, without folder or ending: "Gem" becomes "Art/Interface/Icons/Gem.svg".
    /// The result can be null by its type, and that passes through to the callers.
    /// </summary>
    static Picture? Find(string name) => Picture.At($"Art/Interface/Icons/{name}.svg");
}
