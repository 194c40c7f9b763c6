using System.Numerics;

namespace Tumbloo;

/// <summary>What makes a battlefield its own, as its Arena.json tells: shape, colours, layers, plants and weather.</summary>
public sealed class ArenaPlan
{
    /// <summary>Where the ground runs, from the left wall (x = -30) to the right one (x = 30).</summary>
    public List<Vector2> surface = [];

    /// <summary>Pieces of ground above it, each a closed line.</summary>
    public List<List<Vector2>> islands = [];

    /// <summary>How far from each corner the ground begins to bend: much makes hills, little makes steps.</summary>
    public float roundness = 3;
    public float friction = 0.5f;
    public GroundColors ground = new();

    // All these places are somewhere in the air; what belongs there stands on the ground below.
    public List<Vector2> spots = [];
    public List<Vector2> trees = [];
    public List<Vector2> bushes = [];
    public List<Vector2> fruitBugs = [];
    public List<Vector2> sunflowers = [];
    public List<Vector2> trampolines = [];

    /// <summary>The first tree is the one that new players are told about.</summary>
    public bool teachesEating;

    /// <summary>The picture of the trees' crowns.</summary>
    public string crown = "AppleCrown";

    /// <summary>The picture of the bushes.</summary>
    public string bush = "AppleCrown";

    /// <summary>The picture of the fruit bugs' bodies.</summary>
    public string fruitBug = "StrawberryBug";

    /// <summary>Tints the leaves that fly off them.</summary>
    public Color leaf = Color.White;

    public int clouds;
    public Color cloudColor = Color.White;

    /// <summary>From the farthest to the nearest.</summary>
    public List<ArenaLayer> layers = [];
    public List<Growth> plants = [];

    /// <summary>What stands behind each wall, where only the camera gets.</summary>
    public List<Growth> frame = [];
    public List<Weather> weather = [];
    public List<Wildlife> wildlife = [];
}
