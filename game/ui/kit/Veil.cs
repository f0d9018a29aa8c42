using VelvetEngine;

namespace Velvet.Ui;

/// <summary>Darkens everything behind a popup and keeps the pointer from it.</summary>
public sealed class Veil : Part
{
    private readonly Blocker blocker = new() { Color = Palette.Veil };
    private readonly Jump fade = new() { From = 1 };

    public Veil(string name = "Veil") : base(name, new RectTransform().Fill())
    {
        Add(blocker);
        Add(fade);
    }

    /// <summary>Called by a click beside the popup.</summary>
    public Handlers Clicked => blocker.Clicked;

    /// <summary>Fades out and is gone.</summary>
    public void Leave() => fade.Leave();
}
