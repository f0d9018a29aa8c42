using Velvet.Services;

namespace Velvet.Tests.Services;

public sealed class AccountTests : GameTest
{
    private readonly PlayerAccountStandIn account = new("first-look", "a-hundred-visitors", "hall");

    public AccountTests() => Platform.Account = account;

    private static VantorSocial Social => VantorSocial.Instance!;

    [Fact]
    public void WhatWasAchievedBeforeIsToldAfterTheSignIn()
    {
        Social.TryVisitorAchievement(99);
        Social.TryGotVisitUnlockSkinAchievement("Sofa");
        Social.TryGotFirstEditerAchievement();
        Steps(5);
        Assert.Equal(0, account.Loads);

        Social.Authenticate((_, _) => Assert.Fail("Nobody has begun with the service"));
        Social.Init();
        Steps(5);
        Assert.True(account.IsSignedIn);
        Social.TryVisitorAchievement(100);
        Social.TryVisitorAchievement(100);
        Steps(5);
        // The achievement from before the sign-in comes first, and the repeated 100 adds no second
        // entry.
        Assert.Equal((1, "first-look, a-hundred-visitors"), (account.Loads, string.Join(", ", account.Completed)));
    }

    [Fact]
    public void WhoWasNotSignedInIsNotAskedAgain()
    {
        account.Mood = StandInMood.LoadError;
        string? fault = null;
        Social.Init();
        Social.Authenticate((_, message) => fault = message);
        Steps(5);
        Assert.NotEqual("", fault);
        // The failed sign-in is carried into AutoLogin as false, which keeps the second Init from
        // signing in although the service is ready again.
        VantorSocial.AutoLogin = account.IsSignedIn;
        account.Mood = StandInMood.Ready;
        Social.Init();
        Steps(5);
        Assert.False(account.IsSignedIn);
    }
}
