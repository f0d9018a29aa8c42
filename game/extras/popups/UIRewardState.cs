namespace Velvet.Extras;

/// <summary>How far the reward screen has come: normal levels, bonus levels, and what events add.</summary>
public enum UIRewardState
{
    ScreenIn,
    ScreenStill,
    ScreenOut,
    ScreenInBonus,
    ScreenStillBonus,
    ScreenOutBonus,
    ScreenInEasterDay,
    ScreenStillEasterDay,
    ScreenInFindDuck,
    ScreenStillFindDuck,
    ScreenOutFindDuck,
}
