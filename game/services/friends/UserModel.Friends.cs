using JxCore;
using Velvet.Services;

namespace Velvet.Players;

/// <summary>The player's friends, as a server tells of them.</summary>
public sealed partial class UserModel
{
    private const string NoList = "-1";

    internal static readonly RecordPart FriendsPart = new()
    {
        Begin = static user => user.ResetFriends(),
        ChangeAccount = static user =>
        {
            user.friendsActionInfo.Clear();
            user.ClearFriendModels();
        },
        Values =
        [
            new("getFriendListLastAccectTime", static user => user.getFriendListLastAccectTime, static (user, value) => user.getFriendListLastAccectTime = value.s),
            new(
                "nextTimeResetGetFriendListTime",
                static user => user.nextTimeResetGetFriendListTime,
                static (user, value) => user.nextTimeResetGetFriendListTime = value.i),
            new("friendModels", static user => Map(user.friendModels, static friend => friend.SerializeToJson()), static (user, value) => user.ReadFriends(value)),
        ],
    };

    /// <summary>Seconds after which the whole list of friends is read again.</summary>
    private const int FORCE_RESET_FRIEND_LIST_GAP_TIME = 43200;

    private readonly Dictionary<string, FriendModel> friendModels = [];
    private readonly Dictionary<FriendActionType, List<MessageInfo>> friendsActionInfo = [];

    /// <summary>Up to where the list of friends is known; "-1" for not at all.</summary>
    public string getFriendListLastAccectTime { get; set; } = NoList;

    /// <summary>When the whole list is due again; -1 for no such time.</summary>
    public int nextTimeResetGetFriendListTime { get; set; } = -1;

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
        _ = list.Entries().ReadEach(UpdateFriend);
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

    public int GetFBFriendCount() => sortedFriend.Count(static friend => friend.IsFbFriend);

    /// <summary>Their ids, for a request.</summary>
    public JxJSONObject GetFriendModelsJson() => JsonParts.From(friendModels.Keys);

    /// <summary>What friends have sent or would like, by its kind.</summary>
    public IReadOnlyList<MessageInfo> GetFriendMessages(FriendActionType actionType) => friendsActionInfo.GetValueOrDefault(actionType) ?? [];

    public void UpdateFriendsByType(FriendActionType actionType, List<MessageInfo> infos)
    {
        friendsActionInfo[actionType] = infos;
        ModelBinder.OnPropChanged(nameof(ModelPropKey.FriendsAction));
    }

    private void MarkFriends(JxJSONObject? list, Action<FriendModel, bool> mark, string told)
    {
        if (list is null) return;
        var marked = list.Texts().ToHashSet();
        foreach (var (id, friend) in friendModels) mark(friend, marked.Contains(id));
        if (CurrUser) EventManager.ExecuteEvent(told, this);
    }

    private FriendModel UpdateFriend(JxJSONObject entry)
    {
        var id = entry.GetString("uid") is { Length: > 0 } uid ? uid : throw new FormatException("A friend without an id");
        var (level, avatar) = (entry.GetInt("level"), entry.GetInt("avatarId"));
        if (!friendModels.TryGetValue(id, out var friend)) friendModels[id] = friend = new(this);
        friend.Id = id;
        friend.MaxLevel = level;
        friend.Name = entry.GetString("name", "");
        (friend.FbName, friend.FbId) = (entry.GetString("fbName", ""), entry.GetString("fbId", ""));
        (friend.AvatarId, friend.MaxRoom, friend.IsFbFriend) = (avatar, entry.GetString("maxRoom", ""), entry.GetBool("isFbFriend"));
        return friend;
    }

    private void ReadFriends(JxJSONObject records)
    {
        foreach (var friend in records.Members().Select(static member => member.Value).ReadEach(ReadFriend)) friendModels[friend.Id] = friend;
        SortFriends();
    }

    private FriendModel ReadFriend(JxJSONObject record)
    {
        var friend = new FriendModel(this);
        friend.DeserializeFromJson(record);
        return friend;
    }

    private void ResetFriends()
    {
        friendModels.Clear();
        friendsActionInfo.Clear();
        sortedFriend = [];
        (getFriendListLastAccectTime, nextTimeResetGetFriendListTime) = (NoList, -1);
    }
}
