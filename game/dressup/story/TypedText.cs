using System.Collections;

namespace Dressup;

/// <summary>Writes a text letter by letter.</summary>
public static class TypedText
{
    /// <summary>A body for a routine: it writes as long as its owner wants it to.</summary>
    public static IEnumerator Write(Label label, string text, float interval, Func<bool> goesOn)
    {
        label.Text = text;
        var count = label.LetterCount;
        for (var shown = 1; shown <= count && goesOn(); shown++)
        {
            label.LettersShown = shown;
            yield return Wait.Seconds(interval);
        }
    }
}
