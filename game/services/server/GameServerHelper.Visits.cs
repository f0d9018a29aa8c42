namespace Velvet.Services;

/// <summary>Who comes by at the player's trees, and where the player goes.</summary>
public sealed partial class GameServerHelper
{
    /// <summary>Comes with what the server tells of the neighbour; with none when it keeps silent.</summary>
    public const string VisitFinishedEvent = "GameServerHelperVisitFinishedEvent";

    public bool IsCurrUserVisiting { get; private set; }

    /// <summary>Goes to somebody's house; one visit at a time.</summary>
    public void CurrUserVisit(string vid)
    {
        if (IsCurrUserVisiting) return;
        IsCurrUserVisiting = true;
        Send(
            new() { cmd = GameServerRequestCmd.visit, message = Message("vid", vid).ToString() },
            (_, _, res) => CurrUserVisitFinished(res),
            GameConfig.VISIT_WAIT_SERVER_TIME_LENGTH);
    }

    /// <summary>How many visitors there have been in all.</summary>
    public void GetVisitCount() => Ask(GameServerRequestCmd.getVisits, CreateCurrUserBaseMessage(), static (_, _, res) =>
    {
        if (res is null || User is not { } user) return;
        user.currentVisitCount = res.GetInt("visits", user.currentVisitCount);
        VantorSocial.Instance?.TryVisitorAchievement(user.currentVisitCount);
    });

    /// <summary>Who has been at the wishing tree of the map that the player is on.</summary>
    public void GetVisitInfo()
    {
        var type = HomeMap.WishingTreeModel.GetCurrentTreeType();
        if (User?.GetDataModel<HomeMap.WishingTreeModel>() is not { } trees || !HomeMap.WishingTreeModel.IsUnlock(type)) return;
        var message = Message("type", (int)type);
        message["visits"] = trees.GetVisitsNum(type);
        Ask(GameServerRequestCmd.getVisitsInfo, message, static (_, _, res) =>
        {
            if (res is null || User is not { } user) return;
            user.GetDataModel<HomeMap.WishingTreeModel>()?.GetVisitsInfoResult(res);
            UserFile.Write(user);
        });
    }

    private void CurrUserVisitFinished(JxJSONObject? res)
    {
        IsCurrUserVisiting = false;
        if (User is { } user) user.visitOtherCount++;
        EventManager.ExecuteEvent(VisitFinishedEvent, res);
    }
}
