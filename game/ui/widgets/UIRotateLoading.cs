using Velvet.App;

namespace Velvet.Ui;

/// <summary>The sign over a part of the map that is still to come. Once it is there, a touch offers to show it.</summary>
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
        Refresh();
    }

    protected override void OnFrame()
    {
        if (loadingView.Active) loadingView.Transform.LocalAngles -= Clock.Delta * loadingRotateSpeed;
    }

    private void Answer()
    {
        if (area.Length > 0) GameManager_N.ReloadingMapSceneWithAlert();
    }

    private void Refresh() => (loadingView.Active, finishedView.Active) = (area.Length == 0, area.Length > 0);
}
