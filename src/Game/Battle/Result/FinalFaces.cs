using System.Numerics;

namespace Tumbloo;

/// <summary>The participants behind the banner: the player in the middle, in joy or in the rain, and a crown for whoever won.</summary>
public sealed class FinalFaces : Component
{
    const float HeroSize = 560;
    const float OtherSize = 280;
    const float Aside = 390;

    // Parts of a picture's height: where the head ends, and how much the banner hides.
    const float TopOfHead = 0.74f;
    const float Hidden = 0.11f;

    // In the rain the second ducks, and the third barely looks over the banner.
    const float Ducked = 24;
    const float DuckedLow = 150;
    const float CloudHeight = 462;

    const float HeroComes = 0.3f;
    const float OthersCome = 0.5f;
    const float RainBegins = 0.7f;
    const float RainSeconds = 1.2f;
    const float ShakeSeconds = 0.45f;

    readonly Clip m_entry = new();

    public static Control Build() => new() { Name = "Faces", Touchable = false, Components = { new FinalFaces() } };

    /// <param name="players">The winner first.</param>
    /// <param name="rank">The player's, from 0.</param>
    public void Show(IReadOnlyList<MatchInfo.PlayerInfo> players, int rank)
    {
        var hero = Stand(players[rank], HeroSize, 0, HeroComes, isWinner: rank == 0);
        var side = 1;
        foreach (var (i, player) in players.Index())
        {
            // On a narrow stage there is room for two.
            if (i == rank || Object.Children.Count > 3) continue;
            Stand(player, OtherSize, side * Aside, OthersCome + 0.1f * Object.Children.Count, isWinner: i == 0);
            side = -side;
        }

        var clips = new Dictionary<string, Clip> { ["entry"] = m_entry };
        if (rank == 0)
        {
            m_entry.AtEnd<FinalFaces>(faces => faces.Object.Get<ClipPlayer>().Play("joy"));
            clips["joy"] = Joy(hero);
        }
        else
        {
            GetOverIt(hero, rank > 1 ? DuckedLow : Ducked);
        }

        Object.Components.Add(new ClipPlayer { Target = this, Unscaled = true, Clips = clips, PlaysFirst = "entry" });
    }

    /// <summary>One pops up from behind the banner.</summary>
    Control Stand(MatchInfo.PlayerInfo player, float size, float x, float comes, bool isWinner)
    {
        var stand = Game.Scenes.Add(new Control { Size = new(size), Pivot = Places.Bottom, Offset = new(x, -Hidden * size), LocalScale = new(0) }, Object);
        var icon = GlubFactory.CreateUIGlub(player.mmrInfo.glubRaceId, stand, player.glubColorPreset);
        icon?.Mood = isWinner ? GlubMoodKind.Glad : GlubMoodKind.Sad;
        if (isWinner)
        {
            Game.Scenes.Add(new Image
            {
                Picture = Icons.GoldCrown, Size = new(0.42f * size), Anchors = Places.Bottom, Offset = new(0, (TopOfHead + 0.085f) * size),
            }, stand);
        }

        m_entry.From(comes, Storyboard.Pop(0.35f), value => stand.LocalScale = new(value));
        return stand;
    }

    /// <summary>Jumps again and again, squashed where it lands.</summary>
    static Clip Joy(Control hero) => new Clip { Wrap = ClipWrap.Loop }
        .From(0, new Curve(new(0, 0), new(0.14f, 0, 0, 350), new(0.4f, 36), new(0.66f, 0, -350, 0), new(1.1f, 0)),
            value => hero.Offset = new(0, value - Hidden * HeroSize))
        .From(0, new Curve(new(0, 1), new(0.14f, 0.9f), new(0.26f, 1.04f), new(0.66f, 1.02f), new(0.76f, 0.9f), new(0.95f, 1)),
            value => hero.LocalScale = new(1 / MathF.Sqrt(value), value));

    /// <summary>It rains on the loser. Then it shakes itself, and the cloud leaves.</summary>
    void GetOverIt(Control hero, float ducked)
    {
        var rain = Rain();
        var cloud = Game.Scenes.Add(new Control
        {
            Offset = new(0, CloudHeight), LocalScale = new(0), Depth = -1,
            Children = { new Image { Picture = Picture.At("Art/Interface/Cloud.svg"), Size = new(280), Tint = Color.Parse("#c5d2e6") }, rain },
        }, Object);
        const float dry = RainBegins + RainSeconds;
        const float over = dry + ShakeSeconds;
        m_entry
            .From(0, new Curve(new(over - 0.1f, ducked), new(over + 0.15f, -24), new(over + 0.3f, 0)),
                value => hero.Offset = new(0, -Hidden * HeroSize - value))
            .From(RainBegins - 0.2f, Storyboard.Pop(), value => cloud.LocalScale = new(value))
            .Once(RainBegins, rain.Play)
            .Once(dry, () => rain.Stop())
            .From(dry, new Curve(new(0, 0), new(0.06f, 9), new(0.15f, -9), new(0.24f, 8), new(0.33f, -6), new(ShakeSeconds, 0)),
                value => hero.LocalRotation = value)
            .From(dry, Curve.Smooth(0, 420, 0.8f), value => cloud.Offset = cloud.Offset with { X = value })
            .From(dry + 0.4f, Curve.Smooth(1, 0, 0.4f), value => cloud.Shade = Color.White.WithAlpha(value));
        // Three notes that fall.
        for (var i = 0; i < 3; i++)
        {
            var pitch = MathF.Pow(2, -i * 3 / 12f);
            m_entry.Once(RainBegins + i * 0.28f, () => PopupMotion.Sound("Chirp3", 0.8f * pitch));
        }
    }

    static Particles Rain() => new("Rain")
    {
        Picture = "Art/Effects/Drop.svg",
        StartColor = Color.Parse("#9fdcff"),
        // They come out of the cloud.
        Depth = 1,
        PlaysAtOnce = false,
        StaysInWorld = false,
        IgnoresTimeScale = true,
        Duration = RainSeconds,
        Rate = 18,
        Shape = EmissionShape.Edge(230),
        Direction = -90,
        Fan = 0,
        StartSpeed = (260, 340),
        StartSize = (26, 40),
        Lifetime = (0.5f, 0.7f),
        Gravity = new Vector2(0, -500),
    };
}
