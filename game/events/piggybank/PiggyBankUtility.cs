namespace Velvet.Activities;

/// <summary>The gems in the piggy bank belong to who buys it.</summary>
public static class PiggyBankUtility
{
    private const int Day = 86400;

    /// <summary>By level: the gems that it has to hold before it can be smashed, and the seconds that it stays away afterwards.</summary>
    private static readonly (int Least, int Wait)[] Levels = [(60, 0), (200, Day), (400, 2 * Day), (500, 3 * Day), (850, Day)];

    /// <summary>The player's bank has this level and is full enough.</summary>
    public static bool CanSmash(int level) => PlayerData.current?.piggyBankData is { } bank && bank.level == level && bank.gemCount >= Levels[level - 1].Least;

    /// <summary>Gives all that is in it; a larger bank takes its place. The caller saves.</summary>
    internal static void Empty(PlayerData player)
    {
        var bank = player.piggyBankData;
        player.Receive(RewardType.CurrencyGem, bank.gemCount, "piggy-bank");
        (bank.gemCount, bank.missingCount) = (0, 0);
        bank.nextLevelAvailaibleTime = DateTimeUtility.ToText(DateTimeUtility.GetUtcNow().AddSeconds(Levels[bank.level - 1].Wait));
        if (bank.level == Levels.Length) bank.smashLvl5Flag = true;
        else bank.level++;
    }
}
