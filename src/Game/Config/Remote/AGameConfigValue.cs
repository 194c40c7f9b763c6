/*
 * Looks a value up in the loaded configuration by tab, id and field, and keeps it once found. The
 * base class asks TryGetValue only when the data marks the value as dynamic, and uses the
 * designer's default when the answer is false. The sealed classes below add no code; each fixes T,
 * so that data classes can use a plain type.
 */
using System.Numerics;
using System.Text.Json.Serialization;
using KModules.GameConfiguration.SpecialTypes;

namespace KModules.GameConfiguration;

/// <summary>A value that the game's configuration may hold; its first answer is kept.</summary>
public abstract class AGameConfigValue<T> : ADynamicValue<T>
{
    /// <summary>
    /// These three names together say where the value stands. They are private but filled from the
    /// designer's data, which is what JsonInclude is for.
    /// </summary>
    [JsonInclude] string m_tab = "";
    [JsonInclude] string m_id = "";
    [JsonInclude] string m_field = "";
    /// <summary>
    /// Kept at run time only: without JsonInclude the serializer passes over these two fields.
    /// </summary>
    T m_value = default!;
    bool m_hasValue;

    protected override bool TryGetValue(string dynamicId, out T value)
    {
        // Once found, the short circuit skips the lookup, so a configuration loaded later doesn't
        // change this object's value. A failed lookup isn't kept and is tried again on the next
        // read, so a value asked for too early can still turn up. The names come from the fields;
        // dynamicId isn't used.
        m_hasValue = m_hasValue || AConfigData.TryGetValue(m_tab, m_id, m_field, out m_value);
        value = m_value;
        return m_hasValue;
    }
}

public sealed class GameConfigBool : AGameConfigValue<bool>;
public sealed class GameConfigInt : AGameConfigValue<int>;
public sealed class GameConfigLong : AGameConfigValue<long>;
public sealed class GameConfigFloat : AGameConfigValue<float>;
public sealed class GameConfigDouble : AGameConfigValue<double>;
public sealed class GameConfigString : AGameConfigValue<string>;
public sealed class GameConfigDuration : AGameConfigValue<Duration>;
public sealed class GameConfigVector2 : AGameConfigValue<Vector2>;
public sealed class GameConfigVector3 : AGameConfigValue<Vector3>;
public sealed class GameConfigVector4 : AGameConfigValue<Vector4>;
/// <summary>
/// The list that was found is handed out itself on each read, so a caller that changed it would
/// change what later readers see.
/// </summary>
public sealed class GameConfigBoolList : AGameConfigValue<List<bool>>;
public sealed class GameConfigIntList : AGameConfigValue<List<int>>;
public sealed class GameConfigLongList : AGameConfigValue<List<long>>;
public sealed class GameConfigFloatList : AGameConfigValue<List<float>>;
public sealed class GameConfigDoubleList : AGameConfigValue<List<double>>;
public sealed class GameConfigStringList : AGameConfigValue<List<string>>;
public sealed class GameConfigDurationList : AGameConfigValue<List<Duration>>;
public sealed class GameConfigVector2List : AGameConfigValue<List<Vector2>>;
public sealed class GameConfigVector3List : AGameConfigValue<List<Vector3>>;
public sealed class GameConfigVector4List : AGameConfigValue<List<Vector4>>;
