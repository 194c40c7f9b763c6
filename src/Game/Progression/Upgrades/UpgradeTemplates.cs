/*
 * Lays out one row for an upgrade: the icon with its arrow at the left, title and description
 * beside it. The row carries an UpgradeInfoItem that holds these same controls, and its Setup
 * fills them in later.
 */
namespace Tumbloo;

/// <summary>Builds what shows the upgrades of a race.</summary>
public static class UpgradeTemplates
{
    /// <summary>For a list; all rows are equally high.</summary>
    public static Control InfoItem(float width)
    {
        const float height = 124;
        const float iconPlace = 120;
        var arrow = new Image { Picture = Icons.Upgrade, Size = new(38), Anchors = Places.LowerRight, Offset = new(-10, 6) };
        // Half of iconPlace puts the icon at 60, the middle of the 120 that are kept free for it.
        var icon = new SpellIcon(size: 88) { Anchors = Places.Left, Offset = new(iconPlace / 2, 0), Children = { arrow } };
        var title = new Label { Look = Looks.OnCard with { Size = 32, Alignment = TextAlignment.Left, MostLines = 1 }, Alignment = Places.Left };
        var description = new Label { Look = Looks.NoteOnCard with { Size = 26, Alignment = TextAlignment.Left, MostLines = 2 }, Alignment = Places.Left };
        // What remains beside the icon, less a margin of 24 at the right: a row of 600 leaves 456
        // for the texts.
        title.Size = new(width - iconPlace - 24, 38);
        description.Width = title.Width;
        return new()
        {
            Name = "UpgradeInfoItem",
            Size = new(width, height),
            Plate = Looks.Card with { Top = Color.White, Corner = 34, LipHeight = 5, Shadow = 0.2f },
            Components = { new UpgradeInfoItem { Icon = icon, Title = title, Description = description, Arrow = arrow } },
            Children = { icon, new Column { Place = Places.Left, Offset = new(iconPlace, 0), Spacing = 4, Children = { title, description } } },
        };
    }
}
