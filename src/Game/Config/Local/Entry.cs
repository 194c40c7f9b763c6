/*
 * Keeps settings as a tree in which each part of a dotted key names a node and the last part names
 * a value. Reading goes down one name at a time, and a missing name or a value in the middle of
 * the path gives null. Adding first makes the missing nodes, while updating only uses nodes that
 * are there. The static helpers cut keys into the pieces these walks need and compare values with
 * the kinds of the Type enum. LocalSettings holds the root node and does the kind checks before it
 * writes.
 */
using System.Text;
using Tumbloo.Settings.Keys;
using Type = Tumbloo.Settings.Keys.Type;

namespace Tumbloo.Settings;

/// <summary>A node in the tree of settings: values and further nodes by name, in the order in which they were added.</summary>
public sealed class Entry
{
    readonly OrderedDictionary<string, object?> m_children = [];

    public IEnumerable<string> Names => m_children.Keys;

    /// <summary>The value or node at a dotted path, or none.</summary>
    public object? GetValue(string keyId)
    {
        // Only the first name is looked up here and the rest is left to the child: "a.b.c" finds
        // "a", which is then asked for "b.c". A child that is a plain value can't be asked
        // further, so the cast turns it into null.
        var child = m_children.GetValueOrDefault(GetRootPath(keyId));
        return keyId.Contains('.') ? (child as Entry)?.GetValue(GetNestedPathId(keyId)) : child;
    }

    /// <summary>What the kind T makes of the value at a key; another kind is reported and gives the default.</summary>
    public T GetValue<T>(KeyInfo keyInfo, T fallback)
    {
        // T alone decides here; the kind in the KeyInfo isn't consulted. A missing key is ordinary
        // and gives the fallback quietly, while a value of another kind is also logged.
        switch (GetValue(keyInfo.id))
        {
            case null:
                return fallback;
            case T value:
                return value;
            default:
                Runtime.Current.Log.Error("An expected and a real types of a setting value are different");
                return fallback;
        }
    }

    /// <summary>
    /// An empty path means this node itself, which is what GetPathId gives for a key without a dot.
    /// </summary>
    public Entry? GetEntry(string keyId) => keyId.Length == 0 ? this : GetValue(keyId) as Entry;

    /// <summary>
    /// A key counts as present only when its value has the expected kind, so a stored null or a
    /// value of another kind counts as absent.
    /// </summary>
    public bool HasValue(KeyInfo keyInfo) => GetValue(keyInfo.id) is { } value && ValidateType(keyInfo.type, value);

    /// <summary>Makes the missing nodes of a path; none when a value stands in the way.</summary>
    public Entry? CreateEntry(string keyId)
    {
        var node = this;
        // Empty names are dropped, so an empty path makes nothing and returns this node. A
        // blocking value can only be met before the first new node is made, since everything below
        // a new node is empty; a null result therefore leaves the tree unchanged.
        foreach (var name in keyId.Split('.', StringSplitOptions.RemoveEmptyEntries))
        {
            if (!node.m_children.TryGetValue(name, out var child)) node.m_children.Add(name, child = new Entry());
            if (child is not Entry next) return null;
            node = next;
        }

        return node;
    }

    public void UpdateValue(KeyInfo keyInfo, object? value)
    {
        // Does nothing when the parent node is missing. The last name isn't checked, so callers
        // that must not add a value ask HasValue first.
        if (GetEntry(GetPathId(keyInfo)) is { } node) node.m_children[GetValueId(keyInfo)] = value;
    }

    /// <summary>Every value below this node under its whole key.</summary>
    public IDictionary<string, object?> ToSingleDictionary(IDictionary<string, object?>? dict = null, string prefix = "")
    {
        // The outermost call makes the dictionary and the nested calls fill that same one, depth
        // first. A value "b" in a node "a" comes out as "a.b"; a node without values leaves no
        // trace.
        dict ??= new OrderedDictionary<string, object?>();
        foreach (var (name, child) in m_children)
        {
            var key = prefix.Length == 0 ? name : $"{prefix}.{name}";
            if (child is Entry node) node.ToSingleDictionary(dict, key);
            else dict[key] = child;
        }

        return dict;
    }

    public override string ToString()
    {
        var text = new StringBuilder();
        foreach (var (key, value) in ToSingleDictionary()) text.Append(key).Append('\t').Append(value).Append('\n');
        return text.ToString();
    }

    /// <summary>
    /// For "a.b.c" the helpers give: root "a", nested "b.c", value id "c", path "a.b". Without a
    /// dot, the root and the value id are the whole key, and the nested part and the path are
    /// empty.
    /// </summary>
    public static string GetRootPath(string path) => path.IndexOf('.') is var dot and >= 0 ? path[..dot] : path;

    public static string GetNestedPathId(string path) => path.IndexOf('.') is var dot and >= 0 ? path[(dot + 1)..] : "";

    public static string GetNestedPathId(KeyInfo keyInfo) => GetNestedPathId(keyInfo.id);

    /// <summary>
    /// Without a dot LastIndexOf gives -1, and adding 1 makes the slice start at 0, so the whole
    /// key is returned.
    /// </summary>
    public static string GetValueId(KeyInfo keyInfo) => keyInfo.id[(keyInfo.id.LastIndexOf('.') + 1)..];

    public static string GetPathId(KeyInfo keyInfo) => keyInfo.id.LastIndexOf('.') is var dot and >= 0 ? keyInfo.id[..dot] : "";

    /// <summary>Exact kinds: a whole number is no fraction.</summary>
    public static bool ValidateType(Type type, object? value)
    {
        switch (type)
        {
            case Type.Entry: return value is Entry;
            case Type.String: return value is string;
            case Type.Float: return value is float;
            case Type.Int: return value is int;
            case Type.Bool: return value is bool;
            case Type.Color: return value is Color;
            case Type.AnimationCurve: return value is Curve;
            case Type.Sprite: return value is Picture;
            case Type.SceneObject: return value is Func<SceneObject>;
            case Type.Material: return value is TextStyle;
            // The one kind that accepts null. Such a null can be stored, but HasValue still calls
            // the key absent.
            case Type.GlubIdDistribution:
                if (value != null) Runtime.Current.Log.Write($"validate distribution!{value}");
                return value is null or MissionRaceDependencyDistr;
            default:
                ReportUnknown();
                return false;
        }
    }

    /// <summary>
    /// Tells the kind from the value alone, for callers that hold a value but not its KeyInfo, such
    /// as RemoteSettings.
    /// </summary>
    public static Type GetType(object? value)
    {
        switch (value)
        {
            case int: return Type.Int;
            case float: return Type.Float;
            case string: return Type.String;
            case bool: return Type.Bool;
            case Curve: return Type.AnimationCurve;
            case Color: return Type.Color;
            case Entry: return Type.Entry;
            case Picture: return Type.Sprite;
            case Func<SceneObject>: return Type.SceneObject;
            case TextStyle: return Type.Material;
            default:
                ReportUnknown();
                return Type.Bool;
        }
    }

    public static bool TypeIsRemoteEditable(object? value) => GetType(value) is Type.String or Type.Float or Type.Int or Type.Bool;

    internal void Add(KeyInfo keyInfo, object? value)
    {
        // A value of another kind that stood there gives way: one value a key.
        if (CreateEntry(GetPathId(keyInfo)) is { } node) node.m_children[GetValueId(keyInfo)] = value;
    }

    static void ReportUnknown() => Runtime.Current.Log.Error("An attempt to work with an unknown type in settings");
}
