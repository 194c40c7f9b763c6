namespace Engine;

/// <summary>One drawn sign of a text; lengths are parts of the text's size.</summary>
readonly record struct TextGlyph(GlyphKind Kind, ushort Id, int Part, float Advance, float X = 0, float Y = 0);

/// <summary>What a glyph means for the lines.</summary>
enum GlyphKind
{
    Letter,
    /// <summary>The only place where a line may be broken.</summary>
    Space,
    LineEnd,
    Picture,
}
