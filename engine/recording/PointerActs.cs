namespace VelvetEngine;

/// <summary>Does something with the pointer at a place.</summary>
internal abstract class PlacedAct(RecordedPlace place) : RecordedAct
{
    public override void Watch() => place.Watch();

    public sealed override string? Begin(Hand hand)
    {
        if (place.Find(out var obstacle) is not { } point) return obstacle;
        Begin(hand, point);
        return null;
    }

    protected abstract void Begin(Hand hand, Vector2 point);
}

/// <summary>A single event of a finger or the mouse.</summary>
internal sealed class PointAct(InputKind kind, RecordedPlace place) : PlacedAct(place)
{
    private readonly int finger = place.Finger;

    protected override void Begin(Hand hand, Vector2 point) => hand.Push(new(kind, point, finger));
}

/// <summary>A press of a few steps.</summary>
internal sealed class ClickAct(RecordedPlace place) : PlacedAct(place)
{
    private const int Length = 4;

    protected override void Begin(Hand hand, Vector2 point) => Push(hand, point, 1);

    internal static void Push(Hand hand, Vector2 point, int times)
    {
        hand.Push(new(InputKind.Move, point));
        for (var press = 0; press < times; press++)
        {
            hand.Push(new(InputKind.Down, point), after: 2 * press * Length);
            hand.Push(new(InputKind.Up, point), after: (2 * press + 1) * Length);
        }
    }
}

/// <summary>A press of a second.</summary>
internal sealed class HoldAct(RecordedPlace place) : PlacedAct(place)
{
    private const int Length = 60;

    protected override void Begin(Hand hand, Vector2 point)
    {
        hand.Push(new(InputKind.Move, point));
        hand.Push(new(InputKind.Down, point));
        hand.Push(new(InputKind.Up, point), after: Length);
    }
}

/// <summary>A press that moves evenly to another place, or by a way, before it ends.</summary>
internal sealed class DragAct(RecordedPlace from, RecordedPlace? to, Vector2 way) : PlacedAct(from)
{
    private const int Length = 24;

    public static DragAct Read(string text)
    {
        if (text.Split(" to ") is [var from, var to]) return new(RecordedPlace.Read(from), RecordedPlace.Read(to), default);
        if (text.Split(" by ") is [var start, var way]) return new(RecordedPlace.Read(start), null, RecordedPlace.Read(way).Point);
        throw new FormatException();
    }

    protected override void Begin(Hand hand, Vector2 point) => Push(hand, point, to?.Middle ?? point + way);

    internal static void Push(Hand hand, Vector2 point, Vector2 goal)
    {
        hand.Push(new(InputKind.Move, point));
        hand.Push(new(InputKind.Down, point));
        for (var step = 1; step <= Length; step++) hand.Push(new(InputKind.Move, Vector2.Lerp(point, goal, (float)step / Length)), after: step);
        hand.Push(new(InputKind.Up, goal), after: Length + 1);
    }
}

/// <summary>A drag or some touches that are found when its time has come.</summary>
internal sealed class MoveAct(Func<FoundMove> find) : RecordedAct
{
    /// <summary>A single move can keep a board busy for a long time. One that has not come to rest after five minutes never will.</summary>
    public override int Patience => 5 * 60 * 60;

    public override string? Begin(Hand hand)
    {
        var move = find();
        if (move.Obstacle is not null) return move.Obstacle;
        if (HastyTouches.Includes(move.From)) return "a touch would come too soon";
        if (move.Taps > 0) ClickAct.Push(hand, move.From, move.Taps);
        else if (move.From != move.To) DragAct.Push(hand, move.From, move.To);
        return null;
    }
}
