/*
 * Lays out a text as separate parts on an arc, so that the effects can move them one by one. Write
 * clears the old row, splits and measures the text, and builds each part once per layer. It then
 * shrinks the layers if the word is too wide. Callers run Write first and then animate what
 * Letters holds, treating entries with the same Index alike so that the layers of a letter stay
 * together.
 */
using System.Globalization;

namespace Velvet.Levels;

/// <summary>A word on an arc whose letters move one by one. In Arabic, which joins its letters, whole words do.</summary>
public sealed class LetterRow : Part
{
    private readonly Color color;
    private readonly float size;
    private readonly List<Letter> letters = [];

    public LetterRow(string name, Color color, float size, RectTransform place) : base(name, place) => (this.color, this.size) = (color, size);

    /// <summary>How much lower the ends of the word lie than its middle.</summary>
    public float Sag { get; init; }

    /// <summary>All pictures of all letters, each with the number of its letter.</summary>
    public IReadOnlyList<Letter> Letters => letters;

    /// <summary>
    /// Counts the parts of the text, not the entries of Letters, which has one for each layer of a
    /// part.
    /// </summary>
    public int Count { get; private set; }

    public void Write(string text)
    {
        // The children are copied to a list first, so that destroying them cannot disturb the
        // walk.
        foreach (var layer in Rect.Children.ToList()) World.Destroy(layer.Owner);
        letters.Clear();
        var parts = Split(text);
        Count = parts.Count;
        var measure = new TextLook(true, size, color).NewLabel();
        var widths = parts.Select(part => measure.WidthOf(part)).ToList();
        var width = widths.Sum();
        var layers = new[] { "Edges", "Rims", "Faces" }.Select(static name => new SceneObject(name, new RectTransform())).ToList();
        var x = -width / 2;
        for (var i = 0; i < parts.Count; i++)
        {
            var middle = x + widths[i] / 2;
            x += widths[i];
            // Runs from -1 at the left end to 1 at the right. Widths of 60, 100 and 40 put the
            // middles at -70, 10 and 80, so bend is -0.7, 0.1 and 0.8; with a Sag of 46 the parts
            // lie about 22.5, 0.5 and 29.4 lower than the top of the arc.
            var bend = middle / (width / 2);
            var rest = new Vector2(middle, -Sag * bend * bend);
            // The slope of that arc at the letter, as an angle: letters on the left turn one way,
            // those on the right the other.
            var tilt = -float.RadiansToDegrees(MathF.Atan(4 * Sag * bend / width));
            foreach (var (layer, label) in layers.Zip(Sticker.NewLayers(color, size, parts[i])))
            {
                var place = new RectTransform { AnchoredPosition = rest, Size = new(widths[i] + size, size * 1.2f), LocalAngles = new(0, 0, tilt) };
                var group = new FadeGroup();
                var letter = new SceneObject("Letter", place) { group, label };
                if (layer == layers[^1]) letter.Add(Sticker.NewShade(color));
                layer.Add(letter);
                letters.Add(new(i, place, group, rest));
            }
        }
        // Shrinks but never enlarges: at size 190, a measured width of 1143 counts as 1200, so a
        // place 1000 wide gives 0.83. The layers are scaled, not the letters, so Rest and the
        // tweens stay in unscaled units.
        var scale = float.Min(1, Rect.Width / (width + size * 0.3f));
        foreach (var layer in layers)
        {
            layer.Transform.LocalScale = new(scale, scale, 1);
            Add(layer);
        }
    }

    private static List<string> Split(string text)
    {
        // One Arabic character is enough to take the whole text by words. They are reversed
        // because Write places parts from left to right, so the last word comes first and gets
        // index 0.
        if (!text.Any(static letter => letter is >= '\u0600' and <= '\u06ff')) return [.. Elements(text)];
        var words = text.Split(' ').Select(static word => word + ' ').ToList();
        words.Reverse();
        return words;
    }

    private static IEnumerable<string> Elements(string text)
    {
        // Goes by text elements, not by char, so an accent or a surrogate pair stays with its
        // letter.
        for (var letters = StringInfo.GetTextElementEnumerator(text); letters.MoveNext();) yield return letters.GetTextElement();
    }

    public readonly record struct Letter(int Index, RectTransform Place, FadeGroup Group, Vector2 Rest);
}
