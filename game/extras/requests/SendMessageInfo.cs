namespace Velvet.Extras;

/// <summary>A message to friends: what they are sent or asked for, which panel comes back afterwards, and who is told that it is done.</summary>
public sealed record SendMessageInfo(Type? backType, object? data, FriendActionType actionType, string type, Func<object?, bool>? exitEvent);
