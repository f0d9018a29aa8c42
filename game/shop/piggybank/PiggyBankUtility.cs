namespace Velvet.Shop;

/// <summary>
/// The gems in the piggy bank belong to who buys it. A bank that is full enough can be smashed for a day, then it rests for half a day.
/// Who lets such days pass falls back to a smaller one.
/// </summary>
public static class PiggyBankUtility
{
    /// <summary>The level from which the bank exists.</summary>
    public const int levelToShow = 12;
    public const int periodDuration = Day, periodCooldown = Day / 2;

    private const int Day = 86400, LongestWait = 3 * Day;
    private const float Past = -0.0001f;

    /// <summary>So many missed days end the smallest bank for good.</summary>
    private const int MostMissed = 6;
    private const int MissedOfLargest = 3;

    /// <summary>By the bank's level.</summary>
    private static readonly Bank[] Banks =
    [
        new(Bonus: new(8, 10), Smash: new(60, 80), Wait: 0),
        new(Bonus: new(20, 30), Smash: new(200, 250), Wait: Day),
        new(Bonus: new(35, 40), Smash: new(400, 500), Wait: 2 * Day),
        new(Bonus: new(35, 40), Smash: new(500, 650), Wait: 3 * Day),
        new(Bonus: new(40, 50), Smash: new(850, 1000), Wait: Day),
    ];

    /// <summary>The day on which it can be smashed. When that is missed, the whole bank is kept as it was.</summary>
    private static readonly TimedPart<PiggyBankData> Period = new(
        nameof(PiggyBankData.removed),
        nameof(PiggyBankData.enterPeriod),
        nameof(PiggyBankData.smashLvl5Flag),
        nameof(PiggyBankData.level),
        nameof(PiggyBankData.gemCount),
        nameof(PiggyBankData.missingCount),
        nameof(PiggyBankData.nextLevelAvailaibleTime),
        nameof(PiggyBankData.periodExpireTime),
        nameof(PiggyBankData.periodAvailableTime))
    {
        Kind = TimeKind.Event,
        Own = static bank => bank.time,
        Time = static bank => bank.enterPeriod ? Lasting.Until(bank.periodExpireTime, periodDuration) : default,
        Move = static (bank, seconds) =>
            (bank.periodExpireTime, bank.periodAvailableTime) = (Lasting.Later(bank.periodExpireTime, seconds), Lasting.Later(bank.periodAvailableTime, seconds)),
    };

    private static PiggyBankData Data => PlayerData.current!.piggyBankData;

    /// <summary>It stands at home, and won levels feed it.</summary>
    public static bool Available()
    {
        if (PlayerData.current is not { piggyBankData: { removed: false } bank } player || player.match3Data.level < levelToShow) return false;
        if (Get_RemainingTime_To_NextLevelCountDown() > 0) return false;
        return Get_RemainingTime_To_PeriodExpired() > 0 || bank.periodExpireTime.Length == 0 || Get_RemainingTime_To_PeriodAvailable() <= 0;
    }

    public static bool CanSmash() => PlayerData.current is not null && Data.gemCount >= GetSmashRange(Data.level).min;

    /// <summary>The player's bank has this level and is full enough.</summary>
    public static bool CanSmash(int level) => PlayerData.current?.piggyBankData.level == level && CanSmash();

    /// <summary>The gems that a won level brings.</summary>
    public static IntegerRange GetBonusRange(int level) => At(level).Bonus;

    /// <summary>The gems that it has to hold before it can be smashed, and the most that it can hold.</summary>
    public static IntegerRange GetSmashRange(int level) => At(level).Smash;

    public static string GetIapProductId() => $"piggy_bank_{Math.Clamp(Data.level, 1, Banks.Length)}";
    public static float GetIapDefaultPriceUsd() => IAPManager.GetProductDefinition(GetIapProductId())!.priceInUSD;

    /// <summary>Seconds until it comes back after it was smashed. The two smallest never stay away.</summary>
    public static float Get_RemainingTime_To_NextLevelCountDown() => Data.level <= 2 ? Past : Until(Data.nextLevelAvailaibleTime, LongestWait);
    public static float Get_RemainingTime_To_PeriodExpired() => Period.Left(Data) is > 0 and var left ? left : Past;
    public static float Get_RemainingTime_To_PeriodAvailable() => Until(Data.periodAvailableTime, periodDuration + periodCooldown);

    /// <summary>Brings the bank up to date whenever the player comes home: counts a day that was missed, and begins the next.</summary>
    public static void Initialize()
    {
        // While the store asks about a purchase, the day of the bank does not end.
        if (PlayerData.current is null || IAPManager.IsAsking) return;
        // This also brings back a bank whose day only a wrong clock has ended.
        if (Get_RemainingTime_To_PeriodExpired() > 0) return;
        if (Data.nextLevelAvailaibleTime.Length == 0) Data.nextLevelAvailaibleTime = InSeconds(-1);
        if (Get_RemainingTime_To_NextLevelCountDown() > 0 || !CanSmash()) return;
        var rests = Get_RemainingTime_To_PeriodAvailable() > 0;
        if (Data.enterPeriod)
        {
            Period.SetAside(Data);
            OnSmashMissed();
        }
        if (!rests) StartPeriod();
    }

    /// <summary>A won level feeds the pig of a player who has one. The caller saves.</summary>
    public static PigMeal? Feed()
    {
        if (!Available()) return null;
        var (before, gems) = (Data.gemCount, GetBonusRange(Data.level).GetRandom());
        OnStash(gems);
        return new(before, gems, Data.gemCount);
    }

    /// <summary>Gems go in, as far as there is room. The caller saves.</summary>
    public static void OnStash(int bonusGemCount)
    {
        var (least, most) = (GetSmashRange(Data.level).min, GetSmashRange(Data.level).max);
        if (Data.gemCount < least && Data.gemCount + bonusGemCount >= least) StartPeriod();
        Data.gemCount = Math.Min(Data.gemCount + bonusGemCount, most);
    }

    /// <summary>It is empty again, and a larger one takes its place.</summary>
    public static void OnSmashSucessful()
    {
        (Data.gemCount, Data.missingCount) = (0, 0);
        // Smaller banks that were set aside do not come back.
        Data.time.others = [];
        Data.nextLevelAvailaibleTime = InSeconds(At(Data.level).Wait);
        if (Data.level >= Banks.Length) Data.smashLvl5Flag = true;
        else Data.level++;
    }

    public static void OnSmashMissed()
    {
        Data.enterPeriod = false;
        Data.missingCount++;
        switch (Data.level)
        {
            case 1:
                Data.removed |= Data.missingCount >= MostMissed;
                break;
            case 3 or 4:
                (Data.level, Data.gemCount) = (2, 0);
                break;
            case 5:
                (Data.level, Data.gemCount) = (4, GetSmashRange(4).max);
                if (!Data.smashLvl5Flag || Data.missingCount < MissedOfLargest) break;
                (Data.smashLvl5Flag, Data.level, Data.gemCount) = (false, 2, 0);
                break;
        }
    }

    public static void StartPeriod()
    {
        Period.Begin(Data);
        Data.enterPeriod = true;
        Data.periodExpireTime = InSeconds(periodDuration);
        Data.periodAvailableTime = InSeconds(periodDuration + periodCooldown);
    }

    /// <summary>So many gems of it were paid for; the caller saves. The store may have taken so long that others came in, or that it has shrunk to a smaller bank.</summary>
    public static void Break(int level, int gems)
    {
        if (Data.level != level) return;
        var left = Math.Max(Data.gemCount - gems, 0);
        OnSmashSucessful();
        Data.gemCount = left;
    }

    private static Bank At(int level) => Banks[Math.Clamp(level, 1, Banks.Length) - 1];
    private static string InSeconds(float seconds) => DateTimeUtility.ToText(DateTimeUtility.GetUtcNow().AddSeconds(seconds));
    private static float Until(string time, int longest) => NotedMoment.Until(time, DateTimeUtility.GetUtcNow(), longest) is > 0 and var left ? left : Past;

    private sealed record Bank(IntegerRange Bonus, IntegerRange Smash, int Wait);
}
