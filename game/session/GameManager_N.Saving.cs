namespace Velvet.Sessions;

/// <summary>The player's file: read at the start, written whenever something would be lost.</summary>
public sealed partial class GameManager_N
{
    /// <summary>Brings the player of the file, or a new one.</summary>
    public void InitUser()
    {
        var user = User = UserFile.Load(out var isNew);
        NewInstallUser = isNew;
        user.OnUserLogin(launch: true);
        // The last run has not heard whether the server has everything.
        if (user.SyncIsDirty) MarkSyncUserData();
        Deals.Settle();
    }

    /// <summary>False when there is nobody to save, or when it failed.</summary>
    public bool SaveData() => User is { } user && UserFile.Write(user);

    public void OnUserDataUpdated() => SaveData();
}
