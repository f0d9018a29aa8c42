namespace Velvet.Services;

/// <summary>What the game asks for.</summary>
public sealed partial class GameServerHelper
{
    /// <summary>Seconds in which nobody is asked the same again.</summary>
    private const float NewsInterval = 600;

    private float newsDue;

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

    public void GetFrequentlyUpdateData() => Ask(GameServerRequestCmd.getFrequentlyUpdateData, CreateCurrUserBaseMessage(), static (_, _, res) =>
    {
        if (!IsCurrUserRequest(res) || User is not { } user) return;
        (user.adsPaid, user.adsPaid1) = (res!.GetBool("adsPaid", user.adsPaid), res.GetBool("adsPaid1", user.adsPaid1));
        user.got1stConnGiftServer = res.GetBool("got1stFbConnGift") ? Got1stConnGiftState.Got : Got1stConnGiftState.NotGot;
    });

    /// <summary>What a player thinks of the game.</summary>
    public void Rating(int level, int ratingStars, string content, string lastCompleteTask)
    {
        var message = Message("maxLevel", $"{level}");
        message["ratingStars"] = $"{ratingStars}";
        message["content"] = content;
        message["lastCompleteTask"] = lastCompleteTask;
        message["time"] = MailManager.localTime;
        AddOfflineRequest(GameServerRequestCmd.uploadFeedback, message);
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
}
