/*
 * Cuts a text into parts that each have one look, in a single pass from left to right. Parse keeps
 * the current look; Open changes one property of it, and Close puts that property back from the
 * look saved when the mark began. Parts hold positions in the given text instead of copies, so
 * they are useful only together with that same text. Pictures and line ends become parts of length
 * 0.
 */
using System.Globalization;

namespace Engine;

/// <summary>Splits a text at its marks: color, size, b, u, link, br and sprite, in angle brackets. Anything else in brackets is text.</summary>
static class TextMarks
{
    public static void Parse(string text, float size, List<TextPart> parts)
    {
        var look = new TextLook();
        List<(string name, TextLook before)>? open = null;
        var start = 0;
        for (var at = text.IndexOf('<'); at >= 0; at = text.IndexOf('<', at + 1))
        {
            var end = text.IndexOf('>', at);
            // Without a closing bracket here, no later mark can have one either.
            if (end < 0) break;
            var mark = text.AsSpan(at + 1, end - at - 1).Trim().TrimEnd('/').TrimEnd();
            var closes = mark.StartsWith('/');
            var equals = mark.IndexOf('=');
            var name = (equals < 0 ? mark : mark[..equals]).Trim().TrimStart('/').ToString().ToLowerInvariant();
            var value = equals < 0 ? default : mark[(equals + 1)..].Trim().Trim('"');

            var next = look;
            var picture = -1;
            if (closes)
            {
                if (!Close(name, open, ref next)) continue;
            }
            else if (name == "sprite")
            {
                // Only digits are accepted, so no number can be mistaken for -1, which means text,
                // or for LineEnd.
                if (!int.TryParse(value, NumberStyles.None, CultureInfo.InvariantCulture, out picture)) continue;
            }
            else if (name != "br")
            {
                // A refused mark leaves start alone and so stays in the text. In "a < b <b>c" the
                // first bracket reads as the name "b <b" and is refused; the search goes on just
                // behind it and finds the real mark.
                if (!Open(name, value, size, ref next)) continue;
                (open ??= []).Add((name, look));
            }

            // The text before the mark still has the old look, so it must be added before look
            // changes.
            if (at > start) parts.Add(new(start, at - start, -1, look));
            if (picture >= 0) parts.Add(new(at, 0, picture, look));
            if (name == "br") parts.Add(new(at, 0, TextPart.LineEnd, look));
            look = next;
            start = end + 1;
            at = end;
        }

        // Even an empty text gets one part, so index 0, which the cut sign uses, exists.
        if (start < text.Length || parts.Count == 0) parts.Add(new(start, text.Length - start, -1, look));
    }

    static bool Open(string name, ReadOnlySpan<char> value, float size, ref TextLook look)
    {
        switch (name)
        {
            case "b": look.Bold = true; return true;
            case "u": look.Underlined = true; return true;
            case "link": look.Link = value.ToString(); return true;
            case "color" when Color.TryParse(value.ToString(), out var color): look.Color = color; return true;
            case "size":
                var share = value.EndsWith('%');
                if (!float.TryParse(value.TrimEnd('%'), NumberStyles.Float, CultureInfo.InvariantCulture, out var number) || number <= 0) return false;
                // With a style size of 32, 40 gives 1.25 and 120% gives 1.2. Both refer to the
                // style's size, not to a size mark around this one.
                look.Scale = share ? number / 100 : number / size;
                return true;
            default: return false;
        }
    }

    /// <summary>Ends only what the mark itself began, also when marks cross.</summary>
    static bool Close(string name, List<(string name, TextLook before)>? open, ref TextLook look)
    {
        // The latest mark of that name ends, and others stay open: after "<u><b></u>" the text is
        // still bold.
        var index = open?.FindLastIndex(mark => mark.name == name) ?? -1;
        if (index < 0) return false;
        var before = open![index].before;
        open.RemoveAt(index);
        switch (name)
        {
            case "b": look.Bold = before.Bold; break;
            case "u": look.Underlined = before.Underlined; break;
            case "link": look.Link = before.Link; break;
            case "color": look.Color = before.Color; break;
            case "size": look.Scale = before.Scale; break;
        }

        return true;
    }
}

/// <summary>A piece of the text that looks the same all over, or a picture.</summary>
readonly record struct TextPart(int Start, int Length, int Picture, TextLook Look)
{
    public const int LineEnd = -2;
}

/// <summary>What marks change.</summary>
record struct TextLook()
{
    public Color? Color = null;
    public float Scale = 1;
    public bool Bold = false;
    public bool Underlined = false;
    public string? Link = null;
}
