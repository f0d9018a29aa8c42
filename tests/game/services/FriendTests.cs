/*
 * Sends friend requests, deletions and visits through GameServerHelper and checks what reaches
 * UserModel. Friends are read through ReadFriends, which empties the list before fetching it, so a
 * check sees the server's answer and not what was there before. The last test needs no server and
 * feeds damaged records straight into the model.
 */
using Velvet.Services;
using Velvet.Sessions;

namespace Velvet.Tests.Services;

/// <summary>What the player and the neighbours do for each other, through the server of the neighbourhood.</summary>
public sealed class FriendTests : GameTest
{
    public FriendTests() => GameManager_N.Instance!.InitUser();

    private static UserModel User => UserModel.Current!;
    private static GameServerHelper Server => GameServerHelper.Instance!;

    [Fact]
    public void WhoIsAskedBecomesAFriendAndCanBeLeftAgain()
    {
        Server.RequestFriend("noor");
        // The refused request stands between two good ones, to show that it doesn't keep Mila's
        // from being sent.
        Server.RequestFriend("somebody who lives nowhere");
        Server.RequestFriend("mila");
        ReadFriends();
        // The farthest first.
        Assert.Equal(["Noor", "Mila"], User.sortedFriend.Select(static friend => friend.Name));

        Server.DeleteFriend(User.sortedFriend[0]);
        ReadFriends();
        Assert.Equal("Mila", Assert.Single(User.sortedFriend).Name);
    }

    [Theory]
    [InlineData("noor", StandInMood.Ready, "Noor")]
    [InlineData("nobody", StandInMood.Ready, "")]
    [InlineData("noor", StandInMood.NotReady, "")]
    public void AVisitEndsAlsoWhenNobodyOpens(string id, StandInMood mood, string expected)
    {
        var told = new List<string>();
        // A visit without a house is noted as an empty text, so the list also counts the calls
        // that bring null.
        void Tell(JxJSONObject? house) => told.Add(house?.GetString("name") ?? "");
        EventManager.RegisterEvent<JxJSONObject?>(GameServerHelper.VisitFinishedEvent, Tell);
        ((GameServerStandIn)GameServerHelper.Server).Mood = mood;
        Server.CurrUserVisit(id);
        // The second call falls into a running visit and must add neither a second event nor a
        // second count. The visit counts even when nobody opens.
        Server.CurrUserVisit(id);
        Assert.True(Server.IsCurrUserVisiting);
        Steps(7 * 60 + 10);
        EventManager.UnregisterEvent<JxJSONObject?>(GameServerHelper.VisitFinishedEvent, Tell);
        Assert.Equal([expected], told);
        Assert.Equal((false, 1), (Server.IsCurrUserVisiting, User.visitOtherCount));
    }

    [Fact]
    public void ADamagedFriendCostsOnlyItself()
    {
        // A level in words, a missing uid and a bare number each lose their entry, so b alone is
        // left.
        User.UpdateFriendModels(JxJSON.Deserialize(
            """[{"uid": "a", "level": "far"}, {"uid": "b", "level": 7, "name": "B"}, {"level": 3}, 5]"""));
        Assert.Equal("b", Assert.Single(User.sortedFriend).Id);
        var record = User.SerializeToJson(UserDataSerializeType.Local);
        // Saved friends use id and maxLevel where the server sends uid and level. The list as
        // maxLevel costs c its place, while b comes back with 7.
        record["friendModels"]!["c"] = JxJSON.Deserialize("""{"id": "c", "maxLevel": []}""");
        var read = UserModel.Create(currUser: false, record, UserDataDeserializeType.Local);
        Assert.Equal(("b", 7), (Assert.Single(read.sortedFriend).Id, read.sortedFriend[0].MaxLevel));
    }

    private static void ReadFriends()
    {
        // One request follows the other, and one that is refused rests for five seconds.
        Steps(6 * 60);
        User.ClearFriendModels();
        Server.GetFriendList();
        Steps(5);
    }
}
