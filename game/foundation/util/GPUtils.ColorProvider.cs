namespace Velvet.Foundation;

public static partial class GPUtils
{
    /// <summary>Eight colours that are easy to tell apart.</summary>
    public sealed class ColorProvider
    {
        public Color[] colors =
        [
            new(1, 0, 0), new(0, 1, 0), new(0, 0, 1), new(0, 1, 1),
            new(0.5f, 0.5f, 0.5f), new(1, 0, 1), new(1, 1, 1), new(1, 0.92156863f, 0.015686275f),
        ];

        /// <summary>The colours come again and again; below 0 the first.</summary>
        public Color GetColor(int index) => index < 0 ? colors[0] : colors[index % colors.Length];
    }
}
