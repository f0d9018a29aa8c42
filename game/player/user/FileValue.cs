namespace Velvet.Players;

/// <summary>A plain value in the player's file. A missing one leaves what a new player has.</summary>
internal sealed record FileValue(string Key, Func<UserModel, JxJSONObject?> Write, Action<UserModel, JxJSONObject> Read)
{
    /// <summary>It is written for the server too, but never read back from there.</summary>
    public bool GoesToServer { get; init; }
}
