using Velvet.Services;

namespace Velvet.Players;

/// <summary>Who the player is to a server, and their friends.</summary>
public sealed partial class UserModel
{
    private const string NoList = "-1";

    /// <summary>Seconds after which the whole list of friends is read again.</summary>
    private const int FORCE_RESET_FRIEND_LIST_GAP_TIME = 43200;

    private readonly HashSet<string> changeDevIds = [];
    private readonly Dictionary<string, FriendModel> friendModels = [];
    private string deviceId = "", socialId = "";

    public string devId
    {
        get => deviceId;
        set
        {
            deviceId = value;
            if (!CurrUser) return;
            ChangeUID();
            EventManager.ExecuteEvent(DEVIDChangeEvent, value);
        }
    }

    public string fbId
    {
        get => socialId;
        set
        {
            socialId = value;
            if (!CurrUser) return;
            (got1stConnGiftServer, fbName) = (Got1stConnGiftState.Unknow, "");
            MarkChanged();
            ChangeUID();
        }
    }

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

    public void ClearFriendModels()
    {
        (getFriendListLastAccectTime, nextTimeResetGetFriendListTime) = (NoList, -1);
        friendModels.Clear();
        SortFriends();
    }

    /// <summary>Takes in a server's list: all friends after <see cref="ClearFriendModels"/>, otherwise those who have changed.</summary>
    public void UpdateFriendModels(JxJSONObject? list)
    {
        var isWhole = getFriendListLastAccectTime == NoList;
        if (isWhole) friendModels.Clear();
        else if (list is not { count: > 0 }) return;
        foreach (var entry in list.Entries())
        {
            if (entry.GetString("uid", "") is not { Length: > 0 } id) continue;
            if (!friendModels.TryGetValue(id, out var friend)) friendModels[id] = friend = new(this);
            friend.Id = id;
            friend.MaxLevel = entry.GetInt("level");
            friend.Name = entry.GetString("name", "");
            (friend.FbName, friend.FbId) = (entry.GetString("fbName", ""), entry.GetString("fbId", ""));
            (friend.AvatarId, friend.MaxRoom, friend.IsFbFriend) = (entry.GetInt("avatarId"), entry.GetString("maxRoom", ""), entry.GetBool("isFbFriend"));
        }
        SortFriends();
    }

    /// <summary>The friends who have been sent a gift; nothing changes without a list.</summary>
    public void UpdateGiftSended(JxJSONObject? list) => MarkFriends(list, static (friend, isIn) => friend.GiftSended = isIn, UpdateGiftSendEvent);

    /// <summary>The friends who have been asked for one.</summary>
    public void UpdateGiftAsked(JxJSONObject? list) => MarkFriends(list, static (friend, isIn) => friend.GiftAsked = isIn, UpdateGiftAskedEvent);

    /// <summary>Those of a kind to whom something can still be done, the farthest first.</summary>
    public List<FriendModel> GetFriendsByType(FriendActionType actionType, FriendType friendType) =>
    [
        .. sortedFriend.Where(friend => friend.isFriendType(friendType) && actionType switch
        {
            FriendActionType.None => true,
            FriendActionType.Ask => !friend.GiftAsked,
            FriendActionType.Send => !friend.GiftSended,
            _ => false,
        }),
    ];

    /// <summary>Twice a day the next list is a whole one. A time that lies too far ahead, as after a change of the clock, is brought back.</summary>
    public void RefreshNextTimeResetGetFriendListTime()
    {
        var now = (int)TimeUtil.GetUTCTimestamp(second: true);
        var isSet = nextTimeResetGetFriendListTime != -1;
        if (isSet && nextTimeResetGetFriendListTime < now) getFriendListLastAccectTime = NoList;
        else if (isSet && nextTimeResetGetFriendListTime <= now + FORCE_RESET_FRIEND_LIST_GAP_TIME) return;
        nextTimeResetGetFriendListTime = now + FORCE_RESET_FRIEND_LIST_GAP_TIME;
    }

    /// <summary>Another account plays on: what belonged to the last one is asked for anew.</summary>
    public void ChangeUID()
    {
        UserSyncChooseBox.ResetData();
        MailManager.current.ClearServerMails();
        MailManager.current.RequestMailList(questAll: true);
        ClearFriendModels();
        lastVisitCount = -1;
        taskLastAndNewState.Reset();
        SyncNum = -1;
        GameServerHelper.Instance?.GetFrequentlyUpdateData();
        GameServerHelper.Instance?.GetVisitInfo();
        ChangeDataModelsUID();
        EventManager.ExecuteEvent(UIDChangeEvent);
    }

    private void MarkFriends(JxJSONObject? list, Action<FriendModel, bool> mark, string told)
    {
        if (list is null) return;
        var marked = list.Texts().ToHashSet();
        foreach (var (id, friend) in friendModels) mark(friend, marked.Contains(id));
        if (CurrUser) EventManager.ExecuteEvent(told, this);
    }

    private void ResetAccount()
    {
        (SyncNum, SyncIsDirty) = (-1, false);
        (deviceId, socialId, fbName, loginPlatform) = ("", "", "", PlatformType.None);
        got1stConnGiftServer = Got1stConnGiftState.Unknow;
        ClearDirtyPayload();
        changeDevIds.Clear();
        friendModels.Clear();
        sortedFriend = [];
        (getFriendListLastAccectTime, nextTimeResetGetFriendListTime) = (NoList, -1);
        (currentVisitCount, visitOtherCount, lastVisitCount) = (0, 0, -1);
    }
}
