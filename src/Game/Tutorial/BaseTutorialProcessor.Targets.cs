using System.Numerics;

namespace Tumbloo.Tutorial;

// What holes, bubbles and the hand keep to.
public partial class BaseTutorialProcessor
{
    /// <summary>Something that stays with a thing, which may come and go.</summary>
    public abstract class Follower
    {
        public required string name { get; init; }
        public string referenceSceneObjectTag { get; init; } = "";

        /// <summary>Takes the place of the tag. A new one looks anew.</summary>
        public Func<SceneObject?>? sceneObjectFinder
        {
            get;
            set => (field, targetObject) = (value, null);
        }

        public Vector2 worldOffset { get; init; }

        /// <summary>Kept until it no longer exists.</summary>
        public SceneObject? targetObject { get; private set; }

        internal SceneObject? Find()
        {
            if (targetObject is { Exists: true }) return targetObject;
            targetObject = sceneObjectFinder != null ? sceneObjectFinder()
                : referenceSceneObjectTag.Length > 0 ? Runtime.Current.Scenes.FindTagged(referenceSceneObjectTag)
                : null;
            return targetObject;
        }
    }

    /// <summary>A hole or a bubble.</summary>
    public sealed class AttentionItem : Follower
    {
        /// <summary>As large as the thing, and something more.</summary>
        public required Control sceneObject { get; init; }
        public Vector2 addedSize { get; init; }
    }

    /// <summary>A place that the hand can point at.</summary>
    public sealed class HandTarget : Follower
    {
        /// <summary>The part of the thing's size.</summary>
        public Vector2 at { get; init; } = Places.Center;

        /// <summary>In degrees.</summary>
        public float rotationOffset { get; init; }
    }
}
