/*
 * Shows the streak with a star, the wins still missing for the next multiplier, and a row of
 * multipliers with a frame around the one that counts. Created makes the multipliers from the
 * settings, and Init or Restore then fill in the rest from LeaderboardManager. Both set the icon,
 * the text and the two indexes, then let SelectMultiplierByIndex light a multiplier and move the
 * frame. After a match they also play a clip on the star: FlyIn, Fall or Recover.
 */
using System.Numerics;
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>
/// The player's streak in a contest, and by how much it multiplies their points. Its star is proud of each victory, and takes
/// a defeat to heart.
/// </summary>
public sealed class WinstreakRibbon : Component
{
    const float FirstMultiplier = 575;
    const float LongestPitch = 168;
    const double ForwardSeconds = 0.45;
    const double BackSeconds = 0.6;
    const string Star = "star";

    static readonly TextStyle s_proud = Looks.Text with { Size = 104, MostLines = 1, FaceBelow = Color.Parse("#ffd23c") };
    static readonly TextStyle s_sad = s_proud with { Face = Color.Parse("#d5dfe9"), FaceBelow = Color.Parse("#8fa3b8") };

    /// <summary>
    /// In the order of the tiers in the settings, so that an index from GetIndexForWinstreak fits.
    /// Empty until Created has run.
    /// </summary>
    readonly List<LeaderboardWinstreakMultiplier> m_multipliers = [];
    /// <summary>
    /// The frame's last glide, kept so that a new choice can stop it.
    /// </summary>
    Routine? m_move;
    int m_previousIndex;
    int m_currentIndex;
    /// <summary>
    /// Init sets it and Restore relies on it: while it is false the frame jumps to its place and
    /// nothing swells.
    /// </summary>
    bool m_isEndMatch;

    public required Label Wins { get; init; }
    public required Image VictoryImage { get; init; }
    public required Image LossImage { get; init; }
    public required Label NextWins { get; init; }
    public required Control MultipliersContainer { get; init; }

    /// <summary>Lies around the multiplier that counts.</summary>
    public required Control Highlight { get; init; }
    public required ClipPlayer Animation { get; init; }

    public static Control Build()
    {
        // Both stars have the same size and place, and UpdateIcon shows one of them.
        var (star, sad) = (StarImage("Streak"), StarImage("StreakLost"));
        var wins = new Label { Look = s_proud, Size = new(110, 110), Place = Places.Left, Offset = new(148, 0) };
        var look = Looks.OnBar with { Alignment = TextAlignment.Left };
        var title = new Label
        {
            Look = look with { Size = 36, MostLines = 1 }, Size = new(228, 46), Alignment = Places.Left,
            Components = { new LocalizedText(TB_STR_WIN_STREAK) },
        };
        var next = new Label
        {
            Look = look with { Size = 26, Weight = FontWeight.Bold, Face = Color.Parse("#a9c3de"), MostLines = 2 }, Size = new(228, 62),
            Alignment = Places.UpperLeft,
        };
        var texts = new Column { Place = Places.Left, Offset = new(258, 0), Children = { title, next } };
        // Larger than a multiplier of 118 by 82, which leaves 12 at the sides and 13 above and
        // below.
        var frame = new Control { Size = new(142, 108), Anchors = Places.Left, Plate = Plate.Flat(Color.Clear, 36) with { BorderWidth = 8 } };
        var multipliers = new Control { Anchors = Anchors.Fill };
        var animation = new ClipPlayer { Target = new object(), Unscaled = true };
        return new()
        {
            Name = nameof(WinstreakRibbon),
            Size = new(1000, 132),
            Plate = Looks.Bar with { Corner = 44 },
            Touchable = false,
            Children = { multipliers, frame, texts, wins, star, sad },
            Components =
            {
                animation,
                new WinstreakRibbon
                {
                    Wins = wins, VictoryImage = star, LossImage = sad, NextWins = next, MultipliersContainer = multipliers,
                    Highlight = frame, Animation = animation,
                },
            },
        };
    }

    /// <param name="showVictory">Otherwise it shows the streak that was just lost.</param>
    /// <param name="isEndMatchScreen">Shows what the last match changed.</param>
    public void Init(bool showVictory, bool isEndMatchScreen)
    {
        // Set first, because SelectMultiplierByIndex and Light read it.
        m_isEndMatch = isEndMatchScreen;
        var manager = LeaderboardManager.Instance;
        var (previous, current) = (manager.GetPreviousWinstreak(), manager.GetWinstreak());
        // After a defeat the number is still the lost streak, though the frame goes to the
        // multiplier of the current one.
        var wins = showVictory ? current : previous;
        Wins.Text = wins.ToString();
        UpdateIcon(showVictory);
        UpdateNextWins(wins, defeat: !showVictory);
        UpdateIndexes(LeaderboardManager.GetIndexForWinstreak(previous), LeaderboardManager.GetIndexForWinstreak(current));
        SelectMultiplierByIndex();
        if (isEndMatchScreen) Play(showVictory ? FlyIn() : Fall());
    }

    /// <summary>The streak was bought back.</summary>
    public void Restore()
    {
        var manager = LeaderboardManager.Instance;
        UpdateIcon(showVictory: true);
        // Starts from the multiplier of no wins, where the defeat has left the player, and goes
        // back up to the restored one.
        UpdateIndexes(LeaderboardManager.GetIndexForWinstreak(0), LeaderboardManager.GetIndexForWinstreak(manager.GetWinstreak()));
        SelectMultiplierByIndex();
        UpdateNextWins(manager.GetWinstreak(), defeat: false);
        Play(Recover());
    }

    protected override void Created()
    {
        // Without settings there are no multipliers, and SelectMultiplierByIndex then logs an
        // error and returns.
        var tiers = Temp.Settings.leaderboard?.winstreakMultipliers ?? [];
        // The first and last multiplier are never more than 336 apart, so the last one's middle is
        // at most at 911 of the ribbon's 1000. Three tiers stand 168 apart, four 336 / 3 = 112.
        // Math.Max guards against dividing by zero when there is a single tier.
        var pitch = Math.Min(LongestPitch, 2 * LongestPitch / Math.Max(1, tiers.Count - 1));
        foreach (var (i, tier) in tiers.Index())
        {
            var plate = LeaderboardWinstreakMultiplier.Build($"x {tier.multiplierValue}");
            (plate.Anchors, plate.Offset) = (Places.Left, new(FirstMultiplier + i * pitch, 0));
            if (i > 0)
            {
                // The arrow stands halfway between two multipliers: with a pitch of 168 the first
                // is at 575 + 84 = 659.
                MultipliersContainer.Children.Add(new Image
                {
                    Picture = Icons.Play, Size = new(26), Anchors = Places.Left, Offset = new(FirstMultiplier + (i - 0.5f) * pitch, 0),
                    Tint = Color.Parse("#52708f"),
                });
            }

            MultipliersContainer.Children.Add(plate);
            m_multipliers.Add(plate.Get<LeaderboardWinstreakMultiplier>());
        }
    }

    void UpdateIcon(bool showVictory)
    {
        (VictoryImage.Active, LossImage.Active) = (showVictory, !showVictory);
        Wins.Look = showVictory ? s_proud : s_sad;
    }

    void UpdateNextWins(int winstreak, bool defeat)
    {
        // The lost streak may have reached the maximum, but it no longer counts, so a defeat skips
        // this.
        if (!defeat && LeaderboardManager.IsMaximumWinstreakMultiplier(winstreak))
        {
            NextWins.Text = "<color=#B95DE2>" + Localization.GetTranslation(TB_STR_MAX);
            return;
        }

        // After a defeat the player begins anew.
        var left = defeat ? LeaderboardManager.GetNextMultiplierWinsAmount(0) : LeaderboardManager.GetNextMultiplierWinsAmount(winstreak) - winstreak;
        // With a streak of 3 and the next multiplier at 5 wins, the text says 2. After a defeat it
        // says the whole amount for the first step up from zero.
        NextWins.Text = Localization.GetTranslation(TB_STR_WIN_STREAK_NEXT_WINS).Replace(VariableNames.NextWins, left.ToString());
    }

    void UpdateIndexes(int previousIndex, int currentIndex) => (m_previousIndex, m_currentIndex) = (previousIndex, currentIndex);

    void SelectMultiplierByIndex()
    {
        if (m_currentIndex >= m_multipliers.Count)
        {
            LogChannels.Leaderboard.Error($"Index out of range! {m_currentIndex} while list count {m_multipliers.Count}");
            return;
        }

        m_move?.Stop();
        // The previous index may lie beyond the list and is brought back to the last multiplier.
        // The current one was checked above.
        var from = Math.Min(m_previousIndex, m_multipliers.Count - 1);
        if (!m_isEndMatch || from == m_currentIndex)
        {
            Light(m_currentIndex);
            Highlight.Offset = PlaceOf(m_currentIndex);
            return;
        }

        Light(from);
        // The old multiplier stays lit during the glide, and the new one lights up when the frame
        // arrives. The way back after a defeat takes a little longer.
        m_move = Tween.Run(this, m_currentIndex > from ? ForwardSeconds : BackSeconds, Ease.InOut,
            part => Highlight.Offset = Vector2.Lerp(PlaceOf(from), PlaceOf(m_currentIndex), part), then: () => Light(m_currentIndex));

        // The frame is anchored at the left like the multipliers, so their offsets can be used for
        // it unchanged.
        Vector2 PlaceOf(int index) => ((Control)m_multipliers[index].Object).Offset;
    }

    void Light(int index)
    {
        foreach (var (i, multiplier) in m_multipliers.Index()) multiplier.SetActive(i == index);
        // Half a sine wave: the size goes from 1 to 1.12 in the middle and back to 1.
        if (m_isEndMatch) Tween.Run(this, 0.3, Ease.Out, part => m_multipliers[index].Object.LocalScale = new(1 + 0.12f * MathF.Sin(part * MathF.PI)));
    }

    void Play(Clip clip)
    {
        // Each clip takes the place of the one before under the same name.
        Animation.Clips[Star] = clip;
        Animation.Play(Star);
    }

    /// <summary>From the left; each victory sounds higher than the last.</summary>
    Clip FlyIn()
    {
        // Three wins give a pitch of 1.18, and from eight on it stays at 1.48. The resting place
        // is read before the clip starts, as the clip moves the star relative to it.
        var (place, pitch) = (VictoryImage.Offset, 1 + 0.06f * Math.Min(8, LeaderboardManager.Instance.GetWinstreak()));
        return new Clip()
            .From(0.3f, new Curve(new(0, -700, 0, 4000), new(0.25f, 0)), x => VictoryImage.Offset = place + new Vector2(x, 0))
            .From(0.55f, Swell(1.2f), scale => VictoryImage.LocalScale = new(scale))
            .Once(0.55f, () => PopupMotion.Sound("Bell", pitch));
    }

    /// <summary>It was so happy a moment ago.</summary>
    Clip Fall()
    {
        // The star starts 110 above its place, hops to 125 and lands after 0.3, at 0.5 of the
        // clip. The squash and its sound begin at that same moment and must move along if the fall
        // changes. Width is 2 - height, so at 0.8 high it is 1.2 wide.
        var place = LossImage.Offset;
        return new Clip()
            .Once(0.2f, () => PopupMotion.Sound("Out"))
            .From(0.2f, new Curve(new(0, 110), new(0.08f, 125), new(0.3f, 0, -1400, 0)), height => LossImage.Offset = place + new Vector2(0, height))
            .From(0.5f, new Curve(new(0, 1), new(0.06f, 0.8f), new(0.16f, 1.06f), new(0.24f, 1)), height => LossImage.LocalScale = new(2 - height, height))
            .Once(0.5f, () => PopupMotion.Sound("Squish"));
    }

    /// <summary>
    /// The star shakes and ends upright at 0.3. The swelling and the sound already begin at 0.25,
    /// so the two run into each other.
    /// </summary>
    Clip Recover() => new Clip()
        .From(0, new Curve(new(0, 0), new(0.06f, -14), new(0.14f, 14), new(0.22f, -10), new(0.3f, 0)), angle => VictoryImage.LocalRotation = angle)
        .From(0.25f, Swell(1.4f), scale => VictoryImage.LocalScale = new(scale))
        .Once(0.25f, () => PopupMotion.Sound("Reward"));

    /// <summary>
    /// Begins and ends at 1, so the star has its usual size again afterwards.
    /// </summary>
    static Curve Swell(float most) => new(new(0, 1), new(0.1f, most), new(0.28f, 1));

    static Image StarImage(string name) =>
        new() { Picture = Picture.At($"Art/Contest/{name}.svg"), Size = new(234, 169), Anchors = Places.Left, Offset = new(54, 4) };
}
