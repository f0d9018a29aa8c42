using System;
using System.Collections;
using System.Text;
using VelvetEngine;

namespace Dressup;

/// <summary>Writes a text letter by letter. Tags of colours come whole: <c>&lt;color=#e2417f&gt;…&lt;/color&gt;</c>.</summary>
public static class TypedText
{
    private const string Closing = "</color>";

    /// <summary>The pen is heard with every sixth letter.</summary>
    private const int LettersForSound = 6;
    private const float PenVolume = 0.5f;

    /// <summary>A body for a routine: it writes as long as its owner wants it to.</summary>
    public static IEnumerator Append(string text, float interval, Func<bool> goesOn, Action<string> show)
    {
        var written = new StringBuilder();
        var (isColored, letters) = (false, 0);
        for (var i = 0; i < text.Length && goesOn();)
        {
            // A "<" that nothing closes is a letter like others.
            while (i < text.Length && text[i] == '<' && text.IndexOf('>', i) is var end and > 0)
            {
                isColored = text[i + 1] != '/';
                written.Append(text, i, end + 1 - i);
                i = end + 1;
            }
            if (i < text.Length)
            {
                var letter = char.IsHighSurrogate(text[i]) && i + 1 < text.Length ? 2 : 1;
                written.Append(text, i, letter);
                i += letter;
            }
            if (letters++ % LettersForSound == 0) Sounds.Play("letter", PenVolume);
            show(isColored ? written + Closing : written.ToString());
            yield return Wait.Seconds(interval);
        }
    }
}
