using System;
using System.Collections.Generic;
using System.Globalization;
using Velvet.App;
using Velvet.Shop;
using VelvetEngine;
using Xunit;

namespace Velvet.Tests.Shop;

public sealed class OfferTests : GameTest
{
    private readonly PlayerData player = new() { match3Data = { level = 30 }, weeklyPackPurchaseNo = -5, monthlyPackPurchaseNo = -5, halloweenPackPurchaseNo = -5 };

    public OfferTests() => PlayerData.current = player;

    [Theory]
    [InlineData("2026-11-19T23:59:59", "")]
    [InlineData("2026-11-20T00:00:00", "christmas weekly monthly")]
    [InlineData("2027-01-15T00:00:00", "christmas weekly")]
    [InlineData("2027-01-15T00:00:01", "weekly")]
    [InlineData("2026-10-21T00:00:00", "halloween monthly")]
    [InlineData("2026-11-05T00:00:01", "")]
    public void EachOfferHasItsDays(string now, string offers)
    {
        WallClock.Set(DateTime.Parse(now, CultureInfo.InvariantCulture));
        Assert.Equal(offers, string.Join(' ', Available()));
    }

    [Fact]
    public void APackThatWasBoughtThisWinterComesBackInTheNext()
    {
        player.christmasPackPurchaseTime = "12/24/2026 10:00:00";
        WallClock.Set(new(2027, 1, 3));
        Assert.False(ChristmasPackUtility.Available());
        WallClock.Set(new(2027, 12, 1));
        Assert.True(ChristmasPackUtility.Available());
    }

    private static IEnumerable<string> Available()
    {
        if (ChristmasPackUtility.Available()) yield return "christmas";
        if (HalloweenPackUtility.Available()) yield return "halloween";
        if (WeeklyPackUtility.Available()) yield return "weekly";
        if (MonthlyPackUtility.Available()) yield return "monthly";
    }
}
