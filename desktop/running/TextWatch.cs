/*
 * Every fourth step Look compares the visible texts with those of the look before; a text whose
 * area is unchanged counts as resting. When a resting text with a new pair of path and key turns
 * up, TryLanguages lays the screen out in each language and Check tests the resting labels. Faults
 * gather in memory until the window closes.
 */
namespace Velvet.Desktop.Running;

/// <summary>Tries every text that comes to rest on the screen in all languages, and at the end names those that nobody could read.</summary>
internal sealed class TextWatch
{
    private const int StepsBetween = 4;

    /// <summary>Eight pixels in the smallest window.</summary>
    private const float LeastSize = 24;

    /// <summary>Tools with a mouse have a large window.</summary>
    private const float LeastSizeOfTools = 14;

    private const float Tolerance = 4;

    private readonly HashSet<(string Path, string Key)> known = [];
    private readonly SortedDictionary<string, HashSet<string>> faults = new(StringComparer.Ordinal);
    private Dictionary<Label, Rect> before = [];

    public void Watch(Window window)
    {
        window.Stepping += () =>
        {
            if (Clock.Step % StepsBetween == 0) Look();
        };
        window.Closing += () =>
        {
            foreach (var (fault, texts) in faults) Console.Error.WriteLine($"{fault}: {string.Join(", ", texts)}");
        };
    }

    private void Look()
    {
        var shown = ShownText.FindAll();
        var resting = shown.Where(text => before.TryGetValue(text.Label, out var area) && area == text.Area).ToArray();
        before = shown.ToDictionary(static text => text.Label, static text => text.Area);
        // Count visits every resting text, so all new pairs enter the set at once; Any would stop
        // at the first and leave the others to set off further rounds.
        if (resting.Count(text => text.Label.Get<KeyedText>() is { } keyed && known.Add((text.Path, keyed.Key))) > 0)
            TryLanguages([.. resting.Select(static text => text.Label)]);
    }

    private void TryLanguages(HashSet<Label> labels)
    {
        var chosen = Texts.Language;
        // The chosen language comes last, so the loop ends with it set and laid out again. Its
        // second check adds nothing, since the notes are sets.
        foreach (var language in GameLanguage.All.Append(chosen))
        {
            Texts.Choose(language);
            Layouts.Update();
            Check([.. ShownText.FindAll().Where(text => labels.Contains(text.Label))], language);
        }
    }

    /// <summary>Notes what is wrong in a language. Only texts with a key have followed it.</summary>
    private void Check(ShownText[] texts, GameLanguage language)
    {
        foreach (var text in texts.Where(static text => text.Label.Get<KeyedText>() != null))
        {
            if (text.Size < (Screen.LiesDown ? LeastSizeOfTools : LeastSize)) Note("is too small", text, language);
            if (text.Label.HasSplitWords) Note("breaks a word", text, language);
            var screen = ((RectTransform)text.Canvas.Transform).Rect;
            // A text wholly off the screen is not cut, only one that crosses its edge.
            if (screen.Overlaps(text.Area) && !Holds(screen, text.Area)) Note("is cut", text, language);
            if (!text.Places.Any(place => Holds(place, text.Area))) Note("leaves its place", text, language);
            // Comparing the words also keeps a text from meeting itself.
            foreach (var other in texts)
                if (other.Canvas == text.Canvas && other.Label.Text != text.Label.Text && Cross(other.Area, text.Area))
                    Note($"meets {other.Path}", text, language);
        }
    }

    private void Note(string fault, ShownText text, GameLanguage language)
    {
        var line = $"{text.Path} {fault}";
        if (!faults.TryGetValue(line, out var texts)) faults.Add(line, texts = []);
        texts.Add($"{language.Code} \"{text.Label.Text.ReplaceLineEndings(" ")}\"");
    }

    private static bool Holds(Rect place, Rect area) =>
        area.X > place.X - Tolerance && area.Right < place.Right + Tolerance && area.Y > place.Y - Tolerance && area.Top < place.Top + Tolerance;

    /// <summary>
    /// Overlaps of up to 4 units pass: spans 0 to 100 and 97 to 200 do not cross, as 97 + 4 exceeds
    /// 100, but a start at 95 does.
    /// </summary>
    private static bool Cross(Rect one, Rect other) =>
        one.X + Tolerance < other.Right && other.X + Tolerance < one.Right && one.Y + Tolerance < other.Top && other.Y + Tolerance < one.Top;
}
