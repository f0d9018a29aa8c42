namespace Dressup;

/// <summary>What a chapter brings once its story has been told. It is owed until the player takes it.</summary>
public static class DecorCompletedReward
{
    /// <summary>Seconds without the need of lives.</summary>
    public const int Lives = 1800;
    public const int Coins = 500;

    private const string Source = "finish-dressup";

    public static bool IsOwed => PlayerData.current is { dressupData.owedChapterId.Length: > 0 };

    /// <summary>Gives it once, in one save.</summary>
    public static bool Grant(int multiplier)
    {
        if (!IsOwed) return false;
        var player = PlayerData.current!;
        player.Receive(RewardType.CurrencyStaminaInf, multiplier * Lives, Source);
        player.Receive(RewardType.CurrencyCoin, multiplier * Coins, Source);
        player.dressupData.owedChapterId = "";
        Model.Instance.Save();
        return true;
    }
}
