namespace Tumbloo;

/// <summary>Reads masks with one bit for each physics layer.</summary>
public static class LayerMaskExtensions
{
    public static bool ContainsLayer(this uint layerMask, int layer) => (layerMask & 1u << layer) != 0;
}
