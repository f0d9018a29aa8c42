namespace Velvet.Ui;

/// <summary>The veil behind a panel, from the moment that it comes until it begins to go.</summary>
public sealed class UIBoxOverlayInfo : Component
{
    private Veil? veil;
    [Authored] private float alpha = Palette.Veil.A;

    /// <summary>How dark it is; 0 only keeps touches away.</summary>
    public float alphaValue
    {
        get => alpha;
        set
        {
            alpha = value;
            if (veil is not null) veil.Darkness = value;
        }
    }

    /// <summary>Called by a touch beside the panel.</summary>
    public Action? BoxOverlayClick { get; set; }

    /// <summary>Lays the veil directly below the panel.</summary>
    public void Show()
    {
        if (veil is null)
        {
            veil = new() { Darkness = alpha };
            if (BoxOverlayClick is { } beside) veil.Clicked.Add(beside);
            Transform.Parent?.Owner.Add(veil);
            UIBoxOverlay.Enter(this);
        }
        if (veil.Rect.Parent is not null) veil.Rect.PutBelow(Transform);
    }

    public void Hide()
    {
        veil?.Leave();
        veil = null;
        UIBoxOverlay.Leave(this);
    }

    protected override void OnDisabled() => Hide();
}
