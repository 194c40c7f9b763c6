/*
 * Checks how Json writes, reads, fills and salvages records. Record gathers the awkward members: a
 * renamed protected field, private and ignored fields, enums, a dictionary and a type with its own
 * JsonForm. Defaults is the exact text of an untouched Record, and the tests describe expected
 * results as changes to it.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using Engine;

namespace Tumbloo.Tests;

public sealed class JsonTests
{
    static readonly Json s_json = new(new CoinsForm());

    /// <summary>
    /// Hard is 5 rather than 1, so the value written shows the enum's number and not its position.
    /// </summary>
    enum Kind { Soft, Hard = 5 }

    sealed class Coins
    {
        public int Amount = 1;
    }

    sealed class CoinsForm : JsonForm<Coins>
    {
        /// <summary>
        /// Null means that the token does not fit. The tests below show that an existing value is
        /// then kept.
        /// </summary>
        protected override Coins? ReadOrNone(ref Utf8JsonReader reader) =>
            reader.TokenType == JsonTokenType.Number && reader.TryGetInt32(out var amount) ? new() { Amount = amount } : null;

        protected override void Write(Utf8JsonWriter writer, Coins? value) => writer.WriteNumberValue(value?.Amount ?? 0);
    }

    abstract class Base
    {
        [JsonInclude, JsonPropertyName("playerPrefsKey")] protected string m_key = "k";
    }

    sealed class Record : Base, IJsonOnDeserialized
    {
        public int turorialChestIndex = 3;
        [JsonInclude] List<string> m_names = ["a"];
        public string? absent = null;
        public Kind kind = Kind.Hard;
        public Dictionary<Kind, float> byKind = new() { [Kind.Hard] = 0.1f };
        public Coins coins = new() { Amount = 7 };
        public Coins? none = null;
        [JsonIgnore] public int reads;
        /// <summary>
        /// Without a setter this is written but cannot be read back. Its "&lt;" and "é" show that
        /// such characters are not escaped.
        /// </summary>
        public string Name => $"<b>{m_names.Count}é";

        public void OnDeserialized() => reads++;
    }

    /// <summary>
    /// An enum is written as a number when it is a value but by name when it is a dictionary key. A
    /// null Coins becomes 0 through its form.
    /// </summary>
    const string Defaults =
        """{"playerPrefsKey":"k","turorialChestIndex":3,"m_names":["a"],"absent":null,"kind":5,"byKind":{"Hard":0.1},"coins":7,"none":0,"Name":"<b>1é"}""";

    /// <summary>
    /// Names must match in case, and a list is replaced, not extended. An unreadable coins value
    /// keeps the existing 7, whereas "none" has nothing to keep and gets a new Coins with its
    /// initial Amount of 1.
    /// </summary>
    [Theory]
    [InlineData("{}", "", "")]
    [InlineData("""{"unknown":[{}],"Turorialchestindex":9,"Name":"x","kind":0}""", "\"kind\":5", "\"kind\":0")]
    [InlineData("""{"m_names":["b"],"playerPrefsKey":"z"}""", "\"k\",\"turorialChestIndex\":3,\"m_names\":[\"a\"]", "\"z\",\"turorialChestIndex\":3,\"m_names\":[\"b\"]")]
    [InlineData("""{"coins":2.5}""", "", "")]
    [InlineData("""{"coins":{"a":[1]},"kind":0}""", "\"kind\":5", "\"kind\":0")]
    [InlineData("""{"coins":null,"none":"x"}""", "\"none\":0", "\"none\":1")]
    [InlineData("""{"coins":8}""", "\"coins\":7", "\"coins\":8")]
    public void Reading_changes_only_what_the_text_names(string text, string old, string changed)
    {
        var expected = old == "" ? Defaults : Defaults.Replace(old, changed);
        if (text == "{}") Assert.Equal(expected, s_json.Write(new Record()));

        var record = s_json.Read<Record>(text)!;
        Assert.Equal((expected, 1), (s_json.Write(record), record.reads));

        // Filling an existing object must give the same result as reading a new one, and
        // OnDeserialized runs once either way.
        var filled = new Record();
        s_json.Fill(filled, text);
        Assert.Equal((expected, 1), (s_json.Write(filled), filled.reads));
    }

    /// <summary>
    /// Empty text and "null" mean that there is no record, which is no error. Text that is cut off
    /// or holds the wrong kind of value gives one.
    /// </summary>
    [Theory]
    [InlineData("", false, false)]
    [InlineData("null", false, false)]
    [InlineData("{\"kind\":", false, true)]
    [InlineData("[1]", false, true)]
    [InlineData("{}", true, false)]
    public void No_record_is_told_from_an_unreadable_one(string text, bool found, bool unreadable)
    {
        Assert.Equal(found, s_json.TryRead<Record>(text, out _, out var error));
        Assert.Equal(unreadable, error != null);
    }

    // A record comes back with everything but what is wrong in itself.
    [Theory]
    [InlineData("""{"turorialChestIndex":"x","kind":0}""", """{"kind":0}""", "\"x\"")]
    [InlineData("""{"turorialChestIndex":[1],"m_names":["b",7,"c"]}""", """{"m_names":["b","c"]}""", "[1] 7")]
    [InlineData("""{"byKind":{"Soft":1,"Newer":2,"Hard":true},"kind":{}}""", """{"byKind":{"Soft":1}}""", "\"Newer\":2 true {}")]
    [InlineData("""{"kind":0,"kind":"x"}""", """{"kind":0}""", "\"x\"")]
    [InlineData("""{"kind":0,"m_names":"\ud800"}""", """{"kind":0}""", "\"\\ud800\"")]
    [InlineData("""{"kind":0,"\ud800":1,"m_names":7}""", """{"kind":0}""", "\"\\ud800\":1 7")]
    [InlineData("""{"kind":0,"byKind":{"\ud800":1,"Soft":1}}""", """{"kind":0,"byKind":{"Soft":1}}""", "\"\\ud800\":1")]
    [InlineData("""{"kind":0""", null, """{"kind":0""")]
    [InlineData("[1]", null, "[1]")]
    [InlineData("", null, "")]
    public void What_fits_is_read_whatever_else_is_damaged(string text, string? rest, string leftOut)
    {
        // A damaged value is left out alone, so a bad second "kind" does not undo the first. Parts
        // are listed as raw text, with the name added where the key itself is unreadable. Text
        // that breaks off gives no record and is listed whole.
        Check(s_json, text);
        // The inserted null is ignored under this option, so the same record and the same list of
        // parts are expected.
        Check(new(new CoinsForm()) { IgnoresNull = true }, text.Replace("{\"kind\":0,", "{\"kind\":0, \"absent\" : null,"));

        void Check(Json json, string damaged)
        {
            var record = json.ReadWhatFits<Record>(damaged, out var parts);
            // The expected text comes from reading the undamaged rest with the same Json, so both
            // sides share its options.
            Assert.Equal((rest == null ? "null" : json.Write(json.Read<Record>(rest)), leftOut), (json.Write(record), string.Join(' ', parts)));
        }
    }
}
