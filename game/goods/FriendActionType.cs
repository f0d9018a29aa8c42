namespace Velvet.GoodsCore;

/// <summary>What friends do for each other.</summary>
public enum FriendActionType
{
    None,
    Send,
    Accept,
    Ask,
}
