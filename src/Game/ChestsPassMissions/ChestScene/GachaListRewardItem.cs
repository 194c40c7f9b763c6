/*
 * Builds a small card for one reward in its constructor, layer by layer from back to front, and
 * lets RewardCommonVisual fill the picture and the text. AnimateShow starts nothing by itself: it
 * adds the card's pop to a clip that the cards of a row share. The fixed width of 300 counts
 * towards the row's width, by which the opening scene shrinks a long row.
 */
using System.Numerics;

namespace Tumbloo;

/// <summary>One thing in the row of all that was won.</summary>
sealed class GachaListRewardItem : Control
{
    public GachaListRewardItem(Reward reward)
    {
        var colors = RewardColors.Of(reward);
        Size = new(300, 390);
        Plate = Looks.Card with { Corner = 40 };
        var picture = new Control { Size = new(200), Offset = new(0, -4) };
        var look = Looks.Text with { Size = 50, MostLines = 1, SmallestSize = 20 };
        var text = new Label { Look = look, Size = new(264, 70), Anchors = Places.Bottom, Offset = new(0, 52) };
        if (reward.glubs.Count > 0)
        {
            // Its rays shine behind its neighbours.
            Depth = 1;
            // At 620 the rays reach far beyond the card, which is 300 wide.
            Children.Add(new Image
            {
                Picture = Picture.At("Art/Interface/Rays.svg"),
                Size = new(620), Tint = Color.Blend(colors.Pale, Color.White, 0.4f),
                Components = { new Transform2DRotator { Speed = 14 } },
            });
            // The card itself has to hide them.
            Children.Add(new Control { Anchors = Anchors.Fill, Plate = Plate });
        }

        Children.Add(new Control
        {
            Size = new(268, 276),
            Place = Places.Top,
            Offset = new(0, -16),
            Plate = new() { Top = colors.Pale, Middle = colors.Body, Bottom = colors.Body, Corner = 30 },
            Children = { new Image { Picture = Picture.At("Art/Interface/Rays.svg"), Size = new(262), Tint = Color.White.WithAlpha(0.4f) }, picture },
        });
        Children.Add(text);
        var visual = Components.Add(new RewardCommonVisual { Picture = picture, GachaPicture = picture, ValueText = text, NamePart = 0.8f });
        visual.Init(reward);
        // Has to follow Init, which is given the same label and would otherwise have the last
        // word. Only the first creature is asked, and without a level for it the text stays.
        if (reward.glubs is [var race, ..] && GachaShowing.LevelInstead(race) is { } level) text.Text = level;
    }

    /// <summary>Pops up in its place of the row.</summary>
    public void AnimateShow(Clip clip, float at) => clip.From(at, Storyboard.Pop(0.3f), scale => LocalScale = new Vector2(scale));
}
