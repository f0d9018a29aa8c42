using Velvet.Services;

namespace Velvet.Players;

/// <summary>Who the player is to a server, and their friends.</summary>
public sealed partial class UserModel
{
    private const string NoList = "-1";

    private readonly HashSet<string> changeDevIds = [];
    private readonly Dictionary<string, FriendModel> friendModels = [];

    public string devId { get; private set; } = "";
    public string fbId { get; private set; } = "";
    public string fbName { get; private set; } = "";
    public PlatformType loginPlatform { get; private set; }

    /// <summary>The number of the copy that the server has; -1 for none.</summary>
    public int SyncNum { get; set; }

    /// <summary>There are changes that the server doesn't know.</summary>
    public bool SyncIsDirty { get; set; }
    public Got1stConnGiftState got1stConnGiftServer { get; set; }

    /// <summary>The gift for the first social login was given on this device.</summary>
    public bool got1stConnGiftClient { get; set; }

    /// <summary>Up to where the list of friends is known; "-1" for not at all.</summary>
    public string getFriendListLastAccectTime { get; set; } = NoList;

    /// <summary>When the whole list is due again; -1 for no such time.</summary>
    public int nextTimeResetGetFriendListTime { get; set; } = -1;
    public int currentVisitCount { get; set; }
    public int visitOtherCount { get; set; }

    /// <summary>-1 before the first visits are known.</summary>
    public int lastVisitCount { get; set; } = -1;

    /// <summary>The friends who have come farthest first.</summary>
    public FriendModel[] sortedFriend { get; private set; } = [];

    public void SortFriends()
    {
        sortedFriend = [.. friendModels.Values.OrderByDescending(static friend => friend.MaxLevel)];
        EventManager.ExecuteEvent(FRIEND_LIST_CHANGE_EVENT, this);
    }

    private void ResetAccount()
    {
        (SyncNum, SyncIsDirty) = (-1, false);
        (devId, fbId, fbName, loginPlatform) = ("", "", "", PlatformType.None);
        got1stConnGiftServer = Got1stConnGiftState.Unknow;
        ClearDirtyPayload();
        changeDevIds.Clear();
        friendModels.Clear();
        sortedFriend = [];
        (getFriendListLastAccectTime, nextTimeResetGetFriendListTime) = (NoList, -1);
        (currentVisitCount, visitOtherCount, lastVisitCount) = (0, 0, -1);
    }
}
