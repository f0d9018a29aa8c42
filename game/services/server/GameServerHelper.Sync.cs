using Velvet.Sessions;

namespace Velvet.Services;

/// <summary>Keeps a copy of the player's game at the server, and notices one there that is further ahead.</summary>
public sealed partial class GameServerHelper
{
    /// <summary>Tables whose versions lie in the same hundred are alike.</summary>
    private const int TableSteps = 100;

    /// <summary>Seconds between two copies, also when one has failed: while somebody plays, something changes all the time.</summary>
    private const float SyncInterval = 5;

    private float syncDue;

    public bool IsSyncing { get; private set; }

    /// <summary>False while an answer is on its way.</summary>
    public bool SyncCurrUserData()
    {
        if (IsSyncing || User is null) return false;
        IsSyncing = true;
        Send(CreateSyncCheckUserDataRequest(User), (_, _, res) =>
        {
            if (res is null) TryAgain();
            else Compare(res);
        });
        return true;
    }

    /// <summary>Of somebody who only tries things out no copy is kept.</summary>
    private void SyncChanges()
    {
        if (Clock.RealNow < syncDue || User is { IsTrial: true } || GameManager_N.Instance is not { UserDataSyncIsDirty: true } game) return;
        game.UserDataSyncIsDirty = !SyncCurrUserData();
        syncDue = Clock.RealNow + SyncInterval;
    }

    private static GameServerRequestBaseItem CreateSyncCheckUserDataRequest(UserModel user) =>
        new() { cmd = GameServerRequestCmd.userSyncCheck, message = CreateUserBaseMessage(user).ToString() };

    private static GameServerRequestBaseItem CreateDownloadUserDataRequest(UserModel user) =>
        new() { cmd = GameServerRequestCmd.user, message = CreateUserBaseMessage(user).ToString() };

    private static GameServerRequestBaseItem CreateUploadUserDataRequest(UserModel user, UserDataSerializeType type) =>
        new() { cmd = GameServerRequestCmd.save, message = user.SerializeToJson(type).ToString() };

    private void Compare(JxJSONObject copy)
    {
        IsSyncing = false;
        if (GameManager_N.Instance is not { User: { } user } game) return;
        if (!IsCurrUserRequest(copy)) game.MarkSyncUserData();
        else if (user.ConfigVersion / TableSteps < copy.GetInt("configVersion") / TableSteps || copy.GetInt("dataVersion") > UserModel.dataVersion)
            game.ShowVersionLow();
        else if (!IsAhead(copy, user)) Upload(user);
        else if (UserSyncChooseBox.CheckCanSync(copy["levelStatus"]!.GetInt("level"), copy.GetInt("cash"), copy.GetInt("star"))) Download(user);
    }

    private static bool IsAhead(JxJSONObject copy, UserModel user)
    {
        var (level, next) = (copy["levelStatus"]?.GetInt("level") ?? 0, user.CurrMaxLevel + 1);
        return level > next || level == next && copy.GetInt("syncNum") > user.SyncNum;
    }

    /// <summary>What could not be sent is still to be sent.</summary>
    private void Upload(UserModel user)
    {
        if (!user.SyncIsDirty) return;
        (IsSyncing, user.SyncIsDirty, user.IsBeingSent) = (true, false, true);
        Send(CreateUploadUserDataRequest(user, UserDataSerializeType.ServerFull), (ret, _, res) =>
        {
            IsSyncing = user.IsBeingSent = false;
            if (ret != Success)
            {
                user.SyncIsDirty = true;
                TryAgain();
            }
            else if (IsCurrUserRequest(res)) user.SyncNum = res!.GetInt("syncNum", user.SyncNum);
        });
    }

    private void Download(UserModel user)
    {
        IsSyncing = true;
        Send(CreateDownloadUserDataRequest(user), (_, _, res) =>
        {
            IsSyncing = false;
            if (IsCurrUserRequest(res)) UserSyncChooseBox.UpdateCacheServerJS(res!);
        });
    }

    /// <summary>A server that fails, or keeps silent, is asked again without waiting for the next change.</summary>
    private void TryAgain()
    {
        (IsSyncing, syncDue) = (false, Clock.RealNow + SyncInterval);
        GameManager_N.Instance?.MarkSyncUserData();
    }
}
