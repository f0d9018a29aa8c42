namespace VelvetEngine;

/// <summary>Sits down on its lip while it is pressed.</summary>
public sealed class SinkLook : ControlLook
{
    /// <summary>What moves down: the face of a button with all that stands on it.</summary>
    public RectTransform? Target { get; set; }

    /// <summary>The height of the lip.</summary>
    public float Depth { get; set; } = 8;

    /// <summary>How far it is down, 0 at rest.</summary>
    public float Sunk { get; set; }

    public float From { get; set; }

    protected override void Leave() => From = Sunk;

    protected override void Show(ControlState state, float progress)
    {
        if (Target == null) return;
        var sunk = Numbers.Lerp(From, state == ControlState.Pressed ? Depth : 0, progress);
        Target!.AnchoredPosition -= new Vector2(0, sunk - Sunk);
        Sunk = sunk;
    }
}
