using Popup;
using Velvet.Assets;

namespace Velvet.Ui;

/// <summary>
/// Opens the panels of the home map and its levels by their class: <c>PopupPanelManager.Show&lt;MailBoxUI&gt;()</c>.
/// Those that have to be loaded come one after another, in the order in which they were asked for.
/// </summary>
public sealed partial class PopupPanelManager : Component, UICacheInfo, IEscape
{
    private static readonly Dictionary<Type, (string Url, PopupPanelType Track)> Panels = [];

    private readonly Queue<PopupPanelAnimInfo> popupPanelLoadInfoes = [];
    private PopupPanelAnimInfo? currLoadInfo;
    private UIBoxOverlayInfo? uiBoxOverlayInfo;

    /// <summary>None where there are no panels.</summary>
    public static PopupPanelManager? Current => UIManager_N.IsInstantiated ? UIManager_N.Instance?.GetCacheSceneObject<PopupPanelManager>() : null;

    private static RectTransform? Holder => UIManager_N.Instance?.GetHolderByType(UIHolderType.Box);

    public UIHolderType HolderType => UIHolderType.Box;
    public bool GlobalCache => true;
    public SceneObject CacheSceneObject => Owner;

    /// <summary>Names the template of a panel and what it counts as in reports; it stands beside the panel's class.</summary>
    public static void Register<T>(string url, PopupPanelType trackV1, Func<SceneObject> build) where T : PopupPanel
    {
        Panels[typeof(T)] = (url, trackV1);
        Templates.Register(url, build);
    }

    /// <summary>What a panel of this class is asked for with, unless told.</summary>
    public static PopupPanelAnimInfo CreateDefaultPopupPanelAnimInfo(Type panel)
    {
        var (url, track) = Panels.GetValueOrDefault(panel, ("", PopupPanelType.Default));
        return new(panel) { url = url, trackV1 = track };
    }

    /// <summary>Opens a panel with what it is about.</summary>
    public static void Show<T>(
        object? data = null,
        PopupPanelWayType wayType = PopupPanelWayType.Normal,
        string trackV4 = "",
        Action<PopupPanel>? onLoadDone = null) where T : PopupPanel =>
        Show(CreateDefaultPopupPanelAnimInfo(typeof(T)) with { data = data, wayType = wayType, trackV4 = trackV4, onLoadDone = onLoadDone });

    public static void ShowAlert(PopupPanelType type, AlertInfo data, AlertType alertType) =>
        Show(new(typeof(Alert)) { url = Alert.PathOf(alertType), trackV1 = type, data = data });

    /// <summary>Leads whoever lacks coins to where there are more, and tells whether that has opened.</summary>
    public static bool ShowDiamondShopBox() => PopupSystem.GetOpenBuilder().SetType(PopupType.PopupShop).Open() is not null;

    /// <summary>Shows a panel at once if it is there already; the others wait in line. Who asks twice for the same gets it once.</summary>
    public void ShowBox(PopupPanelAnimInfo info)
    {
        if (popupPanelLoadInfoes.Contains(info) || World.All<PopupPanel>().Any(panel => panel.Info == info && !panel.IsHiding())) return;
        // The first panel of a scene takes its canvas into use.
        if (Holder == null) UIManager_N.Instance?.CreateUIHierarchy();
        if (UIManager_N.Instance?.GetCacheSceneObject(info.popupPanelType) is PopupPanel panel)
        {
            panel.ShowPopupPanel(info);
            return;
        }
        // The panel comes in a later step. Told now, it still counts as the answer to the player's touch then.
        HastyTouches.HoldBack();
        popupPanelLoadInfoes.Enqueue(info);
        CheckLoadBox();
    }

    /// <summary>Forgets the panels that have not come yet.</summary>
    public void Reset()
    {
        popupPanelLoadInfoes.Clear();
        currLoadInfo = null;
        UpdateView();
    }

    /// <summary>Takes the back key while a panel is on its way, since that cannot be called back.</summary>
    public bool CanEscape() => currLoadInfo is not null;

    protected override void OnCreate()
    {
        if (!UIManager_N.IsInUse) return;
        uiBoxOverlayInfo = Owner.GetOrAdd<UIBoxOverlayInfo>();
        UIManager_N.Instance?.AddCacheSceneObject<PopupPanelManager>(this);
    }

    private static void Show(PopupPanelAnimInfo info)
    {
        if (Current is { } manager) manager.ShowBox(info);
        else JxDebug.LogWarning($"[PopupPanelManager] There is no manager for {info}");
    }

    /// <summary>Touches are kept from the screen until the next panel is there.</summary>
    private void UpdateView()
    {
        if (popupPanelLoadInfoes.Count == 0)
        {
            uiBoxOverlayInfo?.Hide();
            return;
        }
        Transform.MoveLast();
        uiBoxOverlayInfo?.Show();
    }

    private void CheckLoadBox()
    {
        if (currLoadInfo is not null) return;
        UpdateView();
        if (!popupPanelLoadInfoes.TryPeek(out var info)) return;
        currLoadInfo = info;
        if (AssetBundleManager.Instance is { } bundles && bundles.IsBundleAsset(info.url))
            bundles.LoadAssetAsync<SceneObject>(info.url, template => LoadFinished(info, template));
        else Resources.LoadLater<SceneObject>(info.url).Done += template => LoadFinished(info, template);
    }

    /// <summary>A panel that cannot be loaded leaves the line to the next.</summary>
    private void LoadFinished(PopupPanelAnimInfo info, SceneObject? template)
    {
        if (info != currLoadInfo) return;
        popupPanelLoadInfoes.Dequeue();
        currLoadInfo = null;
        if (template?.Get<PopupPanel>() is not { } panel) JxDebug.LogError($"[PopupPanelManager] There is no panel for {info}");
        else if (Holder is not { } holder) JxDebug.LogError($"[PopupPanelManager] There is no canvas for {info}");
        else Templates.Copy(panel, holder).ShowPopupPanel(info);
        CheckLoadBox();
    }
}
