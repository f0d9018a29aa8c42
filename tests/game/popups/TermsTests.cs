/*
 * Cuts the terms page once for each language and expects five lines every time, with last lines
 * that all differ, so a language given another's text fails.
 */
using Velvet.Popups;

namespace Velvet.Tests;

public sealed class TermsTests : GameTest
{
    [Fact]
    public void EveryLanguageReadsThePageInItsOwnWords()
    {
        var page = Files.ReadText(PopupTerms.PagePath)!;
        var terms = GameLanguage.All.Select(language => PopupTerms.Lines(page, language.Name)).ToList();
        Assert.All(terms, static lines => Assert.Equal(5, lines.Length));
        Assert.Equal(GameLanguage.All.Length, terms.Select(static lines => lines[^1]).Distinct().Count());
    }
}
