/*
 * Takes its text and actions from the AlertInfo it is shown with; the buttons, and the back key if
 * it has an action, go through Answer.
 */
namespace Velvet.Ui;

/// <summary>Tells the player something, or asks: <c>PopupPanelManager.ShowAlert(…)</c>.</summary>
public partial class Alert : PopupPanel
{
    private AlertInfo info = new();

    public required Label txtMessage { get; init; }

    public void onBtEnsure() => Answer(info.onEnsure);
    public void onBtCancel() => Answer(info.onCancel);
    public void onBtClose() => Answer(info.onClose);

    public override bool CanEscape()
    {
        if (info.escapeEvent is null) return false;
        Answer(info.escapeEvent);
        return true;
    }

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        // Read at each showing, so a panel shown again drops its former actions.
        info = (AlertInfo)Info.data!;
        txtMessage.Text = info.content;
    }

    private void Answer(Action? answer)
    {
        // The action runs while the alert is still open. If it starts the closing itself, the
        // Close that follows finds the panel hiding and does nothing.
        answer?.Invoke();
        Close();
    }
}
