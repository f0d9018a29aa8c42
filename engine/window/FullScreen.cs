namespace VelvetEngine;

/// <summary>Lets the window cover its screen, and gives it its size, place and state again.</summary>
internal sealed class FullScreen
{
    private (int X, int Y) place;
    private bool wasMaximised;

    public bool IsOn { get; private set; }

    /// <summary>Call it with each picture: a window that fills the desktop no longer knows where it stood before.</summary>
    public void Watch(nint window)
    {
        if (IsOn || Sdl.IsMaximised(window)) return;
        Sdl.GetPosition(window, out var x, out var y);
        place = (x, y);
    }

    public void Toggle(nint window)
    {
        if (!IsOn) wasMaximised = Sdl.IsMaximised(window);
        else if (wasMaximised) Sdl.SetPosition(window, place.X, place.Y);
        IsOn = !IsOn;
        Sdl.SetFullScreen(window, IsOn);
        if (!IsOn && wasMaximised) Sdl.Maximise(window);
    }
}
