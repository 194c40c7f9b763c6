/*
 * Checks the text files of all languages against the identifiers, the notes and the fonts, and
 * then on the real screens. The files belong together by position: entry i of a language is the
 * text of identifier i, so most checks start from arrays of equal length and order. The first two
 * tests run once for each name from Languages, while the last compares the generated lists and
 * constants with their sources.
 */
using System.Text.RegularExpressions;
using Engine;
using KModules.Localization;
using SkiaSharp;

namespace Tumbloo.Tests;

public partial class LocalisationTests
{
    static string Assets => Path.Combine(AppContext.BaseDirectory, "assets");

    /// <summary>
    /// Each entry of the Languages file is a small JSON object; names without a text file are left
    /// out.
    /// </summary>
    public static TheoryData<string> Languages =>
        new(Read("Languages").Select(text => Json.Plain.Read<Language>(text)!.name).Where(name => File.Exists(PathOf(name))));

    /// <summary>Order, placeholders, letters and room of every text.</summary>
    [Theory]
    [MemberData(nameof(Languages))]
    public void Every_text_fits(string language)
    {
        string[] identifiers = Read("IDENTIFIERS"), english = Read("English"), texts = Read(language);
        // Read drops the names, so they are taken from the raw file here. Without the same names
        // in the same order, the loop below would compare texts that don't belong together.
        Assert.Equal(identifiers, NameBeforeText().Matches(File.ReadAllText(PathOf(language))).Select(match => match.Groups[1].Value));
        Assert.Equal(identifiers.Length, texts.Length);

        // Skips the heading and maps each identifier to its greatest length. A line that doesn't
        // match ends the test, as its empty number can't be parsed.
        var room = File.ReadLines(Path.Combine(Assets, "Localization/Notes.csv")).Skip(1).Select(line => LongestText().Match(line))
            .ToDictionary(match => match.Groups[1].Value, match => int.Parse(match.Groups[2].Value));
        var known = typeof(VariableNames).GetFields().Select(field => $"%{field.GetRawConstantValue()}%").ToHashSet();
        var fonts = Directory.GetFiles(Path.Combine(Assets, "Fonts"), "*.ttf").Select(file => new SKFont(SKTypeface.FromFile(file))).ToArray();
        Assert.NotEmpty(fonts);
        var problems = new List<string>();
        for (var i = 0; i < identifiers.Length; i++)
        {
            var text = texts[i];
            var placeholders = Placeholder().Matches(text).Select(match => match.Value).Order().ToArray();
            var words = Placeholder().Replace(text, "");
            // A variable or numbered placeholder counts as two characters, a tag or written line
            // break as none: "Win {0}\nnow" leaves seven characters and counts as nine.
            var length = words.Length + 2 * placeholders.Count(mark => mark[0] != '<' && mark[0] != '\\');
            Check(text.Trim().Length > 0 && text == text.Trim(), "is empty or begins or ends with a space");
            // Both sides are sorted, so a translation may move placeholders but not drop, add or
            // repeat one.
            Check(placeholders.SequenceEqual(Placeholder().Matches(english[i]).Select(match => match.Value).Order()), "has other placeholders than in English");
            Check(placeholders.All(mark => mark[0] != '%' || known.Contains(mark)), "shows an unknown variable");
            // What stands between two of them would be taken for a variable.
            Check(!Placeholder().Replace(text, mark => mark.Value[0] == '%' ? "#" : "").SkipWhile(sign => sign != '%').Skip(1).Any(sign => sign is '%' or '#'), "has a percent sign before a variable or another one");
            Check(words.IndexOfAny(['{', '}', '<', '>', '\\', '\n']) < 0, "has a stray bracket or line end");
            // Each font file must have all the letters, not just one of them.
            Check(fonts.All(font => font.ContainsGlyphs(words)), "has a letter that our font lacks");
            Check(length <= room[identifiers[i]], $"has {length} characters, {room[identifiers[i]]} fit");

            void Check(bool holds, string problem)
            {
                if (!holds) problems.Add($"{identifiers[i]} {problem}: \"{text}\"");
            }
        }

        // Fails once at the end, so that one run lists the problems of the whole language.
        Assert.True(problems.Count == 0, string.Join('\n', problems));
    }

    /// <summary>Letters are of different widths, and some texts are made of others.</summary>
    [Theory]
    [MemberData(nameof(Languages))]
    public void No_screen_cuts_a_text_off(string language)
    {
        using var game = new TestGame();
        game.OpenMenu();
        MetagameInfo.Instance.PlayerProgress.GetArtefactProgressData().completedTutorialStep = ArtefactTutorialController.ArtefactTutorialStep.CanShortcut;
        // Must come before the scenes are loaded, so that they are built with this language.
        Localization.SetLanguage(language);
        foreach (var scene in typeof(GameScenes).GetFields().Select(field => (string)field.GetRawConstantValue()!).Except([GameScenes.Boot, GameScenes.Loading]))
        {
            game.Runtime.Scenes.Load(scene);
            game.Play(0.1);
            Assert.Empty(game.Runtime.Scenes.All<Label>().Where(label => !label.IsWhole).Select(label => $"{scene}: {label.Text}"));
        }
    }

    [Fact]
    public void What_is_made_from_the_texts_is_up_to_date()
    {
        var identifiers = Read("IDENTIFIERS");
        // Compares order as well as names, with NO_IDENTIFIER in front of the first real one.
        Assert.Equal(identifiers.Prepend("NO_IDENTIFIER"), typeof(Identifiers).GetFields().Select(field => field.GetRawConstantValue()));
        Assert.Equal(Read("English"), Read("SOURCES"));
        Assert.Equal(identifiers.Length, Read("EMPTY").Length);
        var languages = Read("Languages").Select(text => Read(Json.Plain.Read<Language>(text)!.name)).ToList();
        // Each entry of LONGEST must be as long as the longest translation at its position:
        // lengths of 4, 7 and 6 ask for 7. Placeholders count in full here.
        Assert.Equal(identifiers.Select((_, i) => languages.Max(texts => texts[i].Length)), Read("LONGEST").Select(text => text.Length));
    }

    static string PathOf(string file) => Path.Combine(Assets, "Localization", file + ".txt");

    static string[] Read(string file) => FileController.GenerateFileContentsArray(File.ReadAllText(PathOf(file)));

    /// <summary>
    /// Finds four things: variables such as %NAME%, one-digit placeholders such as {0}, tags in
    /// angle brackets, and a backslash followed by n.
    /// </summary>
    [GeneratedRegex("""%[A-Z_]+%|\{\d\}|<[^>]+>|\\n""")]
    private static partial Regex Placeholder();

    /// <summary>
    /// Multiline lets the anchors match at each line, so one pass over the file yields all names.
    /// </summary>
    [GeneratedRegex("""^(\w+) ".*"$""", RegexOptions.Multiline)]
    private static partial Regex NameBeforeText();

    [GeneratedRegex("""^(\w+),"[^"]*",(\d+),""")]
    private static partial Regex LongestText();
}
