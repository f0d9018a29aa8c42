namespace Dressup;

/// <summary>
/// What is seen of a story's pictures: they move and grow as they would before a camera. Its places are told in units,
/// and it never looks beyond the edge of a picture.
/// </summary>
[Copied]
public sealed class StoryCamera(RectTransform pictures)
{
    /// <summary>The units that it sees above and below its middle when a picture just fills the screen.</summary>
    public const float WholeSize = 35;

    /// <summary>So near that no edge is seen when it shakes.</summary>
    public const float ShakenSize = WholeSize / 1.04f;

    private const float ShakeTime = 0.6f, ShakeWay = 16;

    private Vector2 position;
    private float size = WholeSize;

    /// <summary>Points of the screen in a unit.</summary>
    public static float Unit => Screen.Height / 2f / WholeSize;

    /// <summary>What stands in front of the picture and is seen with it.</summary>
    public RectTransform? Thing { get; set; }

    public Vector2 LocalPosition
    {
        get => position;
        set
        {
            position = value;
            Show();
        }
    }

    public float OrthographicSize
    {
        get => size;
        set
        {
            size = value;
            Show();
        }
    }

    /// <summary>Sees a new picture whole.</summary>
    public void Reset()
    {
        Tween.KillOf(pictures);
        Thing = null;
        (position, size) = (Vector2.Zero, WholeSize);
        Show();
    }

    public Tween Move(Vector2 to, float seconds) =>
        Tween.To(() => new Vector3(position.X, position.Y), place => LocalPosition = place.XY, new(Within(to).X, Within(to).Y), seconds).On(pictures);

    public Tween Zoom(float to, float seconds) => Tween.To(() => size, near => OrthographicSize = near, to, seconds).On(pictures);

    public void Shake() => Tween.Shake(pictures, ShakeTime, ShakeWay);

    /// <summary>The nearest place from which no edge is seen.</summary>
    private Vector2 Within(Vector2 place)
    {
        var room = new Vector2(Screen.Aspect, 1) * MathF.Max(0, WholeSize - size);
        return new(Math.Clamp(place.X, -room.X, room.X), Math.Clamp(place.Y, -room.Y, room.Y));
    }

    private void Show()
    {
        var near = WholeSize / size;
        Place(pictures, near);
        if (Thing is not null) Place(Thing, near);
    }

    private void Place(RectTransform seen, float near) =>
        (seen.LocalScale, seen.AnchoredPosition) = (new(near, near, 1), Within(position) * (-near * Unit));
}
