/*
 * A round button that grows at the left or right edge while the player's creatures are out of
 * view. Each Frame looks for the living creature nearest to the camera, decides whether the button
 * is wanted, and moves m_presence towards 1 or 0, which sets its scale. A click runs Return, which
 * sends the camera to the creatures. Build wires the parts together; Setup must follow to fill the
 * portrait.
 */
using System.Numerics;

namespace Tumbloo;

/// <summary>Waits at the edge of the screen when the player has looked away from all of the own creatures, and leads back to them.</summary>
public sealed class WayBack : Component
{
    const float Size = 132;
    const float Margin = 52;

    // Above the middle, free of spells and bars.
    const float Height = 40;
    const float Speed = 6;

    float m_presence;
    float m_side = 1;

    public required Control Portrait { get; init; }
    public required Control Arrow { get; init; }

    public static Button Build()
    {
        var portrait = new Control { Size = new(118), Offset = new(0, 8), Touchable = false };
        var arrow = new Control
        {
            Size = new(62), Plate = Looks.Cost, Touchable = false,
            Children = { new Image { Picture = Icons.Play, Size = new(38), Offset = new(2, 0) } },
        };
        var button = new Button
        {
            Name = "WayBack", Look = Looks.Round with { Plate = Looks.Round.Plate with { BorderWidth = 6 } }, Size = new(Size),
            LocalScale = new(0), Children = { portrait, arrow },
        };
        var back = button.Components.Add(new WayBack { Portrait = portrait, Arrow = arrow });
        button.Clicked += back.Return;
        return button;
    }

    public void Setup(PlayerManager player) => GlubFactory.CreateUIGlub(player.GlubRaceID, Portrait, player.GetGlubColorPreset);

    protected override void Frame(float seconds)
    {
        var (glub, view) = (Nearest(), Camera.Main?.View ?? default);
        // Only sideways distance counts. One creature stands for all as long as the view is
        // centred on the camera: if the nearest is outside, so are the others. With none alive the
        // button stays away, as it does while the camera is locked or animating.
        var isAway = glub is { } found && (found.XCoord < view.Min.X || found.XCoord > view.Max.X)
            && GameManager.Instance is { GameIsPreparing: false, GameHasEnded: false, CamIsAnimating: false } && CamController.instance is { IsLocked: false };
        // Runs from 0 to 1 in a sixth of a second and back as fast, so a brief change of isAway
        // turns it round without a jump.
        m_presence = Math.Clamp(m_presence + (isAway ? Speed : -Speed) * seconds, 0, 1);
        Object.LocalScale = new(Ease.OutBack(m_presence));
        ((Control)Object).Enabled = isAway;
        // While it shrinks, the side and the arrow stay as they were, so it vanishes where it
        // stood.
        if (!isAway) return;
        m_side = MathF.Sign(glub!.XCoord - view.Center.X);
        ((Control)Object).Anchors = m_side > 0 ? Places.Right : Places.Left;
        ((Control)Object).Offset = new(-m_side * (Margin + Size / 2), Height);
        Arrow.Offset = new(m_side * Size / 2, 0);
        // A scale of -1 mirrors the picture, so the arrow points left at the left edge.
        Arrow.LocalScale = new(m_side, 1);
    }

    void Return()
    {
        if (GameManager.Instance?.HumanPlayer is not { GetAliveGlubs.Count: > 0 } player) return;
        // Where most of them are; their middle alone may be an empty valley.
        var middle = player.MedianGlubsPosition.X;
        // With a middle of 50 and creatures at 10, 45 and 90, the camera goes to 45. The count
        // checked above keeps MinBy from returning null.
        CamController.instance?.AnimateTo(player.GetAliveGlubs.MinBy(glub => Math.Abs(glub.XCoord - middle))!.Object.Position, useAnimationCurve: true);
    }

    static Glub? Nearest()
    {
        if (Camera.Main is not { } camera) return null;
        var (nearest, least) = ((Glub?)null, float.MaxValue);
        foreach (var glub in GameManager.Instance?.HumanPlayer?.GetAliveGlubs ?? [])
        {
            var distance = Math.Abs(glub.XCoord - camera.Object.Position.X);
            if (distance < least) (nearest, least) = (glub, distance);
        }

        return nearest;
    }
}
