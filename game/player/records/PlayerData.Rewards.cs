namespace Velvet.Players;

/// <summary>What the player is given in one go: whoever gives saves once, when all of it is there.</summary>
public sealed partial class PlayerData
{
    /// <param name="item">Where it comes from, for measuring.</param>
    public void Receive(RewardType type, int count, string item = "gift")
    {
        switch (type)
        {
            case RewardType.CurrencyCoin: ChangeCoins(count, item); break;
            case RewardType.CurrencyGem: ChangeGems(count, item); break;
            case RewardType.CurrencyStamina: stamina.Add(count, ignoreInfinity: false); break;
            case RewardType.CurrencyStaminaInf: stamina.AddInfinity(count); break;
            default: ReceiveBooster(type, count); break;
        }
    }

    /// <summary>All turns of the wheel are there again. Those that were won stay on top.</summary>
    public void ResetFreeSpins() => freeSpinCount = Math.Min(freeSpinCount, 0);

    /// <summary>For good; the end of a membership changes nothing about it.</summary>
    public void RemoveAds() => noAds = alreadyNoAds = true;

    private void ReceiveBooster(RewardType type, int count)
    {
        switch (BoosterWords.Of(type))
        {
            case { InLevel: { } booster }: match3Data.AddIngameBooster(booster, count); break;
            case { HeadStart: { } booster, EndlessReward: var endless } when endless == type: match3Data.AddHeadStartBoosterInfinity(booster, count); break;
            case { HeadStart: { } booster }: match3Data.AddHeadStartBooster(booster, count); break;
            default: Log.Error($"{type} cannot be given"); break;
        }
    }
}
