/*
 * Writes the level, the gems and the next important time of the piggy bank to three labels in
 * every frame, and offers methods that smash, fill or reset the bank. Those methods only change
 * the player's data; the labels follow because OnFrame reads it again. Bank looks the data up at
 * each use, so the new object from ResetPiggyBank is seen without further steps.
 */
using System.Text;
using Velvet.Shop;

namespace Velvet.Developer;

/// <summary>Shows what the piggy bank of the present player is about to do, and lets it be smashed for nothing.</summary>
public sealed class PiggyBankTest : Component
{
    private readonly StringBuilder sb = new();

    public required Label levelText { get; init; }
    public required Label gemText { get; init; }
    public required Label timetext { get; init; }

    private static PiggyBankData Bank => PlayerData.current!.piggyBankData;

    public void Smash()
    {
        if (PiggyBankUtility.Available() && PiggyBankUtility.CanSmash()) PiggyBankUtility.OnSmashSucessful();
        else JxDebug.LogWarning("Can not smash");
    }

    /// <summary>What a won level brings.</summary>
    public void Stash() => PiggyBankUtility.OnStash(PiggyBankUtility.GetBonusRange(Bank.level).GetRandom());

    public void ResetPiggyBank() => PlayerData.current!.piggyBankData = new();

    protected override void OnFrame()
    {
        var range = PiggyBankUtility.GetSmashRange(Bank.level);
        levelText.Text = TellLevel();
        // Gems held, then both ends of the smash range: 120 gems and a range of 100 to 300 give
        // "120/100/300".
        gemText.Text = $"{Bank.gemCount}/{range.min}/{range.max}";
        timetext.Text = TellTime();
    }

    private static string TellLevel() => $"Lvl {Bank.level}";

    private string TellTime()
    {
        // The order counts: a running countdown to the next level hides the other cases, and the
        // wait for a period is asked for only when the bank can't be smashed.
        if (PiggyBankUtility.Get_RemainingTime_To_NextLevelCountDown() is > 0 and var next) return Tell("Next level available in : ", next);
        if (PiggyBankUtility.CanSmash()) return Tell("Period Duration : ", PiggyBankUtility.Get_RemainingTime_To_PeriodExpired());
        return PiggyBankUtility.Get_RemainingTime_To_PeriodAvailable() is > 0 and var rest ? Tell("Available in : ", rest) : "Not enough gem to smash";
    }

    private string Tell(string words, float seconds)
    {
        // The builder is shared by all calls, so the last time must go first. The cast below drops
        // fractions: 59.9 seconds show as 59.
        sb.Clear();
        DateTimeUtility.ToHourMinuteSecond(sb, (int)seconds);
        return words + sb;
    }
}
