namespace Velvet.Tutorials;

/// <summary>The guide piece by piece, for whoever puts it together: places are pixels of the screen from its lower left.</summary>
public sealed partial class TutorialView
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

    public RectTransform PlaceSlotMask(Vector2 screenPosition) => PlaceSlotMask(Around(screenPosition, SlotSize));

    /// <param name="screenPosition">Of the first of two slots.</param>
    /// <param name="offset">How far the light moves from there, in steps of a slot's share of the screen.</param>
    /// <param name="angle">Degrees by which it turns.</param>
    public RectTransform PlaceSlotCombinedMask(Vector2 screenPosition, Vector2 offset, float angle) =>
        Place("kit/light", FromMiddle(screenPosition + offset * Screen.Height * OffsetShare), new(2 * SlotSize, SlotSize), angle);

    public RectTransform PlaceCircleMask(Vector2 screenPosition, float size) => Place("effects/circle", FromMiddle(screenPosition), new(size, size), 0);

    /// <summary>Lets a touch on a picture through to <see cref="triggerButton"/>.</summary>
    public void SetTriggerInvisible(Image targetImage) => SetTrigger(ScreenPlace.Of((RectTransform)targetImage.Transform));

    public void SetHandAt(Vector2 screenPosition) => SetHand(FromMiddle(screenPosition));

    /// <summary>What stands in round brackets is coloured.</summary>
    public void SetText([NamesText] string atext) => Say(atext, '(', ')');

    private static Vector2 FromMiddle(Vector2 screenPosition) => screenPosition - new Vector2(Screen.Width, Screen.Height) / 2;

    private static Rect Around(Vector2 screenPosition, float size)
    {
        var middle = FromMiddle(screenPosition);
        return new(middle.X - size / 2, middle.Y - size / 2, size, size);
    }
}
