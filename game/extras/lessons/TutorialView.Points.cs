namespace Match3;

/// <summary>The guide piece by piece, for whoever puts it together: places are pixels of the screen from its lower left.</summary>
public partial class TutorialView
{
    private const float SlotSize = 130;

    /// <summary>So far a neighbour lies from a slot, as a share of the screen's height.</summary>
    private const float OffsetShare = 15f / 1080;

    /// <summary>Keeps touches from the screen, and is not seen yet.</summary>
    public void SetInvisibleActive()
    {
        fading.Kill();
        (Item.Active, Friend.Active, hand.Item.Active, namePlate.Item.Active) = (true, false, false, false);
        (fade.Alpha, fade.BlocksTouches) = (0, true);
    }

    public void Show()
    {
        Item.Active = Friend.Active = IsShown = fade.BlocksTouches = true;
        fading.Kill();
        fading = Tween.Fade(fade, 1, FadeTime).Then(() => skipButton.Item.Active = showSkipButton && fade.BlocksTouches);
    }

    /// <param name="keepActive">It goes on keeping touches away.</param>
    public void Hide(bool keepActive)
    {
        Hide();
        if (!keepActive) return;
        fading.Kill();
        fading = Tween.Fade(fade, 0, FadeTime);
        fade.BlocksTouches = true;
    }

    public RectTransform PlaceSlotMask(Vector2 screenPosition) => PlaceSlotMask(Around(screenPosition, new(SlotSize, SlotSize)));

    /// <param name="screenPosition">Of the first of two slots.</param>
    /// <param name="offset">How far the light moves from there, in steps of a slot's share of the screen.</param>
    /// <param name="angle">Degrees by which it turns.</param>
    public RectTransform PlaceSlotCombinedMask(Vector2 screenPosition, Vector2 offset, float angle) =>
        Place("kit/light", FromMiddle(screenPosition + offset * Screen.Height * OffsetShare), new(2 * SlotSize, SlotSize), angle);

    /// <param name="screenPosition">Of its middle.</param>
    /// <param name="size">In slots.</param>
    public RectTransform PlaceCircleMask(Vector2 screenPosition, float size) =>
        Place("effects/circle", FromMiddle(screenPosition), new Vector2(SlotSize, SlotSize) * size, 0);

    /// <summary>Lights the shape and the size of a picture at another place.</summary>
    public RectTransform PlaceImageMask(Vector2 screenPosition, Image targetImage)
    {
        var light = PlaceImageMask(targetImage);
        light.Position = canvasMask.Transform.PointToWorld(FromMiddle(screenPosition));
        return light;
    }

    /// <summary>Lays <see cref="triggerButton"/> over something in the world.</summary>
    /// <param name="screenPosition">Of its middle.</param>
    /// <param name="spriteRenderer">Tells its size.</param>
    /// <param name="paddingCameraSpace">Added to that, in units of the world.</param>
    public void SetTriggerInvisible(Vector2 screenPosition, SpriteRenderer spriteRenderer, Vector2 paddingCameraSpace)
    {
        var size = (spriteRenderer.Bounds.Size.XY + paddingCameraSpace) * (Screen.Height / (2 * Camera.Main!.Size));
        SetTrigger(Around(screenPosition, size));
    }

    /// <summary>Lays <see cref="triggerButton"/> over a picture, wherever the point is.</summary>
    public void SetTriggerInvisible(Vector2 screenPosition, Image targetImage) => SetTrigger(ScreenPlace.Of((RectTransform)targetImage.Transform));

    public void SetHand(Vector2 screenPosition) => PutHand(FromMiddle(screenPosition));

    /// <summary>The place of the figure that explains, counted from the middle of the screen.</summary>
    public void SetCharacterPosition(Vector2 position) => friend.AnchoredPosition = position;

    /// <summary>What stands in round brackets is coloured.</summary>
    public void SetText([NamesText] string atext) => Say(atext, '(', ')');

    private static Vector2 FromMiddle(Vector2 screenPosition) => screenPosition - new Vector2(Screen.Width, Screen.Height) / 2;

    private static Rect Around(Vector2 screenPosition, Vector2 size)
    {
        var corner = FromMiddle(screenPosition) - size / 2;
        return new(corner.X, corner.Y, size.X, size.Y);
    }
}
