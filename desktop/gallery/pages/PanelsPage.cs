using Velvet.Assets;
using Velvet.Extras;
using Velvet.Services;
using Velvet.Sessions;

namespace Velvet.Desktop.Gallery;

/// <summary>The panels of the home map: alerts with each set of buttons, notices, and three that are asked for at once.</summary>
[GalleryPage(PageGroup.Popups, "Panels", "icons/megaphone")]
internal static class PanelsPage
{
    public static SceneObject Build(GalleryStage stage)
    {
        AddPanelsTo(stage);
        return new Openers("Panels page",
        [
            .. Enum.GetValues<AlertType>().Select(type => (type.ToString(), (Action)(() => Alert(stage, type)))),
            ("Notice", () => PopupPanelManager.Show<NoticeBox>()),
            ("Languages", () => PopupPanelManager.Show<LanguageSettingBox>()),
            ("No storage", () => PopupPanelManager.Show<NotEnoughStorageBox>(wayType: PopupPanelWayType.SLIDE_UP)),
            ("New rooms", GameManager_N.ReloadingMapSceneWithAlert),
            ("Three at once", () =>
            {
                PopupPanelManager.Show<NetworkDisconnectivityBox>();
                PopupPanelManager.Show<AlertNoAds>();
                PopupPanelManager.Show<GameQuitComfirmBox>();
            }),
        ]);
    }

    /// <summary>Lets panels open on a page.</summary>
    public static void AddPanelsTo(GalleryStage stage)
    {
        // The pools outlive the page, and so would whatever object they belong to: they stand alone.
        _ = new SceneObject("Pools") { new SceneObjectPoolManager() };
        stage.Things.Add(new SceneObject("UI", new RectTransform())
        {
            new Canvas { Place = CanvasPlace.BeforeCamera, Distance = 40, SortingOrder = 1 },
            new CanvasTouches(),
            new InUse(),
            new SceneObject("Panels", new RectTransform()) { new PopupPanelManager() },
        });
    }

    /// <summary>Lets panels open on this canvas, not on that of a level.</summary>
    private sealed class InUse : Component
    {
        protected override void OnCreate() => UIManager_N.Instance!.SetCanvas(Get<Canvas>());
    }

    private static void Alert(GalleryStage stage, AlertType type) => PopupPanelManager.ShowAlert(PopupPanelType.Default, new()
    {
        content = Texts.Of("toast.offline"),
        onClose = () => stage.Say("Closed"),
        onEnsure = () => stage.Say("Yes"),
        onCancel = () => stage.Say("No"),
        escapeEvent = () => stage.Say("Back"),
    }, type);
}
