/*
 * Compares two ways of reading an online offer: from the configuration package and from a single
 * server answer. Both accept plain or localised texts and put up with malformed fields, but they
 * differ in details such as colour format and default amounts. The expected values record those
 * differences, so a shared parser would have to keep them.
 */
using System.Text.Json.Nodes;

namespace Tumbloo.Tests;

/// <summary>Offers come in the server's package and once more, a little differently, when the player wants to buy one.</summary>
public sealed class OnlineOfferTests : IDisposable
{
    /// <summary>
    /// A fragment without braces, put in place of the % in the test data. Several values have the
    /// wrong type on purpose: a number as id, a number instead of a list, and 3.0 for a whole
    /// number.
    /// </summary>
    const string Answer = """
        "layout":"a","background":"b","product_id":"c","text_color_title":"#ab12cd","content":[{"id":"coins"},{"id":7}],
        "conditions":[{"id":"own_GLUB_glub","GLUB":"glub_turtle"},{"id":"later"},{}],"first_time_triggers":7,"priority":3.0
        """;

    readonly TestGame m_game = new();

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void Reads_offers_of_the_package_and_leaves_out_what_is_none()
    {
        var config = OnlineConfig.Read(new Dictionary<string, string>
        {
            ["OFFERLOCALIZED_spring_sale.json"] = """
                {"Data":{"id":"other","title":{"EN":"Hello"},"text_color_title":"#ab12cd","content":[{"id":"coins"}],
                "first_time_triggers":[{"id":"played_NUM_matches"}],"conditions":null}}
                """,
            ["OFFERNOTLOCALIZED_plain.json"] = """{"Data":{"title":"Hi","body":"there","product_id":"offer1","priority":2}}""",
            ["OFFERLOCALIZED_empty.json"] = "{}",
        });
        // The id comes from the file's name, not from "other" in its data, and a file without Data
        // yields no offer.
        Assert.Equal(["spring_sale", "plain"], config.GetOffers().Select(offer => offer.id));
        var (first, second) = (config.GetOffers()[0], config.GetOffers()[1]);
        Assert.Equal(("Hello", "#AB12CD", "coins:0", 0, 0), (first.title.GetLocalized(), first.text_color_title, $"{first.content[0]}", first.first_time_triggers[0].NUM, first.conditions.Count));
        Assert.Equal(("Hi", "there", "offer1", 2), (second.title.GetLocalized(), second.body.GetLocalized(), second.product_id, second.priority));
    }

    [Theory]
    [InlineData("""{"title":{"EN":"Hi"},"body":{},%}""", true)]
    [InlineData("""{"title":"Hi","body":"there",%}""", true)]
    [InlineData("""{"title":{"EN":"Hi"},"body":"there",%}""", false)]
    [InlineData("""{"title":"Hi","body":"there"}""", false)]
    public void Reads_an_answer(string text, bool isOffer)
    {
        // Title and body must be of the same kind: a localised title with a plain body gives null.
        // So do bare texts without the other fields.
        var offer = OnlineOffer.FromJsonDictionary(JsonNode.Parse(text.Replace("%", Answer))!.AsObject());
        Assert.Equal(isOffer, offer != null);
        if (offer == null) return;
        // Here the colour loses its #, which the package keeps, and the 7 in place of a list reads
        // as an empty list.
        Assert.Equal(("Hi", "AB12CD", 3, 0), (offer.title.GetLocalized(), offer.text_color_title, offer.priority, offer.first_time_triggers.Count));
        // An amount that isn't given counts as 1 here but as 0 in the package; the numeric id is
        // dropped.
        Assert.Equal("1: coins:1", offer.PrintContent(analyticsTrack: false));
        Assert.Equal("1: Type: own_GLUB_glub, Glub: Turtle, Num: 1 2: Type: not_own_GLUB_glub, Glub: Origin, Num: 1", offer.PrintConditions());
    }
}
