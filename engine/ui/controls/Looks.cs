namespace VelvetEngine;

/// <summary>Tints a graphic.</summary>
public sealed class TintLook : ControlLook
{
    public Graphic? Target { get; set; }
    public Color Normal { get; set; } = Color.White;
    public Color Highlighted { get; set; } = Color.White;
    public Color Pressed { get; set; } = new(0.85f, 0.85f, 0.85f);
    public Color Selected { get; set; } = Color.White;
    public Color Disabled { get; set; } = new(0.78f, 0.78f, 0.78f, 0.5f);
    public Color From { get; set; }

    protected override void Leave() => From = Target == null ? Color.White : Target!.Color;

    protected override void Show(ControlState state, float progress)
    {
        if (Target != null) Target!.Color = Color.Lerp(From, Choose(state, Normal, Highlighted, Pressed, Selected, Disabled), progress);
    }
}

/// <summary>Shows other pictures; those that are missing show the normal one.</summary>
public sealed class PictureLook : ControlLook
{
    public PictureLook() => FadeTime = 0;

    public Image? Target { get; set; }
    public Sprite? Normal { get; set; }
    public Sprite? Pressed { get; set; }
    public Sprite? Disabled { get; set; }

    protected override void Leave() { }

    protected override void Show(ControlState state, float progress)
    {
        if (Target == null) return;
        var sprite = state switch
        {
            ControlState.Pressed => Pressed,
            ControlState.Disabled => Disabled,
            _ => Normal,
        };
        Target!.Sprite = sprite ?? Normal;
    }
}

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

/// <summary>Shows one object for each state; a missing one leaves the normal one on.</summary>
public sealed class ObjectLook : ControlLook
{
    public ObjectLook() => FadeTime = 0;

    public SceneObject? Normal { get; set; }
    public SceneObject? Highlighted { get; set; }
    public SceneObject? Pressed { get; set; }
    public SceneObject? Selected { get; set; }
    public SceneObject? Disabled { get; set; }

    protected override void Leave() { }

    protected override void Show(ControlState state, float progress)
    {
        var shown = Of(state);
        if (shown == null) shown = Normal;
        for (var other = ControlState.Normal; other <= ControlState.Disabled; other++)
            if (Of(other) is { } item && item != null) item.Active = item == shown;
    }

    private SceneObject? Of(ControlState state) => Choose(state, Normal, Highlighted, Pressed, Selected, Disabled);
}
