namespace Velvet.Services;

/// <summary>The player's mail box.</summary>
public sealed partial class MailManager : Singleton<MailManager>
{
    /// <summary>The list has changed.</summary>
    public const string MailUpdateEvent = "MailUpdateEvent";

    private int lastOpenMailBoxTime;
    private HashSet<string> hasReadMailIds = [];

    public static MailManager current => Instance;

    /// <summary>The newest first.</summary>
    public List<MailData> MailDatas { get; } = [];

    /// <summary>The version whose news the player has seen; none before the first.</summary>
    public string? GameVersion { get; set; }

    public void AddMails(IEnumerable<MailData> mails)
    {
        foreach (var mail in mails) Insert(mail);
        NotifyUpdate();
    }

    public void Clear()
    {
        MailDatas.Clear();
        lastOpenMailBoxTime = 0;
        hasReadMailIds.Clear();
        NotifyUpdate();
    }

    /// <summary>Only letters of the game itself are kept; all others come from a server again.</summary>
    public JxJSONObject SerializeToJson()
    {
        var json = JxJSONObject.CreateDict();
        json["mailList"] = JsonParts.List(MailDatas.Where(static mail => mail.IsLocalMail).Select(static mail => mail.SerializeToJson()));
        json["mailGameUpdate"] = GameVersion;
        json["lastOpenMailBoxTime"] = lastOpenMailBoxTime;
        json["hasReadMailIds"] = JsonParts.From(hasReadMailIds);
        return json;
    }

    public void DeserializeFromJson(JxJSONObject data)
    {
        MailDatas.Clear();
        GameVersion = data.GetString("mailGameUpdate");
        lastOpenMailBoxTime = data.GetInt("lastOpenMailBoxTime");
        hasReadMailIds = [.. data["hasReadMailIds"].Texts()];
        AddMails(data["mailList"].Entries().Select(MailData.CreateMailFromJson));
    }

    private static void NotifyUpdate() => EventManager.ExecuteEvent(MailUpdateEvent);

    private void Insert(MailData mail)
    {
        var place = MailDatas.FindIndex(other => other.SendTime < mail.SendTime);
        MailDatas.Insert(place < 0 ? MailDatas.Count : place, mail);
    }
}
