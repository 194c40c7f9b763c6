namespace Tumbloo;

/// <summary>A slot with nothing in it: a dark hole in the shape of what fits, behind a padlock as long as it is closed.</summary>
public sealed class ArtefactSlotVisual : Component
{
    const float LockedStrength = 0.6f;

    public required Image Hole { get; init; }
    public required Control Lock { get; init; }

    /// <summary>Says that the player has something new for it.</summary>
    public required AttentionMark HaveNewArtefactsNotification { get; init; }

    public static Control Build(float size)
    {
        var (hole, padlock) = (new Image { Size = new(size * 1.2f) }, new Image { Picture = Icons.Lock, Size = new(size * 0.44f) });
        var badge = ArtefactTemplates.Badge(size);
        var news = new AttentionMark { Container = badge };
        return new()
        {
            Name = "ArtefactSlot",
            Size = new(size),
            Touchable = false,
            Children = { hole, padlock, badge },
            Components = { news, new ArtefactSlotVisual { Hole = hole, Lock = padlock, HaveNewArtefactsNotification = news } },
        };
    }

    public void Init(bool isActive, bool isUnlocked, bool hasNews)
    {
        Hole.Picture = Picture.At($"Art/ArtefactCards/Slot{(isActive ? "Active" : "Passive")}.svg");
        // The colours of the card behind it shine through.
        Hole.Shade = Color.White.WithAlpha(isUnlocked ? 1 : LockedStrength);
        Lock.Active = !isUnlocked;
        HaveNewArtefactsNotification.SetContent("!");
        HaveNewArtefactsNotification.SetActive(hasNews);
    }
}
