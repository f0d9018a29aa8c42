using System.Collections;

namespace Velvet.Shop;

/// <summary>A heap in its box, bag or jar. When it is bought, it leaps out and the lid claps; then there is more of it.</summary>
internal sealed class Wares : Component
{
    public const float LeapTime = 0.5f;
    private const float Interval = 0.025f, ClapTime = 0.1f, RefillTime = 0.3f;

    /// <summary>How far a piece swings aside, as a share of its way.</summary>
    private const float Arc = 0.15f;

    private Vector2[] places = [];
    private Vector2 lidPlace;
    private Routine? leap;

    public required RectTransform Lid { get; init; }
    public required List<RectTransform> Heap { get; init; }

    /// <summary>The height of the lid when it is shut, as a share of that of the open one.</summary>
    public float Closed { get; init; } = 1;

    /// <summary>How far the lid jumps up to let the heap out.</summary>
    public float Lift { get; init; }

    /// <summary>Sends the heap to a place in the world.</summary>
    public void LeapTo(Vector3 goal, Action? arrived = null)
    {
        // Whoever buys the same again does not wait for the end of the first leap.
        if (leap is not null) StopRoutine(leap);
        Settle();
        // Over all other shelves.
        Transform.MoveLast();
        leap = StartRoutine(Leap(goal, arrived));
    }

    protected override void OnCreate()
    {
        places = [.. Heap.Select(static piece => piece.AnchoredPosition)];
        lidPlace = Lid.AnchoredPosition;
    }

    protected override void OnDisabled() => Settle();

    private IEnumerator Leap(Vector3 goal, Action? arrived)
    {
        Tween.MoveAnchoredY(Lid, lidPlace.Y + Lift, ClapTime).Ease(Ease.OutQuad);
        foreach (var (i, piece) in Heap.Index())
        {
            Fly(piece, goal, i * Interval);
            Sounds.Play("gem", volume: 0.4f, pitch: 1 + i * 0.05f, delay: i * Interval + LeapTime);
        }
        var leaving = Heap.Count * Interval + ClapTime;
        yield return Wait.Seconds(leaving);
        Tween.MoveAnchoredY(Lid, lidPlace.Y, ClapTime).Ease(Ease.InQuad);
        Tween.ScaleY(Lid, Closed, ClapTime).Ease(Ease.InQuad);
        yield return Wait.Seconds(ClapTime);
        Sounds.Play("door_close", volume: 0.5f, pitch: 1.5f);
        yield return Wait.Seconds(LeapTime - ClapTime);
        Settle();
        Lid.LocalScale = new(1, Closed, 1);
        Tween.ScaleY(Lid, 1, RefillTime).Ease(Ease.OutBack);
        foreach (var piece in Heap)
        {
            piece.LocalScale = Vector3.Zero;
            Tween.Scale(piece, 1, RefillTime).Ease(Ease.OutBack);
        }
        arrived?.Invoke();
    }

    private static void Fly(RectTransform piece, Vector3 goal, float delay)
    {
        var start = piece.Position;
        var aside = new Vector3(start.Y - goal.Y, goal.X - start.X) * Arc;
        Tween.Run(LeapTime, way => piece.Position = Vector3.Lerp(start, goal, way) + aside * (4 * way * (1 - way))).Ease(Ease.InOutSine).Delay(delay).On(piece);
        Tween.Scale(piece, 0, ClapTime).Delay(delay + LeapTime);
    }

    /// <summary>Everything lies in its place again.</summary>
    private void Settle()
    {
        foreach (var (i, piece) in Heap.Index())
        {
            Tween.KillOf(piece);
            (piece.AnchoredPosition, piece.LocalScale) = (places[i], Vector3.One);
        }
        Tween.KillOf(Lid);
        (Lid.AnchoredPosition, Lid.LocalScale) = (lidPlace, Vector3.One);
    }
}
