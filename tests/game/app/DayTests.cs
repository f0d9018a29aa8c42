/*
 * Checks when a game day changes and when a change of connection is announced. Days are compared
 * first as pairs of dates, then by letting a running time manager pass the boundary. Events are
 * counted, so a repeated announcement fails a test just as a missing one does.
 */
using System.Globalization;

namespace Velvet.Tests.App;

public sealed class DayTests : GameTest
{
    [Theory]
    [InlineData("2026-05-04 02:59", "2026-05-04 03:00", true)]
    [InlineData("2026-05-04 23:00", "2026-05-05 02:00", false)]
    [InlineData("2024-12-31 12:00", "2025-01-01 12:00", true)]
    [InlineData("2025-12-31 12:00", "2026-01-01 02:00", false)]
    public void ADayBeginsAtThree(string before, string after, bool isNewDay)
    {
        // At 02:59 on 4 May it is still the day of 3 May, and 03:00 begins the next. With the
        // dates swapped, time runs backwards, which counts as a new day only if couldBackCross is
        // true.
        var (first, second) = (DateTime.Parse(before, CultureInfo.InvariantCulture), DateTime.Parse(after, CultureInfo.InvariantCulture));
        Assert.Equal(isNewDay, TimeManager_N.IsCrossDay(second, first, couldBackCross: false));
        Assert.False(TimeManager_N.IsCrossDay(first, second, couldBackCross: false));
        Assert.Equal(isNewDay, TimeManager_N.IsCrossDay(first, second, couldBackCross: true));
    }

    [Fact]
    public void ANewDayIsToldOnce()
    {
        var days = 0;
        EventManager.RegisterEvent(TimeManager_N.LocalCrossDayEvent, () => days++);
        WallClock.Set(new DateTime(2026, 5, 4, 2, 59, 52));
        _ = new SceneObject { new TimeManager_N() };
        // About five seconds at 60 steps each, which ends just before three; the 1200 steps below
        // go well past it.
        Steps(301);
        Assert.Equal(0, days);
        Steps(1200);
        Assert.Equal(1, days);
        Assert.False(TimeManager_N.IsCrossDayLocal(TimeUtil.GetUTCTimestamp(second: true), couldBackCross: true));
    }

    [Fact]
    public void TheKindOfConnectionIsToldWhenItChanges()
    {
        var changes = 0;
        EventManager.RegisterEvent(NetworkStatus.ConnectTypeChange, () => changes++);
        Network.Pretend(Reach.Carrier);
        NetworkStatus.Instance!.UpdateConnectType();
        // The connection is the same as in the call before, so this one must not raise the event.
        NetworkStatus.Instance.UpdateConnectType();
        Assert.Equal((NetworkStatusConnectType.CarrierData, 1), (NetworkStatus.Instance.ConnectType, changes));
    }
}
