using Velvet.HomeMap;

namespace Velvet.Services;

/// <summary>The player's letter box: letters of the house, which come when a task is done, and notes of friends, which the server has.</summary>
public sealed partial class MailManager : Singleton<MailManager>
{
    /// <summary>The list has changed.</summary>
    public const string MailUpdateEvent = "MailUpdateEvent";
    public const string MailBoxOpenEvent = "MailBoxOpenEvent";

    /// <summary>Comes with the ids of the letters that were accepted.</summary>
    public const string MAIL_ACCEPT_EVENT = "MAIL_ACCEPT_EVENT";

    /// <summary>Before this there is no letter box at the door.</summary>
    private const string Opening = "T_EntranceGreetVisitor";

    private int lastOpenMailBoxTime;
    private HashSet<string> hasReadMailIds = [];

    /// <summary>The newest time that a letter of the server bears.</summary>
    private int lastServerMailTime;
    private bool questAll;

    public MailManager() => EventManager.RegisterEvent<string>(TaskInfo.FinishTaskEvent, HandleTaskFinished);

    public static MailManager current => Instance;

    /// <summary>Now, in seconds of universal time.</summary>
    public static int localTime => (int)TimeUtil.GetUTCTimestamp(second: true);

    public static bool IsUnLock => User?.IsActive(Opening) == true;

    /// <summary>The newest first.</summary>
    public List<MailData> MailDatas { get; } = [];

    /// <summary>The version whose news the player has seen; none before the first.</summary>
    public string? GameVersion { get; set; }

    /// <summary>The letters that nobody has looked at.</summary>
    public int NewsCount
    {
        get
        {
            var count = 0;
            foreach (var mail in MailDatas) if (mail.IsNew) count++;
            return count;
        }
    }

    private static UserModel? User => UserModel.Current;

    public MailData? GetMailData(string mailId) => MailDatas.FindLast(mail => mail.ID == mailId);

    public static void ShowMailBoxUI()
    {
        if (MailBoxUI.current is null) PopupPanelManager.Show<MailBoxUI>();
    }

    /// <summary>Lets the open box stay at a letter that a lesson points at.</summary>
    public void SetActiveItem(string mailId) => MailBoxUI.current?.ScrollToItem(mailId);

    /// <summary>Asks the server for all its letters, or for those that are new.</summary>
    public void RequestMailList(bool questAll)
    {
        this.questAll = questAll;
        GameServerHelper.Instance?.GetMailList(questAll ? -1 : lastServerMailTime);
    }

    /// <summary>Takes in the letters that the server has for the player.</summary>
    public void RequestCallBack(int ret, GameServerRequestItem request, JxJSONObject? res)
    {
        if (request.baseItem.cmd != GameServerRequestCmd.getMailList || res is null) return;
        var mails = res["mailList"].Entries().ReadEach(MailData.CreateMailFromServer);
        if (questAll)
            foreach (var gone in MailDatas.FindAll(mail => !mail.IsLocalMail && !mails.Exists(other => other.ID == mail.ID))) RemoveMail(gone.ID);
        // What has been answered may come again, until the server has the answer.
        mails.RemoveAll(mail => GetMailData(mail.ID) is not null || settledMailIds.Contains(mail.ID));
        foreach (var mail in mails) mail.IsNew = !hasReadMailIds.Contains(mail.ID);
        AddMails(mails);
        UpdateHasMailIDList();
    }

    public void AddMail(MailData mail)
    {
        Insert(mail);
        NotifyUpdate();
    }

    public void AddMails(IEnumerable<MailData> mails)
    {
        foreach (var mail in mails) Insert(mail);
        NotifyUpdate();
    }

    /// <summary>A letter of the house comes; none when there is no such letter.</summary>
    public MailData? AddLocalMail(string mailId)
    {
        if (MailData.CreateMailFromConfig(mailId) is not { } mail) return null;
        settledMailIds.Remove(mailId);
        AddMail(mail);
        return mail;
    }

    public bool RemoveMail(string mailId)
    {
        if (GetMailData(mailId) is not { } mail) return false;
        MailDatas.Remove(mail);
        MailBoxUI.current?.RemoveMail(mailId);
        NotifyUpdate();
        return true;
    }

    /// <summary>Another account has other letters; those of the house stay.</summary>
    public void ClearServerMails()
    {
        foreach (var mail in MailDatas.FindAll(static mail => !mail.IsLocalMail)) RemoveMail(mail.ID);
        lastServerMailTime = 0;
    }

    /// <summary>Who is no friend any more has nothing to say here.</summary>
    public void DelFriendsMail(string uid)
    {
        foreach (var mail in MailDatas.FindAll(mail => mail.FromUid == uid)) RemoveMail(mail.ID);
    }

    /// <summary>A letter for those who make the game: one of the house by its id, or else these words.</summary>
    public void CheatMail(string text)
    {
        if (AddLocalMail(text) is null) CheatMail(text, text);
    }

    public void CheatMail(string title, string content) => AddMail(MailData.CreateMailForCheat(MailData.EMailType.LocalMail, title, content));

    /// <summary>
    /// Whether there is something new to tell about this version of the game.
    /// Who has no letter box yet, or has had the reward of the version, is told nothing.
    /// </summary>
    public bool CheckVersionUpdate()
    {
        var isRewarded = User?.VersionRewardsList.Contains(CommonConfig.GameVersion) == true;
        if (!IsUnLock || isRewarded) GameVersion = CommonConfig.GameVersion;
        return GameVersion != CommonConfig.GameVersion && MailLetterPaper.current is null;
    }

    public void Clear()
    {
        MailDatas.Clear();
        MailBoxUI.current?.RemoveAll();
        (lastOpenMailBoxTime, lastServerMailTime) = (0, 0);
        hasReadMailIds.Clear();
        settledMailIds.Clear();
        NotifyUpdate();
    }

    /// <summary>Remembers which letters of the server the player has read: they come again at the next start.</summary>
    public void UpdateHasMailIDList() =>
        hasReadMailIds = [.. MailDatas.Where(static mail => mail is { IsNew: false, IsLocalMail: false }).Select(static mail => mail.ID)];

    public void UpdateLastOpenMailBoxTime()
    {
        lastOpenMailBoxTime = localTime;
        EventManager.ExecuteEvent(MailBoxOpenEvent);
    }

    /// <summary>Only letters of the house are kept; all others come from a server again.</summary>
    public JxJSONObject SerializeToJson()
    {
        var json = JxJSONObject.CreateDict();
        json["mailList"] = JsonParts.List(MailDatas.Where(static mail => mail.IsLocalMail).Select(static mail => mail.SerializeToJson()));
        json["mailGameUpdate"] = GameVersion;
        json["lastOpenMailBoxTime"] = lastOpenMailBoxTime;
        json["hasReadMailIds"] = JsonParts.From(hasReadMailIds);
        json["settledMailIds"] = JsonParts.From(settledMailIds);
        return json;
    }

    public void DeserializeFromJson(JxJSONObject data)
    {
        MailDatas.Clear();
        GameVersion = data.GetString("mailGameUpdate");
        lastOpenMailBoxTime = data.GetInt("lastOpenMailBoxTime");
        hasReadMailIds = [.. data["hasReadMailIds"].Texts()];
        settledMailIds = [.. data["settledMailIds"].Texts()];
        AddMails(data["mailList"].Entries().ReadEach(MailData.CreateMailFromJson));
    }

    private static void NotifyUpdate() => EventManager.ExecuteEvent(MailUpdateEvent);

    private void HandleTaskFinished(string taskId)
    {
        foreach (var mailId in TaskConfig.Current.GetItem(taskId)?.localMailWhenFinish ?? []) AddLocalMail(mailId);
    }

    private void Insert(MailData mail)
    {
        var place = MailDatas.FindIndex(other => other.SendTime < mail.SendTime);
        if (place < 0) place = MailDatas.Count;
        MailDatas.Insert(place, mail);
        // One that a wrong clock has dated ahead must not keep the next ones away.
        if (!mail.IsLocalMail) lastServerMailTime = Math.Max(lastServerMailTime, Math.Min(mail.SendTime, localTime));
        MailBoxUI.current?.InsertMail(mail);
    }
}
