namespace Tumbloo;

/// <summary>What is below a layer of hills. Only a camera high up sees it, so nobody else pays for it.</summary>
sealed class HillsFoot : Sprite
{
    public required float SeenFrom { get; init; }

    protected override void Paint(Painter painter)
    {
        if (Camera.Main?.View.Center.Y > SeenFrom) base.Paint(painter);
    }
}
