/*
 * Picks one key from weighted pairs: draws a number within the total weight, then walks the pairs
 * in order until their running sum covers it. Null or empty data gives the default value.
 */
namespace Tumbloo;

public static partial class Helper
{
    /// <summary>Single draws by weight, over pairs whose order matters.</summary>
    public static class Distribution
    {
        public static T? GetRandomButWeight<T>(IReadOnlyCollection<KeyValuePair<T, int>>? data)
        {
            if (data is null or { Count: 0 }) return default;
            var drawn = Runtime.Current.Random.Range(0, data.Sum(pair => pair.Value));
            var sum = 0;
            foreach (var (key, weight) in data)
            {
                sum += weight;
                // With weights 2 and 3, draws 0 and 1 give the first key, 2 to 4 the second.
                if (drawn < sum) return key;
            }

            Runtime.Current.Log.Warn("Something's got wrong with GetRandomButWeight");
            return data.First().Key;
        }

        public static T? GetRandomButWeight<T>(IReadOnlyCollection<KeyValuePair<T, float>>? data)
        {
            if (data is null or { Count: 0 }) return default;
            var drawn = Runtime.Current.Random.Range(0f, data.Sum(pair => pair.Value));
            var sum = 0f;
            foreach (var (key, weight) in data)
            {
                sum += weight;
                // The total is summed in double precision but this sum in float, so rounding can
                // leave it just below the draw.
                if (drawn <= sum) return key;
            }

            Runtime.Current.Log.Warn("Something's got wrong with GetRandomButWeight (float version)");
            return data.First().Key;
        }
    }
}
