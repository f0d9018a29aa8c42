namespace Velvet.Extras;

/// <summary>Shows in a picture what somebody on the map thinks of. A touch tells whoever wants to know.</summary>
public sealed partial class ImaginationBubble : Bubble<ImaginationBubble>
{
    /// <summary>Event with the text that the picture came with.</summary>
    public const string OnClickEvent = "ImaginationBubbleOnClickEvent";

    /// <summary>Seconds that a thought lasts.</summary>
    private const float Duration = 1;

    /// <summary>Larger pictures shrink into the bubble.</summary>
    private const float LargestPicture = 160;

    private string clickEventArg = "";

    public required Image _image { get; init; }

    /// <param name="delayTime">Seconds until it comes.</param>
    /// <param name="autoStop">It goes by itself.</param>
    /// <param name="usePadding">It stays away from the edges of the screen.</param>
    /// <param name="clickEventArg">What a touch tells; nothing when it is empty.</param>
    public void Image(float delayTime, [Names<Sprite>("ImaginationBubble/")] string spriteName, bool autoStop, bool usePadding, string clickEventArg)
    {
        IsActive = true;
        ImageUtil.SetImageWithSpriteNativeSize(_image, Resources.Load<Sprite>("ImaginationBubble/" + spriteName));
        _image.Rect.SizeDelta *= MathF.Min(1, LargestPicture / MathF.Max(_image.Rect.Width, _image.Rect.Height));
        (this.clickEventArg, _delayTime, _usePadding, _showTime) = (clickEventArg, delayTime, usePadding, autoStop ? Duration : Never);
        if (delayTime <= 0) ShowAnim();
        Step(0);
    }

    public override void Stop()
    {
        clickEventArg = "";
        base.Stop();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        EventTriggerListener.Get(Owner).onClick += _ => Answer();
    }

    private void Answer()
    {
        if (clickEventArg.Length > 0) EventManager.ExecuteEvent(OnClickEvent, clickEventArg);
    }
}
