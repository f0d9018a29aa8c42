namespace VelvetEngine;

/// <summary>Finds where readers of Japanese expect a line to end: behind a phrase, which gaps do not show.</summary>
internal static class JapanesePhrases
{
    private const string Pauses = "、。！？…";

    /// <summary>Polite beginnings of a word, which no line may part from it.</summary>
    private const string Honorifics = "おご";

    private const string Particles = "はをにのへがともで";

    /// <summary>Behind a Chinese sign these can also be a part of its word, as in 下がる.</summary>
    private const string EndsOfVerbs = "がともで";

    /// <summary>Between two Chinese signs they join them to one word, as in 引き出し.</summary>
    private const string Joints = "きぎしじちりみびけせげねべめれえん";

    /// <summary>A phrase ends in hiragana, and the next one mostly begins in another script. Among hiragana it ends with the particle of a noun.</summary>
    public static bool EndBefore(ReadOnlySpan<char> text, int at)
    {
        var (before, after) = (text[at - 1], text[at]);
        if (Pauses.Contains(before)) return true;
        if (!IsHiragana(before)) return false;
        if (!IsHiragana(after)) return before != 'っ' && !Honorifics.Contains(before) && !IsJoint(text, at - 1);
        if (before == 'を' || Honorifics.Contains(after) && at + 1 < text.Length && !IsHiragana(text[at + 1])) return true;
        if (!Particles.Contains(before) || Particles.Contains(after) || at < 2 || IsHiragana(text[at - 2])) return false;
        return IsKatakana(text[at - 2]) || !EndsOfVerbs.Contains(before);
    }

    private static bool IsJoint(ReadOnlySpan<char> text, int at) =>
        at > 0 && Joints.Contains(text[at]) && IsChinese(text[at - 1]) && IsChinese(text[at + 1]);

    private static bool IsChinese(char letter) => letter is >= '\u4E00' and <= '\u9FFF';
    private static bool IsHiragana(char letter) => letter is >= '\u3041' and <= '\u309F';
    private static bool IsKatakana(char letter) => letter is >= '\u30A1' and <= '\u30FF';
}
