using Engine;

namespace Tumbloo;

/// <summary>The small pictures that texts name by number, as in "&lt;sprite=0&gt;".</summary>
public static class TextIcons
{
    public static void AddTo(TextPictures pictures)
    {
        Add(0, nameof(Icons.Coin));
        Add(1, nameof(Icons.Gem));
        Add(4, nameof(Icons.Energy));
        Add(10, nameof(Icons.GoldCrown));

        void Add(int number, string icon) => pictures.Add(number, $"Art/Interface/Icons/{icon}.svg");
    }
}
