namespace Tumbloo;

/// <summary>The creature under the pointer while a race or a participant is dragged.</summary>
public sealed class SandboxDraggedObject : Component
{
    public enum Type
    {
        Undefined = 0,
        GlubSelection = 1,
        GlubCreation = 2,
        Spell = 3,
    }

    public Type DragType { get; private init; }

    public GlubRaceID Race { get; private init; }

    public static SandboxDraggedObject Add(Canvas canvas, Type type, GlubRaceID race)
    {
        var dragged = new SandboxDraggedObject { DragType = type, Race = race };
        // It must not catch the drop.
        var picture = Runtime.Current.Scenes.Add(new Control { Size = new(120), Touchable = false, Components = { dragged } }, canvas);
        GlubFactory.CreateUIGlub(race, picture);
        dragged.Drag();
        return dragged;
    }

    public void Drag()
    {
        var picture = (Control)Object;
        picture.Offset = picture.Canvas!.FromWindow(Game.Input.Pointer) - picture.Canvas.Area.Center;
    }
}
