namespace Velvet.Developer;

/// <summary>Writes the frame rate on the label beside it. There is one for the whole run, whatever scene comes.</summary>
public sealed class FPSCounter : Component
{
    private Label? label;

    static FPSCounter() => World.OnReset(static () => Instance = null);

    public static FPSCounter? Instance { get; private set; }

    public FrameWindow Frames { get; } = new();

    protected override void OnCreate()
    {
        if (Instance != null)
        {
            World.Destroy(Owner);
            return;
        }
        (Instance, label) = (this, Get<Label>());
        Scenes.Keep(Owner);
    }

    protected override void OnFrame()
    {
        if (Frames.Look() && label is not null) label.Text = Frames.Text;
    }

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(Instance, this)) Instance = null;
    }
}
