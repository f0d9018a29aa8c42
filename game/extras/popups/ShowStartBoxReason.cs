namespace Velvet.Ui;

/// <summary>Why the start box of a level opens.</summary>
public enum ShowStartBoxReason
{
    fromTask = 0,
    fromMapButton = 1,
    fromPriorLevel = 2,
    fromCurrentFailedLevel = 3,
    otherReason = 4,
    fromChristmasShopBox = 5,

    /// <summary>The latest reason holds.</summary>
    keepSameReason = 7,
    fromEasterDayActivity = 8,
    fromFoodTruckActivity = 9,
    fromBalloonActivity = 10,
    fromLuckyStreakActivity = 11,
    fromBeachActivity = 12,
    fromFindDucksActivity = 13,
    fromToyCarRacingActivity = 14,
}
