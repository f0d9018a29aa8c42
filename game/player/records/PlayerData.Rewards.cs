using Match3;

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
            case RewardType.IngameBoosterHammer: match3Data.AddIngameBooster(BoosterType.Hammer, count); break;
            case RewardType.IngameBoosterBomb: match3Data.AddIngameBooster(BoosterType.Bomb, count); break;
            case RewardType.IngameBoosterLighting: match3Data.AddIngameBooster(BoosterType.Lighting, count); break;
            case RewardType.StartBoosterBomb: match3Data.AddHeadStartBooster(HeadStartBoosterType.Bomb, count); break;
            case RewardType.StartBoosterMove: match3Data.AddHeadStartBooster(HeadStartBoosterType.Move, count); break;
            case RewardType.StartBoosterRocket: match3Data.AddHeadStartBooster(HeadStartBoosterType.Rocket, count); break;
            case RewardType.StartBoosterBombInfi: match3Data.AddHeadStartBoosterInfinity(HeadStartBoosterType.Bomb, count); break;
            case RewardType.StartBoosterMoveInfi: match3Data.AddHeadStartBoosterInfinity(HeadStartBoosterType.Move, count); break;
            case RewardType.StartBoosterRocketInfi: match3Data.AddHeadStartBoosterInfinity(HeadStartBoosterType.Rocket, count); break;
            default: Log.Error($"{type} cannot be given"); break;
        }
    }

    /// <summary>All turns of the wheel are there again. Those that were won stay on top.</summary>
    public void ResetFreeSpins() => freeSpinCount = Math.Min(freeSpinCount, 0);

    /// <summary>For good; the end of a membership changes nothing about it.</summary>
    public void RemoveAds() => noAds = alreadyNoAds = true;
}
