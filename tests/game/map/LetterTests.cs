/*
 * Plays the last letter in three languages and checks that its signature is the last line shown
 * and that it closes soon after.
 */
using Velvet.HomeMap;

namespace Velvet.Tests.Map;

public sealed class LetterTests : MapTest
{
    /// <summary>The signature stays whole, and the paper folds once it has been read.</summary>
    [Theory]
    [InlineData("en", "E. Twill, at the lighthouse")]
    [InlineData("ru", "Э. Твилл, у маяка")]
    [InlineData("ja", "灯台にて、E・ツイル")]
    public void TheLastLetterLastsAsLongAsItsLines(string language, string signature)
    {
        Enter(5);
        Texts.Choose(GameLanguage.OfHome(language));
        var letter = Letter.Current!;
        letter.Show();
        var (shown, sinceLast) = ("", 0);
        // Ends after 3600 steps at the latest, so a letter that stays open fails below instead of
        // hanging.
        for (var i = 0; i < 60 * 60 && letter.IsShow; i++)
        {
            Steps(1);
            sinceLast++;
            // The count starts anew with each step that shows text.
            if (letter._subtitlePlayer.Text.Text is { Length: > 0 } line) (shown, sinceLast) = (line, 0);
        }
        Assert.False(letter.IsShow);
        Assert.Equal(signature, shown);
        Assert.InRange(sinceLast, 0, 180);
    }
}
