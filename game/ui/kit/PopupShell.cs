using VelvetEngine;

namespace Velvet.Ui;

/// <summary>A whole popup: a veil over the screen and a window in the middle that jumps in, and out when it is closed.</summary>
public sealed class PopupShell : Part
{
    private readonly Veil veil = new();
    private readonly Jump jump = new() { Sound = "popup_open", LeaveSound = "popup_close" };

    public PopupShell(string name, float width, float height, float y = 0) : base(name, new RectTransform().Fill())
    {
        Window = new("Window", RectTransform.At(0, y, width, height));
        Window.Add(jump);
        Window.CloseButton.Clicked.Add(Close);
        jump.Left.Add(End);
        Item.Add(veil);
        Item.Add(Window);
    }

    public PopupWindow Window { get; }

    public string Title { get => Window.Title; set => Window.Title = value; }
    public TextKey TitleKey { set => Window.TitleKey = value; }

    /// <summary>Called when it has left the screen.</summary>
    public Handlers Closed { get; } = [];

    protected override SceneObject Body => Window;

    public void Close()
    {
        veil.Leave();
        jump.Leave();
    }

    private void End()
    {
        Closed.Call();
        World.Destroy(Item);
    }
}
