using Velvet.Assets;
using Velvet.Sessions;

namespace Velvet.Extras;

/// <summary>The sign over a part of the map that is still to come: a touch shows how far it is. Once it is there, a touch offers to show it.</summary>
public sealed class UIRotateLoading : Component
{
    /// <summary>The part of the map; empty until it is there.</summary>
    private string area = "";

    public required SceneObject loadingView { get; init; }
    public required SceneObject finishedView { get; init; }

    /// <summary>Degrees a second.</summary>
    public Vector3 loadingRotateSpeed { get; set; } = new(0, 0, 360);

    public void InitAreaItem(string item)
    {
        area = item;
        Refresh();
    }

    protected override void OnCreate()
    {
        EventTriggerListener.Get(Owner).onClick += _ => Answer();
        EventManager.RegisterEvent<bool>(AssetBundleManager.DownloadMissingAssetsComplete, OnComplete);
        EventManager.RegisterEvent<float, long>(AssetBundleManager.DownloadMissingAssetsProgress, OnProgress);
        Refresh();
    }

    protected override void OnFrame()
    {
        if (loadingView.Active) loadingView.Transform.LocalAngles -= Clock.Delta * loadingRotateSpeed;
    }

    protected override void OnDestroyed()
    {
        EventManager.UnregisterEvent<bool>(AssetBundleManager.DownloadMissingAssetsComplete, OnComplete);
        EventManager.UnregisterEvent<float, long>(AssetBundleManager.DownloadMissingAssetsProgress, OnProgress);
    }

    private void OnComplete(bool isOnlyUserSpecified) => Refresh();
    private void OnProgress(float progress, long total) => Refresh();

    private void Answer()
    {
        if (area.Length > 0) GameManager_N.ReloadingMapSceneWithAlert();
        else PopupPanelManager.Show<ResourcesDownloadBox>();
    }

    private void Refresh() => (loadingView.Active, finishedView.Active) = (area.Length == 0, area.Length > 0);
}
