/*
 * Checks that a resource cache drops what it was not asked for through three rounds of release,
 * unless somebody still holds the object.
 */
using System.Runtime.CompilerServices;
using Engine;

namespace Tumbloo.Tests.Rules;

public class ResourcesTests
{
    sealed record Thing(string File);

    [Fact]
    public void What_nobody_used_lately_is_read_again_unless_somebody_holds_it()
    {
        var reads = new List<string>();
        var resources = new Resources("", _ => { });
        var held = Get("held");
        Load();
        for (var scene = 0; scene < 3; scene++)
        {
            Get("used");
            resources.ReleaseUnused();
        }

        GC.Collect();
        reads.Clear();
        Assert.Same(held, Get("held"));
        Load();
        // Held came back without a read and used was asked for in each round. Broken is missing
        // because a failed read is not tried again.
        Assert.Equal(["forgotten"], reads);

        // Apart, so that no variable of this test holds what was made.
        [MethodImpl(MethodImplOptions.NoInlining)]
        void Load()
        {
            foreach (var file in (string[])["used", "forgotten", "broken"]) Get(file);
        }

        Thing? Get(string file) => resources.Get(file, path =>
        {
            reads.Add(file);
            return file == "broken" ? throw new InvalidDataException() : new Thing(path);
        });
    }
}
