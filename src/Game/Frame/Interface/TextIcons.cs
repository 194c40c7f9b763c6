/*
 * Ties the numbers written in texts to picture files. AddTo fills a given collection with the
 * fixed set, and Add builds the path for a single icon. Texts refer to the numbers, so changing
 * one changes what existing texts show.
 */
namespace Tumbloo;

/// <summary>The small pictures that texts name by number, as in "&lt;sprite=0&gt;".</summary>
public static class TextIcons
{
    /// <summary>Stands before what the practice store asks for.</summary>
    public const int PlayMoney = 21;

    public const int Mana = 22;

    public static void AddTo(TextPictures pictures)
    {
        // The member's name becomes the file name, so renaming it in Icons requires renaming its
        // SVG too.
        Add(0, nameof(Icons.Coin));
        Add(1, nameof(Icons.Gem));
        Add(2, nameof(Icons.Trophy));
        Add(3, nameof(Icons.Clock));
        Add(4, nameof(Icons.Energy));
        Add(5, nameof(Icons.Power));
        Add(6, nameof(Icons.Attack));
        Add(7, nameof(Icons.Defence));
        Add(8, nameof(Icons.GlubShard));
        Add(9, nameof(Icons.BattlePoint));
        Add(10, nameof(Icons.GoldCrown));
        Add(11, nameof(Icons.LeaderboardPoint));
        Add(12, nameof(Icons.Token));
        Add(14, nameof(Icons.Magic));
        Add(15, nameof(Icons.ArtefactShard));
        Add(20, nameof(Icons.Upgrade));
        Add(PlayMoney, nameof(Icons.PlayMoney));
        // Added directly because its file lies outside the Icons folder.
        pictures.Add(Mana, "Art/Interface/Mana.svg");

        void Add(int number, string icon) => TextIcons.Add(pictures, number, icon);
    }

    public static void Add(TextPictures pictures, int number, string icon) => pictures.Add(number, $"Art/Interface/Icons/{icon}.svg");
}
