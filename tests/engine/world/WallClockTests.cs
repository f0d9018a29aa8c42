/*
 * Checks that the wall clock derives UTC and its offset from the zone it is given, using a zone
 * built by hand so that the machine's own settings play no part.
 */
namespace Velvet.Tests;

public sealed class WallClockTests : WorldTest
{
    [Theory]
    [InlineData(1, 15, 1)]
    [InlineData(7, 15, 2)]
    public void LocalTimeFollowsSummerTime(int month, int day, int hours)
    {
        // Summer lasts from April to September, so noon is 11:00 UTC in January and 10:00 in July.
        var begin = TimeZoneInfo.TransitionTime.CreateFixedDateRule(new(1, 1, 1, 2, 0, 0), 4, 1);
        var end = TimeZoneInfo.TransitionTime.CreateFixedDateRule(new(1, 1, 1, 3, 0, 0), 10, 1);
        var summer = TimeZoneInfo.AdjustmentRule.CreateAdjustmentRule(DateTime.MinValue.Date, DateTime.MaxValue.Date, TimeSpan.FromHours(1), begin, end);
        WallClock.Zone = TimeZoneInfo.CreateCustomTimeZone("here", TimeSpan.FromHours(1), "here", "here", "here in summer", [summer]);
        var noon = new DateTime(2026, month, day, 12, 0, 0);
        WallClock.Set(noon);
        Assert.Equal((noon, noon.AddHours(-hours), hours), (WallClock.Now, WallClock.UtcNow, WallClock.OffsetHours));
    }
}
