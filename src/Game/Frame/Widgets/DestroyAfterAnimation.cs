namespace Tumbloo;

/// <summary>Removes its object when the object's animation calls its end.</summary>
public sealed class DestroyAfterAnimation : Component
{
    public void OnAnimationFinished() => Object.Destroy();
}
