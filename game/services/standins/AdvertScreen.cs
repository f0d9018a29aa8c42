namespace Velvet.Services;

/// <summary>Counts an advert down, whatever the time scale, and tells whether it was watched to its end. The back key leaves it as its cross does.</summary>
public sealed class AdvertScreen : Component
{
    public float SecondsLeft { get; set; }
    public Label? Countdown { get; set; }
    public Action<bool>? Closed { get; set; }

    /// <summary>Its end has come, and the way out with it.</summary>
    public Action? Watched { get; set; }

    /// <summary>The way out is there from the beginning; otherwise it comes at the end.</summary>
    public bool CanBeLeft { get; init; }
    public SceneObject? Exit { get; set; }

    public void Close()
    {
        var canvas = Transform.Root.Owner;
        Owner.FadeOut().Then(() => World.Destroy(canvas));
        // Nothing counts or listens any more while it goes.
        World.Destroy(this);
        Closed?.Invoke(SecondsLeft <= 0);
    }

    protected override void OnFrame()
    {
        var isLast = SecondsLeft > 0 && SecondsLeft <= Clock.UnscaledDelta;
        SecondsLeft = MathF.Max(SecondsLeft - Clock.UnscaledDelta, 0);
        if (isLast) Watched?.Invoke();
        if (Exit is { } exit) exit.Active = CanBeLeft || SecondsLeft <= 0;
        if (Countdown is { } label) label.Text = SecondsLeft > 0 ? $"{MathF.Ceiling(SecondsLeft)}" : "";
        if (Exit is { Active: true } && Pointer.Pressed(Key.Escape)) Close();
    }
}
