/*
 * Acts as the server to see when GameServerHelper sends the player's game, keeps it back or tries
 * again. The constructor sets itself as Server before the user is made and marks the game as
 * changed, so the helper starts a sync soon after its first use. Ask notes the commands and posts
 * the answers, which arrive in a later step. isBroken makes it throw, and isAway refuses just the
 * saves.
 */
using Velvet.Services;
using Velvet.Sessions;

namespace Velvet.Tests.Services;

/// <summary>The server answers with a text that the test has prepared, or fails.</summary>
public sealed class SyncTests : GameTest, IGameServer
{
    private readonly List<string> asked = [];
    private string copy = "{}";
    private bool isAway, isBroken;

    public SyncTests()
    {
        GameServerHelper.Server = this;
        GameManager_N.Instance!.InitUser();
        GameManager_N.Instance.MarkUserDataSyncIsDirty();
    }

    private static UserModel User => UserModel.Current!;

    void IGameServer.Ask(string request, Action<int, string?> answered)
    {
        if (isBroken) throw new InvalidOperationException();
        var command = JxJSON.Deserialize(request)!.GetString("cmd", "");
        asked.Add(command);
        MainThread.Post(() => answered(isAway && command == "save" ? 1 : 0, copy));
    }

    /// <summary>
    /// A copy that is not ahead is overwritten, and its syncNum 4 replaces the 9. A copy at level
    /// 90 is fetched with "user" instead. A dataVersion of 10 or another devId stops after the
    /// check, and the game stays marked.
    /// </summary>
    [Theory]
    [InlineData("""{"syncNum": 4}""", "userSyncCheck, save", false)]
    [InlineData("""{"syncNum": 4, "levelStatus": {"level": 1}}""", "userSyncCheck, save", false)]
    [InlineData("""{"levelStatus": {"level": 90}, "cash": 3}""", "userSyncCheck, user", true)]
    [InlineData("""{"dataVersion": 10}""", "userSyncCheck", true)]
    [InlineData("""{"devId": "somebody else"}""", "userSyncCheck", true)]
    public void TheGameThatIsFurtherAheadIsKept(string copy, string expected, bool isStillDirty)
    {
        this.copy = copy;
        User.SyncNum = 9;
        _ = GameServerHelper.Instance;
        Steps(1);
        // False, because the helper has already started a sync of its own in the step before.
        Assert.False(GameServerHelper.Instance!.SyncCurrUserData());
        Steps(5);
        Assert.Equal((expected, isStillDirty, false), (string.Join(", ", asked), User.SyncIsDirty, GameServerHelper.Instance.IsSyncing));
        Assert.Equal(isStillDirty ? 9 : 4, User.SyncNum);
    }

    [Fact]
    public void AServerThatThrowsHasNotAnswered()
    {
        isBroken = true;
        Assert.True(GameServerHelper.Instance!.SyncCurrUserData());
        Steps(2);
        // The exception has to end the sync, or IsSyncing would stay set.
        Assert.False(GameServerHelper.Instance.IsSyncing);
    }

    [Fact]
    public void WhatTheServerTakesWithoutAWordIsSentOnce()
    {
        copy = "";
        GameServerHelper.Instance!.RequestFriend("noor");
        // Seven seconds leave time for a second sending, which Single would catch. The checks are
        // left out of the count because the changed game causes them anyway.
        Steps(7 * 60);
        Assert.Equal("requestFriend", Assert.Single(asked, static command => command != "userSyncCheck"));
    }

    [Fact]
    public void WhatCouldNotBeSentIsSentAgainByItself()
    {
        isAway = true;
        _ = GameServerHelper.Instance;
        Steps(60);
        Assert.Equal((true, "userSyncCheck, save"), (User.SyncIsDirty, string.Join(", ", asked)));
        isAway = false;
        Steps(6 * 60);
        // The second try repeats both the check and the save, hence four commands. After that
        // nothing has changed, and the count stays.
        Assert.Equal((false, 4), (User.SyncIsDirty, asked.Count));
        Steps(6 * 60);
        Assert.Equal(4, asked.Count);
    }

    /// <summary>They stand in the other record.</summary>
    [Fact]
    public void CoinsAndLevelsAreChangesToo()
    {
        Model.Instance.Load();
        var player = PlayerData.current!;
        foreach (var change in (Action[])[() => player.AddCoin(5, ""), () => player.Advance(isLevel: true)])
        {
            // Taken back before each change, so that coins and levels must each set the mark
            // themselves.
            User.SyncIsDirty = false;
            change();
            Assert.True(User.SyncIsDirty);
        }
    }
}
