namespace VelvetEngine;

/// <summary>What fingers, mouse and keys do in this step.</summary>
public static class Pointer
{
    private static readonly Queue<InputEvent> Waiting = new();
    private static readonly List<Touch> Fingers = [];
    private static readonly List<InputEvent> Written = [];
    private static readonly HashSet<Key> HeldKeys = [];

    static Pointer()
    {
        World.OnReset(Reset);
        World.OnStep(Phase.Pointer, Step);
    }

    /// <summary>Comes with each event that reaches the world, before it takes effect.</summary>
    public static event Action<InputEvent>? Heard;

    /// <summary>The mouse button or the first finger was let go, wherever it was and whatever has become of what it pressed.</summary>
    public static event Action? Released;

    /// <summary>When false, only the first finger down is served until it lifts.</summary>
    public static bool MultiTouch { get; set; } = true;

    /// <summary>The touches of this step.</summary>
    public static IReadOnlyList<Touch> Touches => Fingers;

    /// <summary>The mouse on the virtual screen.</summary>
    public static Vector2 Position { get; private set; }

    public static bool WentDown => First is { Phase: TouchPhase.Began };
    public static bool IsDown => First is { IsOver: false };
    public static bool WentUp => First is { IsOver: true };

    /// <summary>The secondary mouse button went down in this step.</summary>
    public static bool SecondaryWentDown { get; private set; }

    /// <summary>The secondary mouse button is held.</summary>
    public static bool SecondaryIsDown { get; private set; }

    /// <summary>How far the wheel turned in this step, up and to the right positive.</summary>
    public static Vector2 Wheel { get; private set; }

    /// <summary>The keys that went down in this step, and the texts that were typed, in their order.</summary>
    public static IReadOnlyList<InputEvent> Strokes => Written;

    /// <summary>The key went down in this step.</summary>
    public static bool Pressed(Key key)
    {
        foreach (var stroke in Written) if (stroke.Kind == InputKind.Key && stroke.Key == key) return true;
        return false;
    }

    /// <summary>The key is held down.</summary>
    public static bool IsHeld(Key key) => HeldKeys.Contains(key);

    /// <summary>Hands an event to the world; it is seen in the next step, or later when the same finger has already changed in that one.</summary>
    public static void Push(InputEvent happened)
    {
        Guarded.Call(Heard, happened);
        Waiting.Enqueue(happened);
    }

    /// <summary>Ends all presses that go on.</summary>
    public static void CancelTouches()
    {
        foreach (var touch in Fingers)
            if (!touch.IsOver) Push(new(InputKind.Cancel, touch.Position, touch.Finger));
        if (SecondaryIsDown) Push(new(InputKind.SecondaryUp, Position));
        foreach (var key in HeldKeys) Push(new(InputKind.KeyUp, Key: key));
    }

    private static void Step()
    {
        Fingers.RemoveAll(static t => t.IsOver);
        for (var i = 0; i < Fingers.Count; i++)
            Fingers[i] = Fingers[i] with { Phase = TouchPhase.Stationary, SinceChange = Fingers[i].SinceChange + Clock.StepLength };
        Written.Clear();
        Wheel = Vector2.Zero;
        SecondaryWentDown = false;
        while (Waiting.TryPeek(out var next) && Take(next)) Waiting.Dequeue();
        if (WentUp) Guarded.Call(Released);
    }

    /// <summary>Lets an event take effect; false when it has to wait for the next step.</summary>
    private static bool Take(in InputEvent next)
    {
        switch (next.Kind)
        {
            case InputKind.Down: return TakeDown(next);
            case InputKind.Move: return TakeMove(next);
            case InputKind.Up: return TakeChange(next, TouchPhase.Ended);
            case InputKind.Cancel: return TakeChange(next, TouchPhase.Canceled);
            case InputKind.Secondary: SecondaryWentDown = SecondaryIsDown = true; break;
            case InputKind.SecondaryUp: SecondaryIsDown = false; break;
            case InputKind.Wheel: Wheel += next.Position; break;
            case InputKind.Key:
                HeldKeys.Add(next.Key);
                HastyTouches.PressOn();
                if (HastyTouches.Includes(next.Key)) break;
                HastyTouches.Note(next.Key);
                Written.Add(next);
                break;
            case InputKind.KeyUp: HeldKeys.Remove(next.Key); break;
            case InputKind.Text: Written.Add(next); break;
        }
        return true;
    }

    private static bool TakeDown(in InputEvent next)
    {
        if (Find(next.Finger) >= 0)
        {
            // A press without a release before it: the release went missing outside the window.
            TakeChange(next with { Kind = InputKind.Cancel }, TouchPhase.Canceled);
            return false;
        }
        if (next.Finger == 0) Position = next.Position;
        if (!Screen.Contains(next.Position) || !MultiTouch && !Fingers.TrueForAll(static t => t.IsOver)) return true;
        HastyTouches.PlayOn();
        if (HastyTouches.Includes(next.Position)) return true;
        Fingers.Add(new(next.Finger, next.Position, TouchPhase.Began, 0));
        HastyTouches.Note(next.Position);
        return true;
    }

    private static bool TakeMove(in InputEvent next)
    {
        var at = Find(next.Finger);
        if (at >= 0 && Fingers[at].Phase == TouchPhase.Moved) Fingers[at] = Fingers[at] with { Position = next.Position };
        else if (!TakeChange(next, TouchPhase.Moved)) return false;
        if (next.Finger == 0) Position = next.Position;
        return true;
    }

    /// <summary>A touch changes its phase once a step, so that nobody who looks once a step misses a change.</summary>
    private static bool TakeChange(in InputEvent next, TouchPhase phase)
    {
        var at = Find(next.Finger);
        if (at < 0) return true;
        if (Fingers[at].Phase != TouchPhase.Stationary) return false;
        Fingers[at] = Fingers[at] with { Position = next.Position, Phase = phase, SinceChange = 0 };
        if (phase == TouchPhase.Ended) HastyTouches.Note(next.Position);
        if (next.Finger == 0) Position = next.Position;
        return true;
    }

    private static Touch? First => Find(0) is >= 0 and var at ? Fingers[at] : null;

    private static int Find(int finger)
    {
        for (var i = 0; i < Fingers.Count; i++)
            if (Fingers[i].Finger == finger) return i;
        return -1;
    }

    private static void Reset()
    {
        Waiting.Clear();
        Fingers.Clear();
        Written.Clear();
        HeldKeys.Clear();
        (Heard, Released) = (null, null);
        (Position, Wheel, SecondaryWentDown, SecondaryIsDown, MultiTouch) = (default, default, false, false, true);
    }
}
