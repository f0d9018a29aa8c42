using Velvet.App;

namespace Velvet.HomeMap;

/// <summary>Shows who builds a task and for how long, and ends the work now for coins.</summary>
public sealed partial class TimeSpeedUpBox : PopupPanel
{
    /// <summary>The builder's own sound when she works.</summary>
    private const string Carpenter = "C5";

    private int _buildCost;
    private TaskItem? _taskItem;
    private TaskInfo? _taskInfo;
    private int _leftTime;
    private bool _playHammerSound;

    public required SceneObject buildingView { get; init; }
    public required SceneObject finishedView { get; init; }
    public required Label countDownText { get; init; }
    public required PushButton Hurry { get; init; }
    public required CharacterUISkel charactorIcon { get; init; }
    public required Image Thing { get; init; }

    private static UserModel? User => GameManager_N.Instance?.User;

    public void UpdateView()
    {
        if (_taskItem is not { } item || _taskInfo is not { } task) return;
        _leftTime = Builders.TimeLeft(task);
        var isBuilding = task.Status == TaskStatus.Build && (_leftTime > 0 || item.buildFree);
        (buildingView.Active, finishedView.Active) = (isBuilding, !isBuilding);
        if (!isBuilding) return;
        _buildCost = item.buildFree ? 0 : CommonConfig.GetBuildTimeCost(_leftTime);
        Hurry.Text = $"{_buildCost}";
        countDownText.Text = StringUtil.FormatTime(_leftTime);
    }

    /// <summary>Ends the work. What is over by now costs nothing.</summary>
    public void OnSpeedUp()
    {
        if (IsShowingOrHiding()) return;
        if (_taskInfo is not { Status: TaskStatus.Build } task || User is not { } user)
        {
            OnClose();
            return;
        }
        if (_buildCost == 0 || Builders.TimeLeft(task) == 0)
        {
            Builders.Finish(user, task.Id);
            UserFile.Write(user);
        }
        else if (!MapDues.Buy(user, _buildCost, UseCashSourceType.BuildingSpeedUp, "build", task.Id))
        {
            PopupPanelManager.ShowDiamondShopBox();
            Close(PopupPanelCloseType.Goto);
            return;
        }
        Close(PopupPanelCloseType.OK);
    }

    public void OnClose()
    {
        if (!IsShowingOrHiding()) Close();
    }

    public override bool CanEscape()
    {
        if (base.CanEscape()) OnClose();
        return true;
    }

    protected override void OnShowEffectStart()
    {
        _taskItem = Info.data is string id ? TaskConfig.Current.GetItem(id) : null;
        if (_taskItem is { } item)
        {
            _taskInfo = User?.GetTaskInfo(item.id);
            charactorIcon.UpdateView(item.buildIcon, "still", loop: false);
            Thing.Sprite = MapPlaces.Picture(item.icon);
            _playHammerSound = item.buildIcon.StartsWith(Carpenter, StringComparison.Ordinal);
        }
        UpdateView();
        base.OnShowEffectStart();
    }

    protected override void PlayShowEffectSound()
    {
        if (_playHammerSound) SoundManager_N.Instance?.Hammering();
        else base.PlayShowEffectSound();
    }

    protected override void OnFrame() => UpdateView();
}
