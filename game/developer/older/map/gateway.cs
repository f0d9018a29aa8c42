/*
 * Shows a gate on the way, with a closed picture and a star sign over an open picture that stays
 * in place. It does not count stars itself: the number is just written on the sign, and the caller
 * chooses between setting IsOpen at once, Open with a fade, and Refuse with a shake.
 */
using System.Globalization;
using static VelvetEngine.RectTransform;

namespace Velvet.Developer;

/// <summary>The curtain in front of a part of the way. It opens when there are enough stars.</summary>
public sealed class @gateway : Part
{
    private const float OpenTime = 0.6f;

    private readonly Icon closed = new("Closed", "stage-map/gate-closed", new RectTransform().Fill());
    private readonly SceneObject sign;

    public @gateway(int needStar, RectTransform place) : base("Gate", place)
    {
        sign = new("Sign", At(0, -24, 170, 74))
        {
            new Image { Sprite = Resources.Picture("kit/pill"), TakesTouches = false },
            new Icon("Star", "stage-map/star-small-on", Pinned(Alignment.MiddleLeft, 8, 2, 68, 68)),
            new Caption("Count", TextLook.WhiteNumber, new RectTransform().Fill(68, 0, 12, 0), needStar.ToString(CultureInfo.InvariantCulture)),
        };
        Add(new Icon("Open", "stage-map/gate-open", new RectTransform().Fill()));
        Add(closed);
        Add(sign);
    }

    /// <summary>
    /// Hiding the curtain uncovers the open picture, which was added below it.
    /// </summary>
    public bool IsOpen { set => closed.Item.Active = sign.Active = !value; }

    public void Open()
    {
        Sounds.Play("gate_open");
        sign.Active = false;
        // The sign is gone at once, but the curtain stays active until it has faded; switched off
        // earlier, it would vanish without a fade.
        Tween.Fade(closed.Image, 0, OpenTime).Then(() => IsOpen = true);
    }

    /// <summary>There are too few stars.</summary>
    public void Refuse()
    {
        Sounds.Play("error");
        Tween.Shake(sign.Transform, 0.5f, 12);
    }
}
