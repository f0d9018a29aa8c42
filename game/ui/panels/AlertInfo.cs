namespace Velvet.Ui;

/// <summary>What an alert says, and what its buttons and the back key do besides closing it.</summary>
public class AlertInfo
{
    public string content { get; init; } = "";
    public Action? onClose { get; init; }
    public Action? onEnsure { get; init; }
    public Action? onCancel { get; init; }

    /// <summary>Without it the back key leaves the alert open.</summary>
    public Action? escapeEvent { get; init; }
}

/// <summary>The buttons of an alert.</summary>
public enum AlertType
{
    Close,
    OK,
    CloseOK,
    YesAndNo,
}
