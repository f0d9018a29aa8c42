namespace Velvet.GoodsCore;

/// <summary>The kinds of timed activities; configurations name them by these names.</summary>
public enum ActivityType
{
    Undefined,
    EasterDay,
    DailyEvent_FoodTruck_A,
    DailyEvent_SaveMoney,
    DailyEvent_Balloon_A,
    DailyEvent_LuckyStreak,
    Summer_Event_A,
    DailyEvent_Ducks,
    feature_promotion_amazon,
    Apple_Feature_0801,
    ToyCarEvent,
}
