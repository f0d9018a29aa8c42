using System.Collections.Generic;
using System.Text;
using Dressup;
using Velvet.Ui;
using VelvetEngine;
using Xunit;

namespace Velvet.Tests.Dressing;

public sealed class StoryTextTests : GameTest
{
    private const string Pink = "<color=#e2417f>";
    private const string End = "</color>";

    private readonly LanguageStoryDataTable table;
    private readonly LanguageStoryItem[] packaged;

    public StoryTextTests() => packaged = (table = LanguageStoryDataTable.Instance!).languageStoryItems;

    public override void Dispose()
    {
        table.languageStoryItems = packaged;
        base.Dispose();
    }

    [Fact]
    public void AFaultyLineCostsOnlyItself()
    {
        Resources.Add("test/story", static () => new TextAsset("story", Encoding.UTF8.GetBytes("a | One\\nTwo \r\n\r\nno bar\r\na|Again\r\n|nothing\rb|Last|note")));
        table.languageStoryItems = [packaged[0], new() { language = "de", data = "test/story" }];
        CustomStoryLocalization.LoadDataCurrentStoryLanguage(GameLanguage.OfHome("en"));
        CustomStoryLocalization.LoadDataCurrentStoryLanguage(GameLanguage.OfHome("de"));
        Assert.Equal(("One\nTwo", "Last", ""), (CustomStoryLocalization.GetLocalization("a"), CustomStoryLocalization.GetLocalization("b"), CustomStoryLocalization.GetLocalization("40028")));
        Assert.Equal(2, Errors.Count);
    }

    [Fact]
    public void ALanguageWithoutAStoryReadsEnglish()
    {
        table.languageStoryItems = [packaged[0]];
        CustomStoryLocalization.LoadDataCurrentStoryLanguage(GameLanguage.OfHome("fr"));
        Assert.NotEmpty(CustomStoryLocalization.GetLocalization("40028"));
    }

    [Theory]
    [InlineData($"{Pink}A{End}BC", new[] { $"{Pink}A{End}", $"{Pink}A{End}B", $"{Pink}A{End}BC" })]
    [InlineData($"A{Pink}BC{End}", new[] { "A", $"A{Pink}B{End}", $"A{Pink}BC{End}", $"A{Pink}BC{End}" })]
    [InlineData("1<2", new[] { "1", "1<", "1<2" })]
    [InlineData("a👗", new[] { "a", "a👗" })]
    public void LettersComeOneByOneAndTagsWhole(string text, string[] steps)
    {
        var shown = new List<string>();
        for (var writing = TypedText.Append(text, 0, static () => true, shown.Add); writing.MoveNext();) { }
        Assert.Equal(steps, shown);
    }
}
