using System.Collections;
using Popup;

namespace Dressup;

/// <summary>
/// The bar at home in which she comments on what she has got, or a friend looks in: the room goes dark above and below, a face pops in, and somebody
/// talks.
/// </summary>
public sealed partial class DialogueView : Component, IPressHandler
{
    private const float SlideTime = 0.5f, TapPause = 0.25f;
    private const float FirstDelay = 0.75f, NextDelay = 0.5f, PopTime = 0.2f;
    private const float HiddenHeight = 1.2f;

    /// <summary>Seconds for a letter.</summary>
    private const float CharacterInterval = 0.035f;

    private UIEdgeSnapPosition? topPanelSnapPos, botPanelSnapPos;
    private bool isOpening, isClosing, canTap, isAppendingCharacter;

    /// <summary>A line that has not begun yet cannot be ended.</summary>
    private bool hasBegun;
    private string currentContent = "";

    /// <summary>A line has been read.</summary>
    [Fresh] public Action? OnDialogueCloseAction;
    [Fresh] public Action? OnSkipAction;

    /// <summary>What the heroine wears.</summary>
    [Fresh] public IReadOnlyList<string> Look { get; set; } = [];

    /// <summary>Speaks in her place.</summary>
    [Fresh] public DialogueSpeakerData? Guest { get; set; }

    public required StoryBar topPanel { get; init; }
    public required StoryBar botPanel { get; init; }
    /// <summary>Everything between the bars.</summary>
    public required SceneObject Talk { get; init; }
    public required PushButton skipButton { get; init; }
    public required Panel bubble { get; init; }
    public required SpeakerWindow leftCharacter { get; init; }
    public required SpeakerWindow rightCharacter { get; init; }
    public required Label dialogText { get; init; }

    /// <summary>The line is whole and waits for a touch.</summary>
    public required Icon next { get; init; }

    /// <summary>The tip of the bubble, which points to whoever speaks.</summary>
    public required RectTransform Tip { get; init; }

    private SpeakerWindow Speaker => Guest is null ? rightCharacter : leftCharacter;
    private UIEdgeSnapPosition TopPosition => topPanelSnapPos ??= new(topPanel.Rect, new(0, HiddenHeight));
    private UIEdgeSnapPosition BottomPosition => botPanelSnapPos ??= new(botPanel.Rect, new(0, -HiddenHeight));

    public void ShowDialogue(string content, bool isFirstDialog)
    {
        currentContent = content.Length > 0 ? content : "_";
        hasBegun = false;
        if (isFirstDialog) Open();
        else bubble.Item.FadeOut(PopTime);
        ExecuteUtility.ExecuteAfterSeconds(this, isFirstDialog ? FirstDelay : NextDelay, Write);
    }

    /// <summary>A touch completes the line, or goes on to the next.</summary>
    public void OnPress(PointerEvent e)
    {
        if (isClosing || isOpening || !canTap || !hasBegun) return;
        canTap = false;
        ExecuteUtility.ExecuteAfterSeconds(this, TapPause, () => canTap = true);
        if (isAppendingCharacter)
        {
            isAppendingCharacter = false;
            return;
        }
        OnDialogueCloseAction?.Invoke();
    }

    public void Finish()
    {
        if (isClosing || !Owner.Active) return;
        HastyTouches.HoldBack();
        isClosing = true;
        isAppendingCharacter = false;
        Talk.FadeOut();
        TopPosition.Hide(SlideTime, doKill: true);
        BottomPosition.Hide(SlideTime, doKill: true).Then(() => Owner.Active = isClosing = false);
    }

    protected override void OnFrame()
    {
        if (Talk.IsShown && BackKey.Take()) Skip();
    }

    private void Open()
    {
        canTap = isOpening = true;
        isClosing = bubble.Item.Active = false;
        TopPosition.SetPositionVisibility(false);
        BottomPosition.SetPositionVisibility(false);
        TopPosition.Show(SlideTime, doKill: true);
        BottomPosition.Show(SlideTime, doKill: true).Then(() => isOpening = false);
        Talk.FadeIn();
        ShowSpeaker();
    }

    private void ShowSpeaker()
    {
        leftCharacter.Item.Active = rightCharacter.Item.Active = false;
        if (Guest is null) Speaker.Show(Look);
        else Speaker.Show(Guest);
        bubble.Rect.AnchoredPosition = new(Guest is null ? BubbleX : BubbleXOfGuest, bubble.Rect.AnchoredPosition.Y);
        var side = Guest is null ? 1 : -1;
        (Tip.AnchoredPosition, Tip.LocalScale) = (new(side * TipX, Tip.AnchoredPosition.Y), new(side, 1, 1));
    }

    private void Write()
    {
        if (isClosing) return;
        hasBegun = isAppendingCharacter = Speaker.IsTalking = true;
        next.Item.Active = false;
        bubble.Item.FadeIn(PopTime / 2);
        PopupAnimationUtility.AnimateScale(bubble.Rect, Ease.OutBack, 0.85f, 1, PopTime);
        StartRoutine(WriteBody());
    }

    private IEnumerator WriteBody()
    {
        yield return TypedText.Write(dialogText, currentContent, CharacterInterval, () => isAppendingCharacter);
        isAppendingCharacter = Speaker.IsTalking = false;
        dialogText.Text = currentContent;
        next.Item.Active = true;
    }

    private void Skip()
    {
        Finish();
        OnSkipAction?.Invoke();
    }
}
