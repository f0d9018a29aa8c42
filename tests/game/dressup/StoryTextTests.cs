/*
 * Checks how story texts are read, chosen by language and written out letter by letter. The
 * language table is shared by the whole process, so the tests replace its items and Dispose puts
 * the packaged ones back.
 */
using System.Text;
using Dressup;

namespace Velvet.Tests.Dressing;

public sealed class StoryTextTests : GameTest
{
    private readonly LanguageStoryDataTable table;
    private readonly LanguageStoryItem[] packaged;

    public StoryTextTests() => packaged = (table = LanguageStoryDataTable.Instance!).languageStoryItems;

    public override void Dispose()
    {
        // Without this, later tests would find the replaced items.
        table.languageStoryItems = packaged;
        base.Dispose();
    }

    [Fact]
    public void AFaultyLineCostsOnlyItself()
    {
        // Line ends are mixed on purpose. The first "a" wins over the second, spaces around key
        // and text are cut, the written \n becomes a line break, and what follows a second bar is
        // dropped.
        Resources.Add("test/story", static () => new TextAsset("story", Encoding.UTF8.GetBytes("a | One\\nTwo \r\n\r\nno bar\r\na|Again\r\n|nothing\rb|Last|note")));
        table.languageStoryItems = [packaged[0], new() { language = "de", data = "test/story" }];
        CustomStoryLocalization.LoadDataCurrentStoryLanguage(GameLanguage.OfHome("en"));
        // English is loaded first, so the empty answer for "40028" shows that a new language
        // replaces the old lines instead of adding to them.
        CustomStoryLocalization.LoadDataCurrentStoryLanguage(GameLanguage.OfHome("de"));
        Assert.Equal(
            ("One\nTwo", "Last", ""),
            (
                CustomStoryLocalization.GetLocalization("a"),
                CustomStoryLocalization.GetLocalization("b"),
                CustomStoryLocalization.GetLocalization("40028")));
        Assert.Equal(2, Errors.Count);
    }

    [Fact]
    public void ALanguageWithoutAStoryReadsEnglish()
    {
        table.languageStoryItems = [packaged[0]];
        CustomStoryLocalization.LoadDataCurrentStoryLanguage(GameLanguage.OfHome("fr"));
        Assert.NotEmpty(CustomStoryLocalization.GetLocalization("40028"));
    }

    [Fact]
    public void LettersComeOneByOneAndTagsWhole()
    {
        var label = new Label { IsRich = true };
        _ = new SceneObject("Line", new RectTransform()) { label };
        var shown = new List<int>();
        // "A bath!" has seven characters, so seven moves show one more each; the tags add none.
        for (var writing = TypedText.Write(label, "A <color=#e2417f>bath</color>!", 0, static () => true); writing.MoveNext();) shown.Add(label.LettersShown);
        Assert.Equal([1, 2, 3, 4, 5, 6, 7], shown);
    }
}
