/*
 * Swaps the sprite of an image by control state, in one go, as the progress is not used.
 */
namespace VelvetEngine;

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
        // Highlighted and Selected end here with Normal, too; without a Normal the image's sprite
        // becomes null.
        Target!.Sprite = sprite ?? Normal;
    }
}
