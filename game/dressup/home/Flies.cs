/*
 * Sways two fly icons about a point in the room each frame, until Leave sends them off to opposite
 * upper sides and switches their shared object off. AddTo makes the component and its object
 * together, with the icons as children.
 */
using static VelvetEngine.RectTransform;

namespace Dressup;

/// <summary>Two flies that are good company as long as nobody washes.</summary>
public sealed class Flies : Component
{
    private const float Width = 190, Height = 80, Speed = 1.7f, LeaveTime = 1.2f;

    private static readonly Vector2 Away = new(700, 900);

    private readonly Icon[] flies = [NewFly("Fly", 0.9f), NewFly("Other fly", 0.7f)];
    private bool isLeaving;

    /// <summary>Puts them around a place.</summary>
    public static Flies AddTo(SceneObject room, float x, float y)
    {
        var flies = new Flies();
        room.Add(new SceneObject("Flies", At(x, y, 0, 0)) { flies, flies.flies[0], flies.flies[1] });
        return flies;
    }

    public void Leave()
    {
        if (isLeaving || !Owner.Active) return;
        // This also halts OnFrame, which would otherwise overwrite the position the tweens are
        // moving.
        isLeaving = true;
        foreach (var (index, fly) in flies.Index()) Tween.MoveAnchored(fly.Rect, index == 0 ? Away : new(-Away.X, Away.Y), LeaveTime)
            .Ease(Ease.InSine).Then(() => Owner.Active = false);
    }

    protected override void OnFrame()
    {
        if (isLeaving) return;
        foreach (var (index, fly) in flies.Index())
        {
            var time = Clock.Now * Speed + index * 2.3f;
            var place = new Vector2(MathF.Sin(time) * Width, MathF.Sin(time * 2.6f + index) * Height);
            // Must come before the new position is stored: a fly heading left gets scale 1, any
            // other is mirrored.
            fly.Rect.LocalScale = new(place.X < fly.Rect.AnchoredPosition.X ? 1 : -1, 1, 1);
            fly.Rect.AnchoredPosition = place;
        }
    }

    private static Icon NewFly(string name, float size) => new(name, "story/fly", At(0, 0, 62 * size, 52 * size));
}
