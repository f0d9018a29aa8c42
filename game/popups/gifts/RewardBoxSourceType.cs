namespace Velvet.Popups;

/// <summary>Whose gift a box is.</summary>
public enum RewardBoxSourceType
{
    None,
    DailyBonus,
    Gift,
    BonusGift,
    BalloonActivity,
    BeachActivity,
    DeepLink,
    ToyCarActivity,
}
