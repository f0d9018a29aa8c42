using Velvet.Activities;

namespace Velvet.Services;

/// <summary>What the server says of the runs of activities. In play their calendar stands in the game.</summary>
public sealed partial class GameServerHelper
{
    /// <summary>Asks which activities run, and closes those of the game that do not.</summary>
    public void GetVaildActivityIDs(JxJSONObject clientActivityIDs)
    {
        var message = Message("timeZone", TimeUtil.GetLocalTimeZone());
        message["level"] = User?.CurrMaxLevel ?? 0;
        message["clientActivityIDs"] = clientActivityIDs;
        Ask(GameServerRequestCmd.getVaildActivityIDs, message, static (_, _, res) =>
        {
            if (IsCurrUserRequest(res)) ActivityManager.Instance?.OnResponseActivityList(res!["activityIDs"]);
        });
    }

    public void GetActivityInfo(JxJSONObject idList)
    {
        var message = Message("timeZone", TimeUtil.GetLocalTimeZone());
        message["activityIDs"] = idList;
        Ask(GameServerRequestCmd.getActivityInfo, message, static (_, _, res) =>
        {
            if (IsCurrUserRequest(res) && res!["activities"] is { } activities)
                ActivityManager.Instance?.UpdateActivitiesInfo(activities, res.GetLong("serverTime"));
        });
    }

    /// <summary>Asks for others who race. Nothing in play does: the race finds its rivals among the neighbours.</summary>
    public void GetEventCRobotsInfo(int robotsCount) => Ask(GameServerRequestCmd.getEventCRobotsInfo, Message("num", robotsCount));
}
