using Velvet.Ui;

namespace Popup;

/// <summary>A popup whose card jumps in and out. It can be closed once the card has arrived.</summary>
public abstract class CardPopup : PopupBase
{
    /// <summary>Moves the card.</summary>
    public required Jump Card { get; init; }

    public override void Show()
    {
        canClose = false;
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

    protected virtual void Arrive()
    {
        canClose = true;
        PostAnimateShowEvent?.Invoke();
    }
}
