using System.Runtime.CompilerServices;
using Velvet.Sessions;

namespace Velvet.Ui;

/// <summary>A new part of the map is there; the map comes anew to show it.</summary>
public sealed class AreaResourcesReadyBox : Notice
{
    [ModuleInitializer]
    internal static void Register() =>
        PopupPanelManager.Register<AreaResourcesReadyBox>(
            "Popup/AreaResourcesReadyBox",
            PopupPanelType.Alert_DownloadFinishReloadMapScene,
            static () => Build(new AreaResourcesReadyBox(), "icons/key", "area.ready.title", "area.ready.text"));

    public override void OnOk()
    {
        OnClose();
        GameManager_N.Instance?.GotoMapScene();
    }
}
