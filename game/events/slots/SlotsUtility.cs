namespace Velvet.Activities;

/// <summary>What the slot machine shows and pays. Symbol 0 is the crown.</summary>
public static class SlotsUtility
{
    /// <summary>The level from which it stands at home.</summary>
    public const int levelUnlock = 6;
    public const int Symbols = 6;

    private const string Source = "slots-machine";

    /// <summary>How likely each symbol is, by reel.</summary>
    private static readonly int[][] ItemProbabilitys = [[2, 10, 8, 12, 16, 25], [5, 5, 8, 15, 18, 22], [2, 5, 5, 10, 10, 25]];

    /// <summary>Coins by symbol, for one, two or three of it.</summary>
    private static readonly int[][] ItemPrizeConfig = [[0, 0, 5000], [0, 0, 2000], [0, 0, 1000], [0, 0, 700], [0, 0, 500], [100, 200, 300]];

    public static int PrizeOf(int symbol, int count) => ItemPrizeConfig[symbol][count - 1];

    public static int PrizeOf(IReadOnlyList<int> results) =>
        results.GroupBy(static symbol => symbol).Sum(static alike => PrizeOf(alike.Key, alike.Count()));

    /// <summary>The first symbol has one chance more than its weight.</summary>
    public static int RandomResult(int column)
    {
        var weights = ItemProbabilitys[column];
        var left = JxRandom.Next(weights.Sum() + 1);
        for (var symbol = 0; symbol < weights.Length; symbol++)
        {
            left -= weights[symbol];
            if (left < 1) return symbol;
        }
        return 0;
    }

    /// <summary>
    /// Draws three symbols, takes the price and credits what they pay, in one save: the reels only show it.
    /// None when the gems do not suffice.
    /// </summary>
    public static int[]? Draw(int gems)
    {
        if (PlayerData.current is not { } player || player.gemCount < gems) return null;
        int[] results = [.. Enumerable.Range(0, ItemProbabilitys.Length).Select(RandomResult)];
        player.Receive(RewardType.CurrencyGem, -gems, Source);
        if (PrizeOf(results) is > 0 and var coins) player.Receive(RewardType.CurrencyCoin, coins, Source);
        player.PlaySlotsNumber++;
        Model.Instance.Save();
        return results;
    }
}
