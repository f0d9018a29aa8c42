using Velvet.Services;
using Velvet.Sessions;

namespace Velvet.Tests.Services;

public sealed class DeepLinkTests : GameTest
{
    private readonly GameServerStandIn server = new() { IsForgetful = true, LinkAwards = { ["spring-2026"] = ["Diamond-None-250", "Energy-None-2"] } };

    public DeepLinkTests() => GameServerHelper.Server = server;

    private static DeepLink Links => DeepLink.Instance;

    /// <summary>
    /// The key must match a whole name, so monkey=1 yields nothing, and trim drops the blanks round
    /// spring. Without a scheme there is no host.
    /// </summary>
    [Theory]
    [InlineData("velvet://award/?key=spring", "award", "spring")]
    [InlineData("velvet://award/?a=1&key= spring &b=2", "award", "spring")]
    [InlineData("velvet://award", null, null)]
    [InlineData("award/?monkey=1", null, null)]
    public void ALinkIsTakenApart(string url, string? host, string? key) =>
        Assert.Equal((host, key), (DeepLink.GetHost(url), DeepLink.GetParamValue(url, "key", trim: true)));

    /// <summary>
    /// A key unknown to the server is still answered, with status 1 and without the two awards. A
    /// key with a path in it, an empty key or another host gets no answer, so status isn't compared
    /// there.
    /// </summary>
    [Theory]
    [InlineData("velvet://award/?key=spring-2026", true, 0)]
    [InlineData("velvet://award/?key=gone", true, 1)]
    [InlineData("velvet://award/?key=../spring", false, 0)]
    [InlineData("velvet://award/?key=", false, 0)]
    [InlineData("velvet://carelink/?key=spring-2026", false, 0)]
    public void OnlyTheServerSaysWhatALinkBrings(string url, bool isAnswered, int status)
    {
        Links.OpenURL(url);
        // Refused, because Activate has not been called yet.
        Assert.False(Links.TryRequestAwards());
        Links.Activate();
        Assert.False(Links.TryGetAwards(out _, out _));
        Steps(5);
        Assert.Equal(isAnswered, Links.TryGetAwards(out var told, out var awards));
        if (isAnswered) Assert.Equal((status, status == 0), (told, awards is { Count: 2 }));
        Assert.False(Links.TryGetAwards(out _, out _));
    }

    [Fact]
    public void AFailureKeepsTheLinkForLater()
    {
        Links.Activate();
        Links.OpenURL("velvet://award/?key=spring-2026");
        server.Mood = StandInMood.LoadError;
        Links.TryRequestAwards();
        Steps(5);
        server.Mood = StandInMood.Ready;
        Assert.False(Links.TryGetAwards(out _, out _));
        Steps(5);
        // OpenURL was called once, so this answer can only come from the link kept after the
        // failure.
        Assert.True(Links.TryGetAwards(out _, out _));
    }

    [Fact]
    public void ALinkThatComesDuringAnAnswerIsNextAndUnknownRewardsAreLeftOut()
    {
        server.LinkAwards["summer"] = ["Moonlight-None-3", "nothing", "Energy-None-1"];
        Links.Activate();
        Links.OpenURL("velvet://award/?key=spring-2026");
        Links.TryRequestAwards();
        Links.OpenURL("velvet://award/?key=summer");
        Steps(5);
        Assert.True(Links.TryGetAwards(out _, out var first));
        Assert.False(Links.TryGetAwards(out _, out _));
        Steps(5);
        Assert.True(Links.TryGetAwards(out var status, out var second));
        // Of the three summer codes, Moonlight and the malformed one are dropped, which leaves
        // one.
        Assert.Equal((2, 0, 1), (first!.Count, status, second!.Count));
    }

    [Fact]
    public void WhatALinkBringsIsThePlayersBeforeTheGiftOpens()
    {
        GameManager_N.Instance!.InitUser();
        var user = UserModel.Current!;
        var cash = user.Cash;
        Links.Activate();
        Links.OpenURL("velvet://award/?key=spring-2026");
        var action = new OrderActionDeepLinkAward();
        // No answer has come yet. The next Execute pays the 250, and the third finds nothing left.
        Assert.False(action.Execute());
        Steps(5);
        Assert.True(action.Execute());
        Assert.False(action.Execute());
        Assert.Equal(cash + 250, user.Cash);
    }
}
