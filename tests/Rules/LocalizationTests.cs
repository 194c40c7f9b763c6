/*
 * Checks localization from the file format up to labels on screen. CsvReader and CsvWriter handle
 * the quoted values, Translator fills in variables and tells listeners, and Localization chooses
 * the language that LocalizedText components show.
 */
using Engine;
using KModules.Localization;

namespace Tumbloo.Tests;

public class LocalizationTests
{
    /// <summary>
    /// Whatever stands outside quotes is skipped, and line breaks inside them are kept. A doubled
    /// quote stands for one, and a value that is never closed runs to the end of the text.
    /// </summary>
    [Theory]
    [InlineData("\"a\",\"b\"", "a|b")]
    [InlineData("# note\r\nNAME \"a, b\nc\"  \"\"\n\"d\"", "a, b\nc||d")]
    [InlineData("\"say \"\"hi\"\"\"", "say \"hi\"")]
    [InlineData("\"a\" \"never closed", "a|never closed")]
    [InlineData("nothing", "")]
    public void Values_stand_in_quotes(string text, string values)
    {
        var read = new CsvReader(text).ReadAll();
        Assert.Equal(values, string.Join('|', read));
        var writer = new CsvWriter();
        writer.WriteMultiple(read);
        Assert.Equal(read, new CsvReader(writer.ToString()).ReadAll());
    }

    [Fact]
    public void A_text_follows_its_variables()
    {
        var translator = new Translator();
        var heard = new List<string>();
        translator.Learn("PRIZE", "%amount% of %kind%, %amount%\\% more");
        // The listener hears the current text at once, with unset variables shown by name. After
        // that only a changed text is passed on: the second 50, the unused variable and the 60
        // after the new text no longer needs it stay silent.
        translator.StartListeningForChanges("PRIZE", heard.Add);
        translator.SetVariable("amount", "50");
        translator.SetVariable("amount", "50");
        translator.SetVariable("unused", "1");
        translator.Learn("PRIZE", "%kind%!");
        translator.SetVariable("amount", "60");
        Assert.Equal(["amount of kind, amount\\% more", "50 of kind, 50\\% more", "kind!"], heard);
        Assert.Equal("UNKNOWN", translator.Translate("UNKNOWN"));
    }

    /// <summary>
    /// A chosen name is matched without regard to case. An unknown choice leaves the system's
    /// language, and an unknown system code leads to English.
    /// </summary>
    [Theory]
    [InlineData("pt-BR", null, "Portuguese, Brazilian")]
    [InlineData("xx", null, "English")]
    [InlineData("ru", "german", "German")]
    [InlineData("ru", "Klingon", "Russian")]
    public void The_player_is_spoken_to_in_a_language_he_knows(string system, string? chosen, string expected)
    {
        using var game = new TestGame();
        game.Runtime.Device.LanguageCode = system;
        if (chosen != null) Localization.SetLanguage(chosen);
        Assert.Equal(expected, Localization.language.name);
        Assert.Equal(expected, Localization.GetSavedLanguage());
        game.TakeErrors();
    }

    [Fact]
    public void Labels_change_with_the_language_and_a_short_file_falls_back_to_the_source()
    {
        using var game = new TestGame();
        // Values belong to identifiers by position. Elvish has one value for two identifiers, so
        // BYE falls back to its own name. Files are found with or without ".txt".
        FileController.SaveFiles("", new Dictionary<string, string>
        {
            ["Languages"] = "\"{\"\"name\"\":\"\"English\"\"}\" \"{\"\"name\"\":\"\"Elvish\"\"}\"",
            ["IDENTIFIERS"] = "\"HELLO\" \"BYE\"",
            ["English.txt"] = "\"Hello\" \"Bye\"",
            ["Elvish"] = "\"Aiya\"",
        });
        var hello = new Label { Components = { new LocalizedText("HELLO") } };
        var button = new TextButton { Components = { new LocalizedText("BYE") } };
        game.Add(new Canvas { Children = { hello, button } });
        Assert.Equal(("Hello", "Bye"), (hello.Text, button.Text));
        Localization.SetLanguage("Elvish");
        Assert.Equal(("Aiya", "BYE"), (hello.Text, button.Text));
        // An inactive label misses the change and catches up when it is activated again.
        hello.Active = false;
        Localization.SetLanguage("English");
        Assert.Equal(("Aiya", "Bye"), (hello.Text, button.Text));
        hello.Active = true;
        Assert.Equal("Hello", hello.Text);
        game.TakeErrors();
    }
}
