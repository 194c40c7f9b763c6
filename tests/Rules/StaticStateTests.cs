using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json;
using Engine;

namespace Tumbloo.Tests;

/// <summary>Whatever a game remembers hangs off its runtime, or the next game in the same process would find it.</summary>
public sealed class StaticStateTests
{
    const BindingFlags Declared = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    [Fact]
    public void No_static_field_holds_state()
    {
        var holders =
            from assembly in new[] { typeof(Runtime).Assembly, typeof(TumblooGame).Assembly }
            from type in assembly.GetTypes()
            where !IsGenerated(type)
            from field in type.GetFields(BindingFlags.Static | Declared)
            where !field.IsLiteral && !(field.IsInitOnly && IsImmutable(field.FieldType, []))
            // The slot of the game that runs on this thread.
            where type != typeof(Runtime) || !field.IsDefined(typeof(ThreadStaticAttribute))
            select $"{type}.{field.Name}";

        Assert.Empty(holders);
    }

    [Theory]
    [InlineData(typeof(List<int>), false)]
    [InlineData(typeof(int[]), false)]
    [InlineData(typeof(Routine), false)]
    [InlineData(typeof(TextStyle), true)]
    public void Knows_what_can_change(Type type, bool immutable) => Assert.Equal(immutable, IsImmutable(type, []));

    static bool IsGenerated(Type? type) => type != null
        && (type.IsDefined(typeof(CompilerGeneratedAttribute)) || type.Namespace == "System.Text.RegularExpressions.Generated" || IsGenerated(type.DeclaringType));

    /// <param name="seen">Types that contain themselves.</param>
    static bool IsImmutable(Type type, HashSet<Type> seen)
    {
        if (type.IsPrimitive || type.IsEnum || type == typeof(string) || type.IsAssignableTo(typeof(Delegate)) || !seen.Add(type)) return true;
        // Made read-only before it is used.
        if (type == typeof(JsonSerializerOptions)) return true;
        if (type.Namespace is "System.Collections.Immutable" or "System.Collections.Frozen")
            return type.GetGenericArguments().All(part => IsImmutable(part, seen));
        if (type.IsArray || type.IsInterface || type == typeof(object)) return false;

        for (var declaring = type; declaring != null && declaring != typeof(object); declaring = declaring.BaseType)
        {
            foreach (var field in declaring.GetFields(BindingFlags.Instance | Declared))
            {
                // A value in a read-only field can't change, whatever its own fields are.
                if (!field.IsInitOnly && !type.IsValueType) return false;
                // What hides an array is trusted not to write to it.
                if (!IsImmutable(field.FieldType, seen) && !(field.IsPrivate && field.FieldType.IsArray)) return false;
            }
        }

        return true;
    }
}
