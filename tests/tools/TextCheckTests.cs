/*
 * Checks the rules for texts: translations must be complete and keep their places and colour tags,
 * and labels in code and templates must take their words from a key. The first tests hand single
 * entries or lines of source to TextCheck and StoryCheck. The last one registers templates and
 * runs the whole TemplateCheck, because those labels are only known once they are built.
 */
using Velvet.Tools.Checks;
using Velvet.Tools.Texts;

namespace Velvet.Tests;

public sealed class TextCheckTests
{
    [Theory]
    [InlineData("fr", "{0} vies", "")]
    [InlineData("fr", "", "is missing in fr")]
    [InlineData("fr", "des vies", "has other places to fill than in English in fr")]
    [InlineData("fr", "{0} 𒀀", "has the letter 𒀀, which no font knows, in fr")]
    [InlineData("xx", "{0} x", "has a line in an unknown language: xx")]
    public void ATextIsWholeInEveryLanguage(string language, string text, string fault)
    {
        // Begins with the same sound line in all known languages and then spoils one, so a fault
        // can only come from that. The code xx is not known, so setting it adds an entry instead
        // of replacing one.
        var words = GameLanguage.All.ToDictionary(known => known.Code, _ => "{0} lives");
        words[language] = text;
        Assert.Equal(fault.Length == 0 ? [] : [$"'lives' {fault}"], TextCheck.FaultsOf(new TextEntry("lives", "", words)).Select(found => found.Message));
    }

    /// <summary>
    /// The tags must match the English ones in number and in colour: the third case lacks a digit,
    /// and the fourth has two pairs where English has one.
    /// </summary>
    [Theory]
    [InlineData("<color=#e2417f>Un bain</color> !", false)]
    [InlineData("Un bain !", true)]
    [InlineData("<color=#e2417>Un bain</color> !", true)]
    [InlineData("<color=#e2417f>Un</color> <color=#e2417f>bain</color> !", true)]
    public void TheStoryGlowsInEveryLanguage(string french, bool isFault)
    {
        var words = GameLanguage.All.ToDictionary(known => known.Code, _ => "<color=#e2417f>A bath</color>!");
        words["fr"] = french;
        Assert.Equal(
            isFault ? ["'bath' has other colour tags than in English in fr"] : [],
            StoryCheck.FaultsOf(new TextEntry("bath", "", words)).Select(found => found.Message));
    }

    /// <summary>
    /// Only shown words need a key. Names of objects, such as "Buy" in the third case, and paths
    /// pass, and so does text made of nothing but a value, such as the count.
    /// </summary>
    [Theory]
    [InlineData("""new Caption("Name", TextLook.Words, At(0, 0, 9, 9)) { Key = "lives" },""", "")]
    [InlineData("""LangConfig.Current.GetLangByKey("lives." + type)""", "")]
    [InlineData("""new PushButton("Buy", ButtonLook.Small(Tint.Red), place) { Text = "Buy now" },""", "\"Buy now\" has no key")]
    [InlineData("""new Caption("Name", TextLook.Words, At(0, 0, 9, 9), "Lives"),""", "\"Lives\" has no key")]
    [InlineData("""new Caption("Name", TextLook.Words, At(0, 0, 9, 9), $"{count}"), new Icon("Coin", "icons/coin", place)""", "")]
    public void CodeShowsNoWordsOfItsOwn(string line, string fault) =>
        Assert.Equal(fault.Length == 0 ? [] : [fault], TextCheck.FaultsOf(line));

    [Fact]
    public void LabelsOfTemplatesHaveKeys()
    {
        Templates.Register("labels/keyed", () => new Caption("Keyed", TextLook.Words, new()) { Key = "button.close" });
        // Passes without a key, as a number with an x is the same in all languages.
        Templates.Register("labels/number", () => new Caption("Number", TextLook.Words, new(), "x12"));
        Templates.Register("labels/bare", () => new Caption("Bare", TextLook.Words, new(), "Close"));
        Templates.Register("labels/misspelt", () => new Caption("Misspelt", TextLook.Words, new()) { Key = "button.clos" });
        // Has the same valid key as the first label, but a place of only 80 by 40, which is
        // reported.
        Templates.Register("labels/narrow", () => new Caption("Narrow", TextLook.Words, RectTransform.At(0, 0, 80, 40)) { Key = "button.close" });

        // Other tests register templates too, so only those made here are looked at.
        var faults = new TemplateCheck().Run().Select(static fault => fault.File).Where(static place => place.Contains("labels/")).Distinct();

        Assert.Equal(["template labels/bare", "template labels/misspelt", "template labels/narrow"], faults);
    }
}
