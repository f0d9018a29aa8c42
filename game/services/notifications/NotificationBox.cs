using System.Runtime.CompilerServices;
using static VelvetEngine.RectTransform;

namespace Velvet.Services;

/// <summary>Says something in passing: <c>PopupPanelManager.Show&lt;NotificationBox&gt;("a.key")</c>.</summary>
public sealed class NotificationBox : PopupPanel
{
    private const float Stay = 1.6f;

    public required Label messageText { get; init; }

    [ModuleInitializer]
    internal static void Register() => PopupPanelManager.Register<NotificationBox>("Popup/NotificationBox", PopupPanelType.NotificationBox, Build);

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        if (Info.data is string key) messageText.Show(key);
        CallLater(() => Close(), Stay);
    }

    private static SceneObject Build()
    {
        var text = new Caption("Text", TextLook.Heading, new RectTransform().Fill(50, 24, 50, 24));
        return new Panel("NotificationBox", "kit/card", At(0, 120, 860, 240)) { new NotificationBox { messageText = text.Label }, text };
    }
}
