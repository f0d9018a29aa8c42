namespace VelvetEngine;

/// <summary>What a line of a recording does.</summary>
internal abstract class RecordedAct
{
    /// <summary>Reads an act as it stands in a line.</summary>
    public static RecordedAct Parse(string text) => text.Split(' ', 2) is [var verb, var rest] ? Read(verb, rest) : Read(text, "");

    /// <summary>Reads an act by its verb and the rest of its line.</summary>
    public static RecordedAct Read(string verb, string rest) => verb switch
    {
        "click" => new ClickAct(RecordedPlace.Read(rest)),
        "hold" => new HoldAct(RecordedPlace.Read(rest)),
        "drag" => DragAct.Read(rest),
        "until" => UntilAct.Read(rest),
        "key" => new EventAct(new(InputKind.Key, Key: Enum.Parse<Key>(rest))),
        "press" => new PressAct(Enum.Parse<Key>(rest)),
        "keyup" => new EventAct(new(InputKind.KeyUp, Key: Enum.Parse<Key>(rest))),
        "close" => new CloseAct(),
        "text" => new EventAct(new(InputKind.Text, Text: Uri.UnescapeDataString(rest))),
        _ when Recording.Moves.TryGetValue(verb, out var find) => new MoveAct(() => find(rest)),
        _ => new PointAct(Enum.Parse<InputKind>(verb, ignoreCase: true), RecordedPlace.Read(rest)),
    };

    /// <summary>How many steps it may wait for what it names, with nothing to do meanwhile.</summary>
    public virtual int Patience => 600;

    /// <summary>Called in each step before the act begins.</summary>
    public virtual void Watch() { }

    /// <summary>Begins now, or tells what it has to wait for.</summary>
    public abstract string? Begin(Hand hand);
}

/// <summary>A key or a typed text.</summary>
internal sealed class EventAct(InputEvent happened) : RecordedAct
{
    public override string? Begin(Hand hand)
    {
        hand.Push(happened);
        return null;
    }
}

/// <summary>A key for a moment, once it would be heard.</summary>
internal sealed class PressAct(Key key) : RecordedAct
{
    private const int Length = 4;

    public override string? Begin(Hand hand)
    {
        if (HastyTouches.Includes(key)) return "a key would come too soon";
        hand.Push(new(InputKind.Key, Key: key));
        hand.Push(new(InputKind.KeyUp, Key: key), after: Length);
        return null;
    }
}

/// <summary>The window is closed, whatever happens in it.</summary>
internal sealed class CloseAct : RecordedAct
{
    public override string? Begin(Hand hand)
    {
        World.RequestQuit();
        return null;
    }
}
