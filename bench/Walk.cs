using System.Diagnostics;
using System.Globalization;
using System.Numerics;
using Engine;
using KModules.Localization;
using SkiaSharp;

namespace Tumbloo.Bench;

/// <summary>
/// Walks through the game without a window and takes pictures on the way. The words are done in their order:
/// <code>
/// wait:2.5             plays on for so many seconds
/// until:ResultScene    plays on until this scene is active
/// scene:GameplayScene  opens a scene
/// tap:640,360          presses and releases the pointer, in pixels from the upper left corner
/// tap:Play             does so on the control of this name
/// drag:100,300,500,300 holds it down on the way from one place to another
/// wheel:-5             turns the wheel by so many notches in the middle; below 0 goes further away
/// key:Escape, type:Mia
/// give:trophies=300    also coins, gems, points, magic, energy, tokens, medals, shards, or the name of a race or artefact; "Flood=3" are shards
/// artefacts:7          says how far the player has been led into artefacts; 0 closes them
/// sleep:30             lets so many hours pass while the machine sleeps
/// chest:Premium        opens a chest
/// gifts:coins=9,Turtle gives things and shows them; the same words as for "give"
/// contest:3,Premium    shows the result of a contest: a place, what is won, and perhaps how many tokens are left over
/// open                 opens all worlds, and with them contests
/// menu                 goes to the menu as after a match, when the server's news are looked at
/// offer:beach_friends  opens an offer of the server, and puts it into the shop; also "timed" and "world", the game's own
/// streak:4             says that so many matches of the contest were won in a row, and lets the next match count for it
/// set:key=value        writes a preference as text
/// timer:FreeChest      ends a countdown
/// language:LONGEST     speaks another language, or shows the longest text of all of them
/// popup:Popups/ExitAppPopup  opens a popup by the path of its template
/// shot:menu            saves menu.png, and names texts that are cut off there
/// strip:jump,8,0.1     saves so many pictures as one, each so many seconds after the last
/// lesson:2             begins this stage of the tutorial, counted from 0
/// world:3              opens this world and plays the next match there
/// race:Turtle,4        plays the next match as this race at this level
/// start:2              lets the player begin there in the next match, counted from 1; say the world before
/// clock:15             lets the water of the next match come after so many seconds
/// artefact:Tranquility prepares a match to which the player brings it; open GameplayScene next
/// use:2,1              casts that artefact at once, so far from the player's first creature, on all within 4 metres
/// glubs:12             gives the player so many creatures more
/// rivals:5             puts so many creatures of each opponent beside the player's
/// aim:Grow             pulls the circle of a spell (or "Artefact") over the player's creatures, with enough mana, and holds it there
/// cast                 lets it go
/// block:5              lets nobody cast for so many seconds
/// mana:22              gives the player so much
/// kill:1               lets a creature of the player eat all of this opponent
/// count:0,45           says that a participant has so many creatures, which need not be there
/// end:win              ends the match; also lose
/// debug                makes the debug menu, as "workshop" does
/// </code>
/// </summary>
sealed partial class Walk : IDisposable
{
    readonly Runtime m_game;
    readonly SKSurface m_screen;
    readonly string m_folder;
    readonly Vector2 m_size;
    TimeSpan m_slept;

    public Walk(string size, string folder)
    {
        var numbers = Numbers(size, 'x');
        m_size = new(numbers[0], numbers[1]);
        m_folder = Directory.CreateDirectory(folder).FullName;
        m_screen = SKSurface.Create(new SKImageInfo((int)m_size.X, (int)m_size.Y));
        m_game = new(new() { Seed = 1, WallClock = () => DateTimeOffset.UtcNow + m_slept });
        m_game.Log.Written += entry =>
        {
            if (entry.Level == LogLevel.Error) Console.WriteLine($"{entry.Text} {entry.Exception}");
        };
        m_game.Device.ScreenSize = m_size;
        Crowd.Start(m_game);
    }

    public void Do(string word)
    {
        var (what, with) = Split(word, ':');
        switch (what)
        {
            case "wait": Play(Numbers(with)[0]); break;
            case "until": PlayUntil(with); break;
            case "scene": m_game.Scenes.LoadSoon(with); Play(0.5); break;
            case "tap": Tap(with.Contains(',') ? Place(Numbers(with), 0) : Find(with).WorldArea.Center); break;
            case "drag": Drag(Place(Numbers(with), 0), Place(Numbers(with), 2)); break;
            case "wheel": m_game.Input.TurnWheel(m_size / 2, new(0, Numbers(with)[0])); Play(1); break;
            case "key": m_game.Input.PressKey(Enum.Parse<Key>(with)); Play(0.04); m_game.Input.ReleaseKey(Enum.Parse<Key>(with)); break;
            case "type": m_game.Input.Type(with); Play(0.04); break;
            case "give": Give(with); break;
            case "sleep":
                m_slept += TimeSpan.FromHours(Numbers(with)[0]);
                Play(0.1);
                break;
            case "chest": GachaManager.OpenGachaScene(with, null, "walk"); Play(0.04); break;
            case "gifts": RewardManager.Show([.. with.Split(',').Select(Gift)], null, "walk"); Play(0.04); break;
            case "contest": EndContest(with.Split(',')); break;
            case "open":
                var (progress, worlds) = (MetagameInfo.Instance.PlayerProgress, MetagameInfo.Instance.WorldsData.GetWorldsCount());
                progress.UnlockEverything();
                for (var world = 0; world < worlds; world++) progress.OnWorldIntroduced(world);
                break;
            case "menu":
                LoadingController.Instance.SetLoadRoutine(LoadingController.Instance.LoadFlowNextScene);
                LoadingController.Instance.Load();
                PlayUntil(GameScenes.Loading);
                PlayUntil(GameScenes.StageSelect);
                break;
            case "offer": Offer(with); Play(1); break;
            case "streak":
                MetagameInfo.Instance.PlayerProgress.UpdateLeaderboardWinsteak((int)Numbers(with)[0]);
                MetagameInfo.Instance.SetIsLeaderboardMatch(true);
                break;
            case "set": m_game.Preferences.WriteText(Split(with, '=').First, Split(with, '=').After); break;
            case "timer": TimersManager.Instance.SetupTimer(Enum.Parse<TimerId>(with), 0); Play(0.02); break;
            case "language": Speak(with); break;
            case "popup": Popup.Open<SimplePopup>(m_game.Resources.Template(with)); Play(0.5); break;
            case "shot":
                Save(with, Picture());
                foreach (var label in m_game.Scenes.All<Label>().Where(label => !label.IsWhole)) Console.WriteLine($"{with}: \"{label.Text}\" is cut off");
                break;
            case "strip": Strip(with.Split(',')); break;
            case "lesson": MetagameInfo.Instance.CurrentTutorialStage = (int)Numbers(with)[0]; m_game.Scenes.Load(GameScenes.Boot); Play(0.04); break;
            case "world": Trials.GoToWorld((int)Numbers(with)[0] - 1); break;
            case "artefacts": Artefacts.completedTutorialStep = Enum.Parse<ArtefactTutorialController.ArtefactTutorialStep>(with); break;
            case "race": Trials.PlayAs(Enum.Parse<GlubRaceID>(with.Split(',')[0]), int.Parse(with.Split(',')[1], CultureInfo.InvariantCulture) - 1); break;
            case "start": StartAt((int)Numbers(with)[0] - 1); break;
            case "clock": Temp.Settings.general!.suddenDeathTimer.secondsValue = Numbers(with)[0]; break;
            case "artefact": Carry(with); break;
            case "use": UseArtefact(Numbers(with)); break;
            case "glubs": AddGlubs(int.Parse(with, CultureInfo.InvariantCulture)); break;
            case "rivals": AddRivals(int.Parse(with, CultureInfo.InvariantCulture)); break;
            case "aim": Aim(with); break;
            case "cast": m_game.Input.ReleasePointer(m_game.Input.Pointer); break;
            case "block": foreach (var player in GameManager.Instance!.GetPlayerManagerList) player.DisableSpellCasting(Numbers(with)[0]); break;
            case "mana": Player.manaPoints = Numbers(with)[0]; break;
            case "kill": Eat(GameManager.Instance!.GetPlayerManager(int.Parse(with, CultureInfo.InvariantCulture))!); break;
            case "count": GameManager.Instance!.GetPlayerManager((int)Numbers(with)[0])!.GlubsCount = (int)Numbers(with)[1]; break;
            case "debug": BootGame.CreateDebugMenu(); Play(0.04); break;
            case "end" when with == "win": GameManager.Instance!.ForceWinByAmount(); break;
            case "end": GameManager.Instance!.ForceLoseByAmount(); break;
            default: throw new ArgumentException($"\"{what}\" is no word of a walk.");
        }
    }

    static void Offer(string id)
    {
        var own = OffersManager.instance;
        switch (id)
        {
            case "timed":
                while (!own.IsTimedOfferActive()) own.CreateTimedOffer();
                Popup.Open<OfferPopup>().Setup(own.GetTimedOffer());
                break;
            case "world":
                own.RefreshWorldOffer(WorldID.LevelOne);
                Popup.Open<OfferPopup>().Setup(own.GetWorldOffer());
                break;
            default:
                var offer = OnlineController.Instance.GetOnlineConfig()!.GetOffers().Single(offer => offer.id == id);
                offer.first_time_triggers.Clear();
                SmartOffersManager.Instance.EvaluateOffersStatus();
                Popup.Open<NewOfferPopup>().Init(offer);
                break;
        }
    }

    static ArtefactProgressData Artefacts => MetagameInfo.Instance.PlayerProgress.GetArtefactProgressData();

    public void Dispose()
    {
        m_game.Dispose();
        m_screen.Dispose();
    }

    /// <param name="canvas">For what depends on the picture before, as when one scene fades into the next.</param>
    void Play(double seconds, SKCanvas? canvas = null)
    {
        for (; seconds > 0; seconds -= Clock.StepSeconds)
        {
            canvas?.Clear(SKColors.Black);
            m_game.Frame(Clock.StepSeconds, canvas);
        }
    }

    void PlayUntil(string scene)
    {
        // Loading takes real time, however many frames are played meanwhile.
        for (var began = Stopwatch.GetTimestamp(); m_game.Scenes.Active.Name != scene; m_game.Frame(Clock.StepSeconds))
        {
            if (Stopwatch.GetElapsedTime(began).TotalSeconds > 60) throw new TimeoutException($"{scene} never came.");
        }
    }

    /// <summary>The uppermost, as a popup may have a button of the same name as its screen.</summary>
    Control Find(string name) => m_game.Scenes.All<Control>().LastOrDefault(control => control.Name == name)
        ?? throw new ArgumentException($"Nothing here is called \"{name}\".");

    void Tap(Vector2 place)
    {
        m_game.Input.MovePointer(place);
        m_game.Input.PressPointer(place);
        Play(0.1);
        m_game.Input.ReleasePointer(place);
        Play(0.04);
    }

    void Drag(Vector2 from, Vector2 to)
    {
        const int moves = 15;
        m_game.Input.PressPointer(from);
        for (var i = 0; i <= moves; i++)
        {
            m_game.Input.MovePointer(Vector2.Lerp(from, to, i / (float)moves));
            Play(0.02);
        }

        m_game.Input.ReleasePointer(to);
        Play(0.04);
    }

    static void Speak(string language)
    {
        if (Enum.TryParse<DebugMode>(language, out var mode)) Localization.StartDebugMode(mode);
        else Localization.SetLanguage(language);
    }

    void EndContest(string[] words)
    {
        MetagameInfo.Instance.PlayerProgress.GetLeaderboard()!.pendingRewards.Add(new()
        {
            leaderboardId = "walk",
            resultPlace = int.Parse(words[0], CultureInfo.InvariantCulture) - 1,
            reward = words[1] == "" ? null : Gift(words[1]),
            remainingTokens = words.Length > 2 ? int.Parse(words[2], CultureInfo.InvariantCulture) : 0,
        });
        LeaderboardManager.Instance.ShowResultScene();
        Play(0.04);
    }

    internal static void Give(string what) => Gift(what).Apply("walk", "walk", "", true);

    static Reward Gift(string what)
    {
        var (name, after) = Split(what, '=');
        var amount = after == "" ? 1 : int.Parse(after, CultureInfo.InvariantCulture);
        var reward = new Reward();
        switch (name)
        {
            case "coins": reward.AddCurrency(CurrencyType.Soft, amount); break;
            case "points": reward.AddCurrency(CurrencyType.BattlePoint, amount); break;
            case "magic": reward.AddCurrency(CurrencyType.MagicCurrency, amount); break;
            case "gems": reward.AddCurrency(CurrencyType.Hard, amount); break;
            case "trophies": reward.AddTrophies(amount); break;
            case "energy": reward.AddEnergy(amount); break;
            case "tokens": reward.AddCurrency(CurrencyType.LeaderboardToken, amount); break;
            case "medals": reward.AddCurrency(CurrencyType.LeaderboardPoint, amount); break;
            case "shards": reward.AddShards(MetagameInfo.Instance.PlayerGlubSelected, amount); break;
            case var _ when GachaSettings.GetGachaSettings(name) != null: reward.AddGachaId(name); break;
            case var _ when Enum.TryParse<GlubRaceID>(name, out var race): reward.AddGlub(race, false); break;
            case var _ when after == "": reward.AddArtefact(name); break;
            default: reward.AddArtefactShards(name, amount); break;
        }

        return reward;
    }

    SKImage Picture()
    {
        m_screen.Canvas.Clear(SKColors.Black);
        m_game.Frame(0, m_screen.Canvas);
        return m_screen.Snapshot();
    }

    void Strip(string[] words)
    {
        var (count, seconds) = (int.Parse(words[1], CultureInfo.InvariantCulture), Numbers(words[2])[0]);
        var columns = (int)Math.Ceiling(Math.Sqrt(count));
        var size = m_size / columns;
        using var strip = SKSurface.Create(new SKImageInfo((int)m_size.X, (int)(size.Y * Math.Ceiling(count / (float)columns))));
        for (var i = 0; i < count; i++)
        {
            using var picture = Picture();
            strip.Canvas.DrawImage(picture, SKRect.Create(i % columns * size.X, i / columns * size.Y, size.X, size.Y),
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            Play(seconds, m_screen.Canvas);
        }

        Save(words[0], strip.Snapshot());
    }

    void Save(string name, SKImage picture)
    {
        using (picture)
        using (var data = picture.Encode(SKEncodedImageFormat.Png, 90))
        using (var file = File.Create(Path.Combine(m_folder, name + ".png")))
        {
            data.SaveTo(file);
        }
    }

    Vector2 Place(float[] numbers, int at) => new(numbers[at], m_size.Y - numbers[at + 1]);

    static float[] Numbers(string text, char between = ',') => Array.ConvertAll(text.Split(between), word => float.Parse(word, CultureInfo.InvariantCulture));

    static (string First, string After) Split(string text, char at) =>
        text.IndexOf(at) is >= 0 and var i ? (text[..i], text[(i + 1)..]) : (text, "");
}
