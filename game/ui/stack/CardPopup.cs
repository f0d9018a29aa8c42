namespace Popup;

/// <summary>A popup whose card jumps in and out. It can be closed once the card has arrived.</summary>
public abstract class CardPopup : PopupBase
{
    private bool isComing;
    private bool closesOnArrival;

    /// <summary>Moves the card.</summary>
    public required Jump Card { get; init; }

    public override void Show()
    {
        (canClose, isComing, closesOnArrival) = (false, true, false);
        Card.Come(Arrive);
    }

    public override void Close(bool forceDestroying)
    {
        PreAnimateHideEvent?.Invoke();
        Card.Leave(() =>
        {
            TerminateInternal(forceDestroying);
            PostAnimateHideEvent?.Invoke();
        });
    }

    /// <summary>Quick fingers are not ignored: asked while the card still comes, it closes as soon as it has come.</summary>
    protected override void CloseInternal()
    {
        if (isComing) closesOnArrival = true;
        else base.CloseInternal();
    }

    protected virtual void Arrive()
    {
        (canClose, isComing) = (true, false);
        PostAnimateShowEvent?.Invoke();
        if (closesOnArrival) CloseInternal();
    }
}
