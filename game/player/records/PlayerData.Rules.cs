using JxCore;

namespace Velvet.Players;

/// <summary>What changes the record. Public methods save it at once, unless they say that the caller does.</summary>
public sealed partial class PlayerData
{
    public const string playerDataFileName = "playerdata.txt";
    public const string dataVersion = "1.2";

    /// <summary>What a new player has.</summary>
    public const int FirstCoins = 350;
    private const int NeverPurchased = -5;

    /// <summary>The level that counts while no record is loaded.</summary>
    private const int LevelWithoutRecord = 10;

    static PlayerData() => World.OnReset(static () => current = null);

    /// <summary>How much came or went, of what, and where it comes from or what it is spent on.</summary>
    internal static event Action<PlayerData, CurrencyType, int, string>? PurseChanged;

    /// <summary>Lives, and free turns of the wheel: members have more of both.</summary>
    public static int MaxStaminaCount => current?.isSeniorMember is true ? 6 : 5;
    public static int MaxFreeSpinCount => current?.isSeniorMember is true ? 3 : 1;

    /// <summary>The loaded record; none before the start has come that far.</summary>
    public static PlayerData? current { get; set; }

    /// <summary>Records lie beside the folder of the player's data, under a name that begins with that of the folder.</summary>
    public static string GetFilePath() => Folders.PlayerData + playerDataFileName;

    public static int GetLevel() => current?.match3Data.level ?? LevelWithoutRecord;

    /// <summary>Whether a room to fix comes next, in place of a level.</summary>
    public static bool MiniGame() => current is { } player && MiniGameDataTable.Instance?.GetData(player.mainLevel) is not null;

    public bool IsNoAds() => noAds;

    public void AddCoin(int count, string item)
    {
        ChangeCoins(count, item);
        Model.Instance.Save();
    }

    public void AddGem(int count, string item)
    {
        ChangeGems(count, item);
        Model.Instance.Save();
    }

    /// <summary>Coins and gems in one save.</summary>
    public void Earn(int coins, int gems, string item)
    {
        if (coins != 0) ChangeCoins(coins, item);
        if (gems != 0) ChangeGems(gems, item);
        Model.Instance.Save();
    }

    /// <summary>Goes on to the next level, or from a room that was fixed. The caller saves.</summary>
    public void Advance(bool isLevel)
    {
        mainLevel++;
        if (!isLevel) return;
        match3Data.level++;
        match3Data.turnPlay = 0;
        UserModel.Current?.LevelStatus.Follow();
    }

    public void AddStamina(int count)
    {
        stamina.Add(count, ignoreInfinity: false);
        Model.Instance.Save();
    }

    /// <summary>An item says, for measuring, where coins or gems come from or what they are spent on.</summary>
    internal void ChangeCoins(int count, string item)
    {
        cointCount = Math.Max(cointCount + count, 0);
        ModelBinder.OnPropChanged(nameof(ModelPropKey.UserCash), cointCount);
        PurseChanged?.Invoke(this, CurrencyType.Coin, count, item);
        GlobalEventObserver.InvokeChangeCoinEvent(count);
        UserModel.Current?.MarkChanged();
    }

    private void ChangeGems(int count, string item)
    {
        gemCount = Math.Max(gemCount + count, 0);
        tempData.earnedGemCount += count;
        PurseChanged?.Invoke(this, CurrencyType.Gem, count, item);
        GlobalEventObserver.InvokeChangeGemEvent(count);
    }

    /// <summary>The next level is this one, wherever the player was before.</summary>
    internal void GoOnAt(int level)
    {
        (match3Data.level, match3Data.turnPlay) = (Math.Max(level, 1), 0);
        mainLevel = MiniGameDataTable.Instance?.GetMainLevel(match3Data.level) ?? match3Data.level;
    }

    internal static PlayerData ForNewPlayer()
    {
        var now = DateTimeUtility.ToText(DateTimeUtility.GetNow());
        var player = new PlayerData
        {
            userDataVersion = dataVersion,
            localFirstActiveTime = now,
            localLastActiveTime = now,
            enterGameTimeCount = 1,
            cointCount = FirstCoins,
            weeklyPackPurchaseNo = NeverPurchased,
            monthlyPackPurchaseNo = NeverPurchased,
            halloweenPackPurchaseNo = NeverPurchased,
            isMigrateToNewM3Core = true,
            stamina = { count = MaxStaminaCount },
        };
        player.dressupData.Initialize();
        return player;
    }
}
