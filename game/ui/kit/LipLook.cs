namespace Velvet.Ui;

/// <summary>Greys the lip below the letters of a control while it cannot be used.</summary>
public sealed class LipLook : ControlLook
{
    public LipLook() => FadeTime = 0;

    public Label? Target { get; set; }
    public Color Normal { get; set; }

    protected override void Leave() { }

    protected override void Show(ControlState state, float progress)
    {
        if (Target != null) Target!.ShadowColor = state is ControlState.Disabled ? Tint.Grey.Lip() : Normal;
    }
}
