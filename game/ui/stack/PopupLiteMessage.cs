namespace Popup;

/// <summary>A short message over everything, which goes by itself. A new text takes the place of the one before.</summary>
public sealed partial class PopupLiteMessage : PopupBase
{
    private const float FadeInTime = 0.35f;
    private const float LeastTime = 2;
    private const float FadeOutTime = 0.5f;

    /// <summary>Whoever has touched something looks there first, and then reads.</summary>
    private const float GlanceTime = 1, LetterTime = 0.06f;

    private Tween fadeIn;
    private Tween fadeOut;

    public required Toast Plate { get; init; }
    public required FadeGroup Group { get; init; }

    public void SetText(string text)
    {
        Plate.Text = text;
        Sounds.Play("toast");
        fadeOut.Kill();
        if (!Owner.Active || fadeIn.IsDone)
        {
            Owner.Active = true;
            fadeIn = Tween.Fade(Group, 1, FadeInTime);
        }
        fadeOut = Tween.Fade(Group, 0, FadeOutTime).Delay(MathF.Max(LeastTime, GlanceTime + text.Length * LetterTime)).Then(() => Owner.Active = false);
    }

    /// <summary>Hides it at once.</summary>
    public void ForceClose()
    {
        Owner.Active = false;
        fadeIn.Kill();
        fadeOut.Kill();
    }
}
