namespace Tumbloo;

/// <summary>Lets an object give back what it holds, such as pixels, which must not wait until somebody collects them.</summary>
sealed class WhenDestroyed(Action free) : Component
{
    protected override void Destroyed() => free();
}
