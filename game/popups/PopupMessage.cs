using Popup;
using Velvet.People;

namespace Velvet.Popups;

/// <summary>Tilda looks over a card and says something.</summary>
public sealed partial class PopupMessage : CardPopup
{
    private const float RiseTime = 0.5f;

    /// <summary>How far below her place she waits, in shares of her height.</summary>
    private const float Depth = -1.2f;

    private UIEdgeSnapPosition? way;

    public enum CharAnim
    {
        IDLE,
        WIN,
        LOSE,
    }

    public required Label content { get; init; }
    public required StoryPerson Character { get; init; }
    public required PushButton Yes { get; init; }
    public required PushButton No { get; init; }

    /// <summary>Lets her say something that is said only once, so a touch beside the card does not send her away. False while no popup can come.</summary>
    /// <param name="text">The words.</param>
    /// <param name="heard">Called when the player has sent her away.</param>
    public static bool Say(string text, Action heard)
    {
        var opening = PopupSystem.GetOpenBuilder().SetType(PopupType.PopupMessage)
            .SetCurrentPopupBehaviour(CurrentPopupBehaviour.HideTemporary).SetBackBlockerEvent(null);
        if (opening.Open<PopupMessage>() is not { } message) return false;
        message.SetText(text);
        message.PreAnimateHideEvent = heard;
        return true;
    }

    /// <summary>Lets her ask. Whoever goes away without an answer has said no.</summary>
    public static void Ask(string question, Action yes)
    {
        var opening = PopupSystem.GetOpenBuilder().SetType(PopupType.PopupMessage).SetCurrentPopupBehaviour(CurrentPopupBehaviour.KeepShowing);
        if (opening.Open<PopupMessage>() is not { } message) return;
        message.SetText(question);
        message.AcceptEvent = _ => yes();
        message.No.Item.Active = true;
        message.Yes.Key = "button.yes";
    }

    public void SetText(string text) => content.Text = text;

    public void SetCharacterAnim(CharAnim anim) => Character.Mood = anim switch
    {
        CharAnim.WIN => "happy",
        CharAnim.LOSE => "sad",
        _ => "neutral",
    };

    /// <summary>What follows comes when she has gone.</summary>
    public void Accept()
    {
        PostAnimateHideEvent = () => AcceptEvent?.Invoke(null);
        CloseInternal();
    }

    public override void Show()
    {
        base.Show();
        way ??= new(Character.Rect, new(0, Depth));
        way.SetPositionVisibility(false);
        way.Show(RiseTime, doKill: true).Ease(Ease.OutBack).Then(base.Arrive);
    }

    /// <summary>The card alone is not enough: it can be closed once she is there too.</summary>
    protected override void Arrive() { }
}
