namespace VelvetEngine;

/// <summary>Characters that are written again and again into the same memory.</summary>
internal sealed class TextBuffer
{
    private char[] letters = new char[32];

    public int Length { get; private set; }
    public ReadOnlySpan<char> Span => letters.AsSpan(0, Length);

    public void Clear() => Length = 0;

    public void Append(ReadOnlySpan<char> text)
    {
        if (Length + text.Length > letters.Length) Array.Resize(ref letters, Math.Max(Length + text.Length, letters.Length * 2));
        text.CopyTo(letters.AsSpan(Length));
        Length += text.Length;
    }
}
