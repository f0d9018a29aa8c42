using Velvet.Sessions;

namespace Velvet.Services;

/// <summary>
/// Two saved games were found, one here and one that a server kept: the player chooses which goes on.
/// It never opens in play, since the game keeps nothing of what a server sends.
/// </summary>
public sealed partial class UserSyncChooseBox : PopupPanel
{
    private const int Unread = -1;
    private const string Key = "UserSyncChooseBox_Server";

    private static JxJSONObject? cacheServerJS;

    /// <summary>What the server was last known to keep.</summary>
    private static (int Level, int Gold, int Star) known = (Unread, Unread, Unread);

    private UserSyncChooseBoxData data = new(JxJSONObject.CreateDict(), null);
    private bool chooseServer;

    static UserSyncChooseBox() => World.OnReset(Forget);

    public static int ServerLevel => Preferences.GetInt(Key + "Level", Unread);
    public static int ServerGold => Preferences.GetInt(Key + "Gold", Unread);
    public static int ServerStar => Preferences.GetInt(Key + "Star", Unread);

    public required Label serverLevelNum { get; init; }
    public required Label serverGoldNum { get; init; }
    public required Label serverStarNum { get; init; }
    public required Label localLevelNum { get; init; }
    public required Label localGoldNum { get; init; }
    public required Label localStarNum { get; init; }

    /// <summary>Whether the server keeps something else than it was last known to.</summary>
    public static bool CheckCanSync(int newLevel, int newGold, int newStar)
    {
        if (known.Level == Unread || known.Gold == Unread || known.Star == Unread) known = (ServerLevel, ServerGold, ServerStar);
        if (known == (newLevel, newGold, newStar)) return false;
        known = (newLevel, newGold, newStar);
        return true;
    }

    /// <summary>Nothing is kept of what a server sends.</summary>
    public static void UpdateCacheServerJS(JxJSONObject js) => JxDebug.Log("CutOff GameServer");

    /// <summary>Offers a copy that waits; false when there is none.</summary>
    public static bool CanShowUserSyncChooseBox(Action<bool> action)
    {
        if (cacheServerJS is not { } copy) return false;
        PopupPanelManager.Show<UserSyncChooseBox>(new UserSyncChooseBoxData(copy, action));
        cacheServerJS = null;
        return true;
    }

    /// <summary>Another player has other games.</summary>
    public static void ResetData()
    {
        Forget();
        StoreKnown();
    }

    /// <summary>The level that the player goes on at.</summary>
    public string SyncConfirmLevel() => (chooseServer ? serverLevelNum : localLevelNum).Text;

    public void OnServer() => Confirm(server: true);
    public void OnLocal() => Confirm(server: false);

    /// <summary>The player has confirmed the choice.</summary>
    public void ConfirmChoose()
    {
        JxDebug.Log("SyncConfirmLeve...Start!!!");
        StoreKnown();
        if (chooseServer)
        {
            JxDebug.Log("SyncConfirmLeve...Mid!!!");
            UserModel.Current?.DeserializeFromJson(data.serverJS, UserDataDeserializeType.ServerOverride);
            GameManager_N.Instance?.OnUserDataUpdated();
        }
        data.TiggerAction(chooseServer);
        JxDebug.Log("SyncConfirmLeve...Before End!!!");
        Close();
    }

    protected override void OnShowEffectStart()
    {
        data = (UserSyncChooseBoxData)Info.data!;
        var copy = data.serverJS;
        UserModel.BringUpToDate(copy, false);
        Fill(
            serverLevelNum,
            serverGoldNum,
            serverStarNum,
            copy["levelStatus"]?.GetInt("level") ?? 0,
            copy.GetInt("cash"),
            copy["starInfo"]?.GetInt("base") ?? 0);
        if (UserModel.Current is { } user) Fill(localLevelNum, localGoldNum, localStarNum, user.CurrMaxLevel + 1, user.Cash, user.StarInfo.Star);
        base.OnShowEffectStart();
    }

    private static void Fill(Label levelLabel, Label goldLabel, Label starLabel, int level, int gold, int star) =>
        (levelLabel.Text, goldLabel.Text, starLabel.Text) = ($"{level}", StringUtil.FormatNum(gold), StringUtil.FormatNum(star));

    private static void Forget() => (cacheServerJS, known) = (null, (Unread, Unread, Unread));

    private static void StoreKnown()
    {
        Preferences.SetInt(Key + "Level", known.Level);
        Preferences.SetInt(Key + "Gold", known.Gold);
        Preferences.SetInt(Key + "Star", known.Star);
    }

    private void Confirm(bool server)
    {
        chooseServer = server;
        PopupPanelManager.Show<UserSyncConfirmBox>(this);
    }
}
