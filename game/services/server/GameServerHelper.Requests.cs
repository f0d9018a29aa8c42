using System.Collections;
using Velvet.Popups;

namespace Velvet.Services;

/// <summary>What the game asks for.</summary>
public sealed partial class GameServerHelper
{
    /// <summary>Seconds in which nobody is asked the same again.</summary>
    private const float NewsInterval = 600;

    private float newsDue;
    private bool isReadingFriends;
    private bool readsFriendsAgain;

    /// <summary>Who comes home hears what the neighbours have written, once there is a letter box.</summary>
    public void AskForNews()
    {
        if (!MailManager.IsUnLock || Clock.RealNow < newsDue) return;
        MailManager.current.RequestMailList(questAll: newsDue == 0);
        GetFriendList();
        newsDue = Clock.RealNow + NewsInterval;
    }

    /// <param name="lastTime">Letters since then, in seconds of universal time; -1 for all.</param>
    public void GetMailList(int lastTime)
    {
        var message = Message("lastSendTime", lastTime);
        message["langCode"] = LangConfig.Current.CurLangCode;
        Ask(GameServerRequestCmd.getMailList, message, static (ret, request, res) =>
        {
            if (ret == Success) MailManager.current.RequestCallBack(ret, request, res);
        });
    }

    /// <summary>Tells what the player has done with letters.</summary>
    public void ReplyMail(bool accept, IEnumerable<string> mailIds) =>
        AddOfflineRequest(accept ? GameServerRequestCmd.acceptMail : GameServerRequestCmd.refuseMail, Message("mailIdList", JsonParts.From(mailIds)));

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

    public void GetFrequentlyUpdateData() => Ask(GameServerRequestCmd.getFrequentlyUpdateData, CreateCurrUserBaseMessage(), static (_, _, res) =>
    {
        if (!IsCurrUserRequest(res) || User is not { } user) return;
        (user.adsPaid, user.adsPaid1) = (res!.GetBool("adsPaid", user.adsPaid), res.GetBool("adsPaid1", user.adsPaid1));
        user.got1stConnGiftServer = res.GetBool("got1stFbConnGift") ? Got1stConnGiftState.Got : Got1stConnGiftState.NotGot;
    });

    /// <summary>Who has been at the wishing tree of the map that the player is on.</summary>
    public void GetVisitInfo()
    {
        var type = HomeMap.WishingTreeModel.GetCurrentTreeType();
        if (User?.GetDataModel<HomeMap.WishingTreeModel>() is not { } trees || !HomeMap.WishingTreeModel.IsUnlock(type)) return;
        var message = Message("type", (int)type);
        message["visits"] = trees.GetVisitsNum(type);
        Ask(GameServerRequestCmd.getVisitsInfo, message, static (_, _, res) =>
        {
            if (res is null || User is not { } user) return;
            user.GetDataModel<HomeMap.WishingTreeModel>()?.GetVisitsInfoResult(res);
            UserFile.Write(user);
        });
    }

    /// <summary>What a link into the game brings. The status is 0 for rewards, -1 for a failure that may pass; any other is final.</summary>
    public void GetDeepLinkAward(string awardKey, Action<int, List<SystemAwardItem>?> callback) =>
        Ask(GameServerRequestCmd.exchangeDeepLink, Message("hash", awardKey), (ret, _, res) =>
        {
            var status = ret == Success && res is not null ? res.GetInt("status") : -1;
            callback(status, status == 0 ? [.. res!["reward"].Texts().Select(ReadAward).OfType<SystemAwardItem>()] : null);
        });

    /// <summary>None when nobody knows it. A link tells unlimited lives in minutes.</summary>
    private static SystemAwardItem? ReadAward(string code)
    {
        if (SystemAwardItem.Read(code, TrackGotSource.DeepLink) is not { } award) return null;
        if (award.type == SysteItemType.UnlimitEnergy) award.num *= 60;
        return award;
    }

    private void AddOfflineRequest(GameServerRequestCmd cmd, JxJSONObject message) => Queue.Add(new() { cmd = cmd, message = message.ToString() });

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
