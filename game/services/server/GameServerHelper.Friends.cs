using System.Collections;

namespace Velvet.Services;

/// <summary>The player's friends, and what they send to each other.</summary>
public sealed partial class GameServerHelper
{
    private bool isReadingFriends;
    private bool readsFriendsAgain;

    /// <summary>Who asks while an answer is on its way gets one more, with what has changed since.</summary>
    public void GetFriendList()
    {
        if (User is not { } user) return;
        readsFriendsAgain = isReadingFriends;
        if (isReadingFriends) return;
        isReadingFriends = true;
        Ask(GameServerRequestCmd.getFriendList, Message("lastUpdateTime", user.getFriendListLastAccectTime), OnFriendList);
    }

    public void GetFriendListDelay(float delay) => StartRoutine(Wait(delay));

    /// <summary>Which friends have been sent a life, and which have been asked for one.</summary>
    public void GetUserGiftRecord() => Ask(GameServerRequestCmd.getUserGiftRecord, CreateCurrUserBaseMessage(), static (_, _, res) =>
    {
        if (!IsCurrUserRequest(res)) return;
        User!.UpdateGiftSended(res!["sentList"]);
        User.UpdateGiftAsked(res["askedList"]);
    });

    public void CurrUserSendGift(IEnumerable<string> receivers, Action<bool> done) =>
        Ask(GameServerRequestCmd.sendGift, Message("receivers", JsonParts.From(receivers)), (ret, _, _) => done(ret == Success));

    public void CurrUserAskGift(IEnumerable<string> receivers, Action<bool> done) =>
        Ask(GameServerRequestCmd.askGift, Message("friends", JsonParts.From(receivers)), (ret, _, _) => done(ret == Success));

    /// <summary>Asks somebody to be a friend.</summary>
    public void RequestFriend(string strangerUid)
    {
        if (strangerUid.Length > 0) AddOfflineRequest(GameServerRequestCmd.requestFriend, Message("stranger", strangerUid));
    }

    /// <summary>Removes a friend, and what they have written. Friends of a social network can only be removed there.</summary>
    public void DeleteFriend(FriendModel friend)
    {
        if (friend.Id.Length == 0 || friend.IsFbFriend) return;
        AddOfflineRequest(GameServerRequestCmd.deleteFriends, Message("friends", JsonParts.From([friend.Id])));
        MailManager.current.DelFriendsMail(friend.Id);
    }

    /// <summary>Tells who the player knows in a social network: those who play are friends here, too.</summary>
    public void SyncFbFriends(IEnumerable<string> friendsFbId) => Ask(GameServerRequestCmd.syncFbFriends, Message("fbFriends", JsonParts.From(friendsFbId)), (ret, _, _) =>
    {
        if (ret == Success) GetFriendList();
    });

    /// <summary>Asks what friends have reached in a level.</summary>
    public void UpdateCurrUserFriendsLevelScores(int level)
    {
        if (level < 1 || User is not { } user) return;
        var message = JxJSONObject.CreateDict();
        message["uids"] = user.GetFriendModelsJson();
        message["level"] = level;
        Ask(GameServerRequestCmd.levelScores, message);
    }

    /// <summary>Reads which gifts wait for the player.</summary>
    public void GetCurrUserInboxMessages() => Ask(GameServerRequestCmd.getInboxMessages, InboxMessage(), static (_, _, res) =>
    {
        if (res is not null) User?.UpdateFriendsByType(FriendActionType.Accept, res["sendGiftList"].Entries().ReadEach(ReadGift));
    });

    /// <summary>The gift has been taken, and waits no more.</summary>
    public void CurrUserAcceptGift(MessageInfo info)
    {
        var (message, gift) = (InboxMessage(), JxJSONObject.CreateDict());
        gift["fbid1"] = info.id;
        gift["time"] = info.time;
        message["acceptList"] = JsonParts.List([gift]);
        AddOfflineRequest(GameServerRequestCmd.acceptGift, message);
    }

    public void GetUserFirstFacebookReward() => Ask(GameServerRequestCmd.getUserFirstFacebookReward, CreateCurrUserBaseMessage());

    /// <summary>The gift for the first social login has been given.</summary>
    public void SetUserFirstFacebookReward() => AddOfflineRequest(GameServerRequestCmd.setUserFirstFacebookReward, CreateCurrUserBaseMessage());

    /// <summary>The inbox knows players by their device alone.</summary>
    private static JxJSONObject InboxMessage()
    {
        var json = JxJSONObject.CreateDict();
        json["fbid2"] = User?.devId ?? "";
        return json;
    }

    private static MessageInfo ReadGift(JxJSONObject gift) =>
        new(gift.GetString("fbid1", ""), FriendActionType.Accept, gift.GetString("type", ""), gift.GetInt("time"));

    private IEnumerator Wait(float delay)
    {
        yield return VelvetEngine.Wait.Seconds(delay);
        GetFriendList();
    }

    private void OnFriendList(int ret, GameServerRequestItem request, JxJSONObject? res)
    {
        isReadingFriends = false;
        if (ret == Success && res is not null && User is { } user)
        {
            user.UpdateFriendModels(res["friendList"]);
            user.getFriendListLastAccectTime = res.GetString("lastUpdateTime", "");
            user.RefreshNextTimeResetGetFriendListTime();
            GetUserGiftRecord();
        }
        if (readsFriendsAgain) GetFriendList();
    }
}
