/*
 * Starts one of two kitchen tasks as if building had just begun, and checks that the longer one
 * brings up a notice box whose confirmation turns notifications on.
 */
using Velvet.HomeMap;
using Velvet.Services;

namespace Velvet.Tests.Map;

public sealed class CallTests : MapTest
{
    private const int TasksBefore = 11, Lessons = 40;

    [Theory]
    [InlineData("T_KitchenLayTable", true)]
    [InlineData("T_KitchenHangLamp", false)] // two minutes are soon over
    public void WhoSetsSomebodyToWorkForLongIsOnceOfferedACall(string task, bool isAsked)
    {
        Enter(TasksBefore);
        for (var id = 1; id <= Lessons; id++) User.AddCompletedTutorialId(id);
        User.GetTaskInfo(task).SetStatus(TaskStatus.Build, triggerEvent: false);
        User.GetTaskInfo(task).SBuildTime = (long)TimeUtil.GetUTCTimestamp();
        Steps(300);
        Assert.Equal(isAsked, World.First<NoticeBox>() is not null);
        // The short task has nothing to confirm, so its row ends here, after the check above.
        if (World.First<NoticeBox>() is not { } offer) return;
        offer.OnConfirm();
        Steps(300);
        Assert.True(World.First<NoticeBox>() is null && NotificationManager.IsInstantiated && NotificationManager.IsWanted == true);
    }
}
