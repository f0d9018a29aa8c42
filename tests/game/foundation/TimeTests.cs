/*
 * Checks the time helpers against a clock that stands still. The constructor sets WallClock to
 * noon before each test, since xUnit makes a new instance for every case, and a test that needs
 * another moment sets it again. Several helpers read that clock themselves, so expected values are
 * worked out from Noon or from the current time they return.
 */
using System.Text;
using tallowkit;

namespace Velvet.Tests.Foundation;

public sealed class TimeTests : GameTest
{
    private static readonly DateTime Noon = new(2026, 12, 23, 12, 0, 0);

    public TimeTests()
    {
        WallClock.Set(Noon);
    }

    /// <summary>
    /// Negative seconds count as zero. The largest unit never wraps, so 6000 s are 100 minutes, and
    /// days are padded only when they are zero.
    /// </summary>
    [Theory]
    [InlineData(0, "00:00", "00:00:00", "00d:00h")]
    [InlineData(-5, "00:00", "00:00:00", "00d:00h")]
    [InlineData(65, "01:05", "00:01:05", "00d:00h")]
    [InlineData(600, "10:00", "00:10:00", "00d:00h")]
    [InlineData(6000, "100:00", "01:40:00", "00d:01h")]
    [InlineData(93600, "1560:00", "26:00:00", "1d:02h")]
    [InlineData(360000, "6000:00", "100:00:00", "4d:04h")]
    [InlineData(11 * 86400, "15840:00", "264:00:00", "11d:00h")]
    public void CountdownsReplaceTheBuffer(int seconds, string minutes, string hours, string days)
    {
        // Starts with old text, because each call must clear the buffer before it writes.
        var text = new StringBuilder("old");
        TimeUtil.ToMinuteSecond(text, seconds);
        Assert.Equal(minutes, text.ToString());
        TimeUtil.ToHourMinuteSecond(text, seconds);
        Assert.Equal(hours, text.ToString());
        TimeUtil.ToDayHour(text, seconds);
        Assert.Equal(days, text.ToString());
    }

    [Fact]
    public void CountsAndMomentsAgree()
    {
        var now = TimeUtil.GetUTCTimestamp(second: true);
        Assert.Equal(now, TimeUtil.GetUTCTimestamp(TimeUtil.GetNow()));
        Assert.Equal(now, TimeUtil.GetUTCTimestamp(TimeUtil.GetUTCNow()));
        Assert.Equal(TimeUtil.GetUTCNow(), TimeUtil.FromUTCTimestamp(now));
        // A moment ahead of the clock is drawn back to now; a past one, such as 5, stays.
        Assert.Equal(now, TimeUtil.GetFixUTCTimestamp(now + 3600, true));
        Assert.Equal(5, TimeUtil.GetFixUTCTimestamp(5, true));
        Assert.Equal(1000, (TimeUtil.FromUTCTimestamp(1.0004) - TimeUtil.UTC_BASE).TotalMilliseconds);
        // Fractions are rounded to whole milliseconds: 1000.4 falls to 1000, 1000.5 rises to 1001.
        Assert.Equal(1001, (TimeUtil.FromUTCTimestamp(1.0005) - TimeUtil.UTC_BASE).TotalMilliseconds);

        WallClock.Set(Noon.AddSeconds(0.5));
        Assert.Equal(now, TimeUtil.GetUTCTimestamp(second: true));
        WallClock.Set(Noon.AddSeconds(1.5));
        // Half seconds go to the even number. Noon is even, so 0.5 falls back to it while 1.5
        // rises to 2.
        Assert.Equal(now + 2, TimeUtil.GetUTCTimestamp(second: true));
    }

    [Fact]
    public void DatesSurviveTheirText()
    {
        var now = DateTimeUtility.GetUtcNow();
        Assert.Equal(now, DateTimeUtility.Get(now.ToString()));
        // The result is now minus the given time in seconds, hence negative for the future.
        Assert.Equal(-60, DateTimeUtility.CompareUtcNow(now.AddMinutes(1).ToString()));
        Assert.Equal(DateTime.MinValue, DateTimeUtility.Get("yesterday"));
        Assert.Equal(DateTime.MinValue, DateTimeUtility.Get(null));
    }

    /// <summary>
    /// The sign of the distance is dropped, and days appear only if there are any: 1565 minutes are
    /// 1 day, 2 hours and 5 minutes.
    /// </summary>
    [Theory]
    [InlineData(0, "00h 00m")]
    [InlineData(-90, "01h 30m")]
    [InlineData(26 * 60 + 5, "1d 02h 05m")]
    public void DistancesReadTheSameBothWays(int minutes, string expected) =>
        Assert.Equal(expected, DateTimeUtility.ToHourMin(DateTimeUtility.GetUtcNow().AddMinutes(minutes).ToString()));

    [Fact]
    public void DaysAndWeeksHaveTheirEdges()
    {
        Assert.Equal(new DateTime(2026, 12, 23, 23, 59, 59), TimeUtil.GetDayEnd(Noon));
        // The whole last second belongs to the end of the day, not just its start.
        Assert.True(TimeUtil.IsDayEnd(TimeUtil.GetDayEnd(Noon).AddSeconds(0.9)));
        Assert.False(TimeUtil.IsDayEnd(TimeUtil.GetDayStart(Noon)));
        // Gives midnight of the Sunday on or before the date; a Sunday gives itself.
        Assert.Equal(new DateTime(2026, 12, 20), DateTimeUtility.LastOfWeek(Noon));
        Assert.Equal(new DateTime(2026, 12, 20), DateTimeUtility.LastOfWeek(new DateTime(2026, 12, 20, 8, 0, 0)));
        // The hours are added to today's date, so 25:00 is one o'clock on the next day.
        Assert.Equal((Noon.Date.AddHours(9.5), Noon.Date.AddHours(25)), DateTimeUtility.ToDateTime("9:30-25:00"));
    }

    [Fact]
    public void EventsTellTheTimeLeft()
    {
        var end = DateTimeUtility.GetUtcNow().AddHours(-1);
        // Time that has run out is negative, not zero; zero stands for a start that cannot be
        // read.
        Assert.Equal(TimeSpan.FromHours(-1), ConvertFormat.GetRemainTime("2026-01-01", end.ToString()));
        Assert.Equal(TimeSpan.Zero, ConvertFormat.GetRemainTime("soon", end.ToString()));
        // Fractions are cut here, not rounded.
        Assert.Equal(1, ConvertFormat.ConvertToTimestamp(ConvertFormat.Epoch.AddSeconds(1.9)));
        Assert.Equal(("100:00", "01:02:05"), (ConvertFormat.ConvertTimToMS(6000), ConvertFormat.ConvertTimeToHMS(3725)));
    }
}
