using System.Numerics;

namespace Tumbloo.Tutorial;

/// <summary>A small world in which creatures act for a popup, far from every arena, with windows that show parts of it.</summary>
public sealed class TutorialStage
{
    /// <summary>Whoever stands on this layer meets nothing but the ground.</summary>
    public const string LayerName = "TutorialStage";

    // The ground lies so high in the picture.
    const float GroundHeight = 0.16f;
    const float CornerSize = 26;

    readonly SceneObject m_world;

    /// <param name="script">What happens there; it begins when the first window is seen.</param>
    public TutorialStage(Component script) => m_world = new("TutorialStage")
    {
        LocalPosition = new(0, 500),
        Components = { script },
        Children = { new SceneObject("Ground") { Components = { new BoxCollider { Size = new(300, 2), Center = new(0, -1) } } } },
    };

    /// <summary>A window on the stage.</summary>
    /// <param name="picture">What is seen behind the creatures.</param>
    /// <param name="x">The middle of what it shows.</param>
    /// <param name="height">In metres.</param>
    public Control Window(string picture, Vector2 size, float height, float x = 0)
    {
        var camera = new Camera { Size = height / 2, Background = null };
        m_world.Children.Add(new SceneObject("Camera") { LocalPosition = new(x, height * (0.5f - GroundHeight)), Components = { camera } });
        return new()
        {
            Size = size, Touchable = false,
            Components = { new Life { World = m_world } },
            Children =
            {
                new Image { Picture = Picture.At($"Art/Tutorial/{picture}.svg"), Anchors = Anchors.Fill, Stretches = true },
                new CameraScreen { Anchors = Anchors.Fill, Camera = camera },
                // Rounds the corners.
                new Control
                {
                    Anchors = Anchors.Fill, Size = new(CornerSize - 2),
                    Plate = Plate.Flat(Color.Clear, CornerSize * 1.5f) with { Border = Palette.Cream, BorderWidth = CornerSize },
                },
            },
        };
    }

    /// <summary>The stage comes and goes with its windows.</summary>
    sealed class Life : Component
    {
        public required SceneObject World { get; init; }

        protected override void Created()
        {
            if (World.Scene != null) return;
            Game.Physics.Layers.SetMeeting(LayerName, LayerName, false);
            Game.Scenes.Add(World);
        }

        protected override void Destroyed() => World.Destroy();
    }
}
