using System.Globalization;

namespace VelvetEngine;

/// <summary>Where a line of a recording points: at pixels of the virtual screen, or at the middle of an object.</summary>
internal sealed class RecordedPlace
{
    /// <summary>Pixels that an object can move in a step and still be hit by a click.</summary>
    private const float Still = 1;

    private readonly string path = "";
    private (long Step, Vector2 Point) seen = (-1, default);

    private RecordedPlace(string path) => this.path = path;

    private RecordedPlace(Vector2 point, int finger) => (Point, Finger) = (point, finger);

    public Vector2 Point { get; }
    public int Finger { get; }

    /// <summary>The middle of the first object of that path; the point itself where there is none.</summary>
    public Vector2 Middle => path.Length > 0 && Named.All(path) is [var item, ..] ? Named.MiddleOf(item) : Point;

    /// <summary>Reads "540 960", "540 960 1" with a finger, or a path.</summary>
    public static RecordedPlace Read(string text)
    {
        var words = text.Split(' ');
        if (words.Length is < 2 or > 3 || !TryRead(words[0], out var x) || !TryRead(words[1], out var y))
            return text.Length > 0 ? new(text) : throw new FormatException();
        return new(new Vector2(x, y), words.Length == 3 ? int.Parse(words[2], CultureInfo.InvariantCulture) : 0);
    }

    /// <summary>Remembers where the object stands, to know in the next step whether it moves.</summary>
    public void Watch()
    {
        if (path.Length > 0) Find(out _);
    }

    /// <summary>The place to touch, or none and what stands against it.</summary>
    public Vector2? Find(out string obstacle)
    {
        obstacle = "";
        if (path.Length == 0) return Point;
        obstacle = "it is not there";
        foreach (var item in Named.All(path))
        {
            var point = Named.MiddleOf(item);
            if (!Screen.Contains(point)) obstacle = "it lies beyond the screen";
            else if (FadeGroup.AlphaOf(item.Transform) == 0 || !FadeGroup.LetsTouch(item.Transform)) obstacle = "it has not come yet";
            else if (PointerTarget.At(point)?.Object is not { } hit) obstacle = "nothing there takes touches";
            else if (hit.Transform.IsWithin(item.Transform) || item.Transform.IsWithin(hit.Transform)) return IsReady(point, out obstacle) ? point : null;
            else obstacle = $"it lies below \"{hit.Name}\"";
        }
        return null;
    }

    private bool IsReady(Vector2 point, out string obstacle)
    {
        var before = seen;
        seen = (Clock.Step, point);
        var rests = before.Step >= Clock.Step - 1 && (before.Point - point).Length <= Still;
        obstacle = rests ? "a touch would come too soon" : "it moves";
        return rests && !HastyTouches.Includes(point);
    }

    private static bool TryRead(string word, out float number) => float.TryParse(word, CultureInfo.InvariantCulture, out number);
}
