namespace Velvet.Services;

/// <summary>What the server tells of a friend: a gift they have sent, asked for or got.</summary>
/// <param name="id">Theirs.</param>
/// <param name="time">Seconds of universal time.</param>
public sealed record MessageInfo(FriendModel? friendModel, string id, FriendActionType actionType, string type, int time)
{
    public MessageInfo(string id, FriendActionType actionType, string type, int time) : this(null, id, actionType, type, time) { }
}
