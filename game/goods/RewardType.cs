namespace Velvet.GoodsCore;

/// <summary>What the dress-up side gives. Stored in tables by number.</summary>
public enum RewardType
{
    CurrencyCoin = 0,
    CurrencyGem = 1,
    CurrencyStamina = 2,
    CurrencyStaminaInf = 3,
    IngameBoosterHammer = 4,
    IngameBoosterBomb = 5,
    IngameBoosterLighting = 6,
    IngameBoosterShuffle = 7,
    StartBoosterBomb = 8,
    StartBoosterMove = 9,
    StartBoosterRocket = 10,
    StartBoosterBombInfi = 11,
    StartBoosterMoveInfi = 12,
    StartBoosterRocketInfi = 13,
}
