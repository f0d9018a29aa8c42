/*
 * Runs the popup for a task that is being built. OnShowEffectStart looks the task up by the id in
 * Info.data; from then on UpdateView, called there and again from OnFrame, works out the time
 * left, the price and the view to show. Both buttons lead to OnSpeedUp, which charges the price
 * that UpdateView stored last and then closes the box.
 */
using Velvet.Assets;

namespace Velvet.HomeMap;

/// <summary>Shows who builds a task and for how long, and ends the work now for coins.</summary>
public sealed partial class TimeSpeedUpBox : PopupPanel
{
    /// <summary>The builder whose hammering is heard.</summary>
    private const string Carpenter = "C5";

    /// <summary>
    /// Written by UpdateView and read by OnSpeedUp, so the player pays the price that was on the
    /// button. Zero means that nothing is charged.
    /// </summary>
    private int buildCost;
    private TaskItem? taskItem;
    private TaskInfo? taskInfo;
    private int leftTime;
    private bool playsHammer;

    public required SceneObject buildingView { get; init; }
    public required SceneObject finishedView { get; init; }
    public required Label countDownText { get; init; }
    public required PushButton Hurry { get; init; }

    /// <summary>Takes the place of the button with the price where it costs nothing to end the work.</summary>
    public required PushButton costTextFree { get; init; }
    public required CharacterUISkel charactorIcon { get; init; }
    public required Image Thing { get; init; }

    private static UserModel? User => UserModel.Current;

    public void UpdateView()
    {
        // Without a known task and its saved state nothing is touched, and the views stay as they
        // were built.
        if (taskItem is not { } item || taskInfo is not { } task) return;
        leftTime = Builders.TimeLeft(task);
        // A free task stays in the building view even with no time left, so that its button can
        // still be touched. With 0 seconds left, a task with a price goes over to the finished
        // view.
        var isBuilding = task.Status == TaskStatus.Build && (leftTime > 0 || item.buildFree);
        if (!isBuilding)
        {
            // This is reached again on later frames; the check keeps the fades from starting anew
            // once the building view is gone.
            if (!buildingView.IsShown) return;
            buildingView.FadeOut();
            finishedView.FadeIn();
            return;
        }
        (Hurry.Item.Active, costTextFree.Item.Active) = (!item.buildFree, item.buildFree);
        buildCost = item.buildFree ? 0 : CommonConfig.GetBuildTimeCost(leftTime);
        Hurry.Text = $"{buildCost}";
        countDownText.Text = StringUtil.FormatTime(leftTime);
    }

    /// <summary>Ends the work. What is over by now costs nothing.</summary>
    public void OnSpeedUp()
    {
        // A touch during the opening or closing effect is dropped, so a quick second touch cannot
        // pay again.
        if (IsShowingOrHiding()) return;
        // If the task has left the Build status in the meantime, or there is no user, the box
        // closes and nothing is charged.
        if (taskInfo is not { Status: TaskStatus.Build } task || User is not { } user)
        {
            OnClose();
            return;
        }
        // The time is read afresh, because the work may have ended since the price was stored. A
        // stored price of 5 is then not charged. Buy is tried only when both the price and the
        // time are above zero.
        if (buildCost == 0 || Builders.TimeLeft(task) == 0)
        {
            Builders.Finish(user, task.Id);
            UserFile.Write(user);
        }
        else if (!MapDues.Buy(user, buildCost, UseCashSourceType.BuildingSpeedUp, "build", task.Id))
        {
            // The purchase did not go through: the shop opens, and this box closes with Goto
            // instead of OK.
            PopupPanelManager.ShowDiamondShopBox();
            Close(PopupPanelCloseType.Goto);
            return;
        }
        Close(PopupPanelCloseType.OK);
    }

    public void OnClose() => Close();

    protected override void OnEscape() => OnClose();

    protected override void OnShowEffectStart()
    {
        // Data that is not a string leaves taskItem null, and UpdateView then does nothing.
        taskItem = Info.data is string id ? TaskConfig.Current.GetItem(id) : null;
        if (taskItem is { } item)
        {
            taskInfo = User?.GetTaskInfo(item.id);
            charactorIcon.UpdateView(item.buildIcon, "still", loop: true);
            Thing.Sprite = AssetUtility.CreateTaskIcon(item.icon);
            playsHammer = item.buildIcon.StartsWith(Carpenter, StringComparison.Ordinal);
        }
        // Price, time and buttons are set before the base class starts its effect, so the box does
        // not open with the texts of the template.
        UpdateView();
        base.OnShowEffectStart();
    }

    protected override void PlayShowEffectSound()
    {
        if (playsHammer) SoundManager_N.Instance?.Hammering();
        else base.PlayShowEffectSound();
    }

    protected override void OnFrame() => UpdateView();
}
