/*
 * Exercises small gameplay helpers: timed effects, weighted draws, shuffles, an object pool,
 * disguised integers and condition/action rules. The test framework builds a new instance of the
 * class for each case, so a case gets its own m_game, and Dispose ends it afterwards. Tests that
 * depend on time or on delayed continuations have to push m_game forward themselves with Frame.
 * Competitor and Pool are minimal types that make the results of serialization and pooling
 * visible.
 */
using System.Numerics;
using Engine;
using KModules.RuleSystem;

namespace Tumbloo.Tests.Rules;

public sealed class FrameHelperTests : IDisposable
{
    readonly TestGame m_game = new();

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void Timed_effects_fold_age_and_end()
    {
        // Before anything was added the share of time left reads 1, but once effects have come and
        // gone it reads 0. Code that shows this share must expect both answers from an empty list.
        var speeds = new DistributedTimedEffectsList<float, float>(0);
        speeds.SetAggregationFunction((total, speed) => total + speed);
        void Pass(double seconds)
        {
            // The remainder is compared with 0.001 rather than zero, because repeated subtraction
            // leaves a tiny rest that would otherwise cost an extra frame. The list is updated
            // after each frame, so it sees the time that frame added.
            for (; seconds > 0.001; seconds -= Clock.StepSeconds)
            {
                m_game.Frame();
                speeds.Update();
            }
        }

        Assert.Equal((0, 1), (speeds.GetTotal(), speeds.MaxDurationLeftPercentage()));
        // A duration this close to zero leaves the list empty, so the 9 never reaches the totals
        // below.
        speeds.Add(9, 1e-8f);
        Assert.True(speeds.empty);
        speeds.Add(3, 2);
        speeds.Add(4, 1);
        Assert.Equal(7, speeds.GetTotal());
        // After 1.02 seconds the one-second effect worth 4 is gone and 3 remains. That one has
        // about 0.98 of its 2 seconds left, which is 0.49 and within the tolerance around 0.5.
        Pass(1.02);
        Assert.Equal(3, speeds.GetTotal());
        Assert.Equal(0.5f, speeds.MaxDurationLeftPercentage(), 0.02f);
        Pass(1.02);
        Assert.Equal((0, 0), (speeds.GetTotal(), speeds.MaxDurationLeftPercentage()));
    }

    [Fact]
    public void Draws_follow_their_weights()
    {
        var bag = new WeightedRandomBag<string>();
        bag.Add("never", 0.00005);
        // A weight of 0.00005 is too small to count, so the bag still behaves as empty and gives
        // null.
        Assert.Null(bag.GetRandom());
        bag.Add("a", 1);
        bag.Add("b", 3);
        // Weights 1 and 3 give "b" three quarters of the draws, about 3000 of 4000. The standard
        // deviation is near 27, so the 150 allowed on either side makes a chance failure very
        // unlikely.
        var counts = Enumerable.Range(0, 4000).CountBy(_ => bag.GetRandom()!).ToDictionary();
        Assert.InRange(counts["b"], 2850, 3150);

        Assert.All(Enumerable.Range(0, 50), _ => Assert.Equal("b", Helper.Distribution.GetRandomButWeight(new Dictionary<string, int> { ["a"] = 0, ["b"] = 5 })));
        // With no positive weight the first key is returned, and an empty dictionary gives the
        // default of its key type.
        Assert.Equal("a", Helper.Distribution.GetRandomButWeight(new Dictionary<string, int> { ["a"] = 0, ["b"] = 0 }));
        Assert.Equal(0, Helper.Distribution.GetRandomButWeight(new Dictionary<int, float>()));
    }

    [Fact]
    public void Shuffling_and_choosing_keep_their_promises()
    {
        int[] source = [1, 2, 3];
        // Three items have 3! = 6 orders, and 200 shuffles practically always show them all. The
        // source must stay as it was, since Shuffle works on something other than the caller's
        // array.
        Assert.Equal(6, Enumerable.Range(0, 200).Select(_ => string.Join("", source.Shuffle())).Distinct().Count());
        Assert.Equal([1, 2, 3], source);
        List<int> mixed = [1, 2, 3, 4];
        // ToList runs the shuffle to its end. The list itself is reordered and finally holds the
        // drawn items back to front, hence the reversal before comparing.
        var drawn = mixed.ShuffleModifying().ToList();
        drawn.Reverse();
        Assert.Equal(drawn, mixed);
        (string, int)[] scores = [("a", 2), ("b", 5), ("c", 5), ("d", 2)];
        // On a tie the earlier item wins: "b" before "c" at 5, and "a" before "d" at 2.
        Assert.Equal(("b", "a"), (scores.MaxBy(item => item.Item2).Item1, scores.MinBy(item => item.Item2).Item1));
        Assert.Equal(0, new List<int>().TakeRandom());
        Assert.Equal(1, Helper.Math.CalculateArea([Vector2.Zero, Vector2.UnitY, Vector2.One, Vector2.UnitX]));
    }

    [Fact]
    public void A_pool_grows_in_batches_and_reuses_in_order()
    {
        var pool = new Pool();
        pool.Init(2, 3);
        Assert.Equal([0, 1, 2], Enumerable.Range(0, 3).Select(_ => pool.GetFreeElement()));
        // Two elements at first and one batch of ten for the third request make 12. The 3 given to
        // Init does not become the increment, which reads 10.
        Assert.Equal((12, 10), (pool.Made, pool.IncrementAmount));
        pool.ReturnElement(1);
        // A returned element queues behind those still free, so 3 comes out before the returned 1.
        Assert.Equal(3, pool.GetFreeElement());
    }

    /// <summary>
    /// Text with spaces around a whole number is accepted. A fraction, null or a number beyond the
    /// int range leaves the field at its initial 7, just as a missing name does.
    /// </summary>
    [Theory]
    [InlineData("""{"points":250}""", 250)]
    [InlineData("""{"points":" -3 ","unknown":[1]}""", -3)]
    [InlineData("""{"points":2.5}""", 7)]
    [InlineData("""{"points":null}""", 7)]
    [InlineData("""{"points":3000000000}""", 7)]
    [InlineData("{}", 7)]
    public void Disguised_numbers_are_plain_in_saves(string text, int points)
    {
        var record = TumblooJson.DeserializeObject<Competitor>(text)!;
        Assert.Equal(points, record.points.Value);
        Assert.Equal($$"""{"points":{{points}}}""", TumblooJson.SerializeObject(record));
    }

    [Fact]
    public void Disguised_numbers_survive_every_disguise()
    {
        var number = new ElusiveInt();
        // Both ends of the int range are tried, and 42 is stored repeatedly because writing an
        // unchanged value must not disturb what is read back.
        foreach (var value in (int[])[int.MaxValue, int.MinValue, 42, 42, 42, 42, 42, 42, 42, 42, -1])
        {
            number.Value = value;
            Assert.Equal(value, number.Value);
        }
    }

    [Fact]
    public void Rules_run_their_actions_in_order_and_only_so_often()
    {
        // The gate keeps the first action unfinished, which shows that later actions wait for it
        // and that a run is counted only after it has ended. The null between the actions must be
        // skipped.
        var gate = new TaskCompletionSource();
        var (slow, after) = (new SimpleAsyncAction { action = () => gate.Task }, new DummyAction());
        var rule = new Rule { condition = new TrueCondition(), actions = [slow, null!, after] };
        var run = rule.TryTriggerAsync();
        Assert.Equal((false, 0), (after.hasBeenExecuted, rule.timesTriggered));
        gate.SetResult();
        m_game.Frame();
        Assert.True(run.IsCompletedSuccessfully && after.hasBeenExecuted);

        // The limit looks at the count of the wrapped rule, which has already run once. One more
        // run reaches 2, and the next attempt is refused.
        var limited = new LimitedRule(rule) { maxAllowedTriggers = 2 };
        Assert.Equal((true, false, 2), (limited.TryTrigger(), limited.TryTrigger(), limited.timesTriggered));
    }

    /// <summary>
    /// An empty list satisfies both modes, unlike LINQ's Any. A null entry, written "-", satisfies
    /// ALL but not ANY. The "!" condition throws when asked, so "ft!" and "tf!" pass only if
    /// evaluation stops at the deciding entry.
    /// </summary>
    [Theory]
    [InlineData(ESatisfiedWhen.ANY, "", true)]
    [InlineData(ESatisfiedWhen.ALL, "", true)]
    [InlineData(ESatisfiedWhen.ANY, "-", false)]
    [InlineData(ESatisfiedWhen.ALL, "-", true)]
    [InlineData(ESatisfiedWhen.ANY, "ft!", true)]
    [InlineData(ESatisfiedWhen.ALL, "tf!", false)]
    public void Composites_stop_asking_once_they_know(ESatisfiedWhen when, string conditions, bool satisfied)
    {
        var composite = new CompositeCondition { satisfiedWhen = when, conditions = [.. conditions.Select(Of)] };
        Assert.Equal(satisfied, composite.IsSatisfied());

        static ICondition Of(char kind) => kind switch
        {
            't' => new TrueCondition(),
            'f' => new FalseCondition(),
            '!' => new SimpleCondition { predicate = () => throw new InvalidOperationException("Nobody should ask.") },
            _ => null!,
        };
    }

    [Fact]
    public void A_rule_that_is_data_says_what_it_lacks()
    {
        var rule = Json.Plain.Read<ScriptableRule>("""{"m_actions":[]}""")!;
        Assert.False(rule.IsValid(out var errors));
        Assert.Equal(["Condition is null", "At least 1 action is required"], errors);
    }

    [Fact]
    public void A_rule_that_is_data_runs_with_what_it_holds()
    {
        // The "$type" names choose the concrete classes. With a single condition in the list, ANY
        // and ALL come to the same result.
        var rule = Json.Plain.Read<ScriptableRule>("""
            {
                "m_condition": { "$type": "ScriptableCompositeCondition", "m_satisfiedWhen": 1, "m_conditions": [{ "$type": "ScriptableSimpleCondition", "m_isSatisfied": true }] },
                "m_actions": [{ "$type": "ScriptableSimpleAction", "name": "Greet" }, { "$type": "ScriptableSimpleAsyncAction" }]
            }
            """)!;
        Assert.True(rule.IsValid(out _));
        Assert.True(rule.TryTrigger());
        // A missing action is reported, yet the rule still counts as triggered.
        Assert.Equal("ScriptableSimpleAction 'Greet' has a null action!", m_game.TakeErrors()[0].Text);
        var greeted = 0;
        ((ScriptableSimpleAction)rule.actions[0]).action = () => greeted++;
        Assert.True(rule.TryTrigger());
        // Only Greet has received an action, so the async one still reports its lack and leaves
        // one error.
        Assert.Equal((1, 2, 1), (greeted, rule.timesTriggered, m_game.TakeErrors().Count));

        var inner = (ScriptableSimpleCondition)((ScriptableCompositeCondition)rule.condition).conditions[0];
        // The condition is asked again at each trigger, so a change made after loading takes
        // effect at once.
        inner.isSatisfied = false;
        Assert.False(rule.TryTrigger());
    }

    sealed class Competitor
    {
        public ElusiveInt points = new(7);
    }

    sealed class Pool : BaseObjectPool<object>
    {
        public int Made;

        /// <summary>
        /// The count before the increment is returned, so elements are numbered 0, 1, 2 in the
        /// order of their creation.
        /// </summary>
        protected override object Create() => Made++;
    }
}
