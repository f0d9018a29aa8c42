namespace Velvet.Services;

/// <summary>A letter in the mail box.</summary>
public sealed partial class MailData
{
    public enum EMailType
    {
        LocalMail = -1,

        /// <summary>A letter of the game's own server.</summary>
        JxMail,
        FriendRequest,
        ReceiveLive,
        AskForLive,
    }

    /// <summary>Numbers the letters that were made by hand.</summary>
    private static int testID = 1000;

    /// <summary>For <see cref="EMailType.LocalMail"/> title and content are keys of texts.</summary>
    [NamesText] private string titleText = "";

    public string ID = "";
    public EMailType mailType;
    public string FromUid = "";
    public string FromFbId = "";
    public string FromName = "";
    public int AvatarId;

    /// <summary>Seconds of universal time.</summary>
    public int SendTime;
    public int receiveTime;

    /// <summary>A reward as "type-kind-number"; empty for none.</summary>
    public string Attachment = "";

    /// <summary>Names of photos, or addresses in the web.</summary>
    public string[] urlList = [];

    public bool IsNew { get; set; } = true;
    public bool IsLocalMail => mailType == EMailType.LocalMail;
    [NamesText] public string contentLangKey { get; private set; } = "";

    /// <summary>A letter of the house; none when the table doesn't have it.</summary>
    public static MailData? CreateMailFromConfig(string id)
    {
        if (LocalMailsConfig.Instance.GetLocalMailData(id) is not { } row) return null;
        var texts = row.GetString("Content", "").Split('|');
        var now = MailManager.localTime;
        return new()
        {
            ID = id,
            mailType = EMailType.LocalMail,
            titleText = texts[0],
            contentLangKey = texts.ElementAtOrDefault(1) ?? texts[0],
            Attachment = row.GetString("Attachment", ""),
            urlList = [.. row["Photo"].Texts()],
            SendTime = now,
            receiveTime = now,
        };
    }

    /// <summary>A letter for those who make the game, in their own words.</summary>
    public static MailData CreateMailForCheat(EMailType type, string title, string content)
    {
        var json = JxJSONObject.CreateDict();
        json["id"] = $"CheatMail_{testID++}";
        json["type"] = (int)type;
        json["title"] = "[CheatMail] " + title;
        json["content"] = content.Replace(@"\n", "\n");
        json["sendTime"] = json["receiveTime"] = MailManager.localTime;
        return CreateMailFromJson(json);
    }

    /// <summary>A letter as the server writes it: title, greeting and further parts in one text.</summary>
    public static MailData CreateMailFromServer(JxJSONObject entry)
    {
        var mail = CreateMailFromJson(entry);
        // An empty greeting leaves three bars in a row.
        var parts = entry.GetString("newContent", "").Replace("|||", "#||").Split("||");
        var head = parts[0].Split(parts[0].Contains('#') ? '#' : '|');
        parts[0] = head.ElementAtOrDefault(1) ?? head[0];
        mail.titleText = GameConfig.FormateString(head.Length > 1 ? head[0] : "", null);
        mail.contentLangKey = GameConfig.FormateString(string.Join('|', parts.Select(static part => part.EndsWith('\n') ? part[..^1] : part)), null);
        (mail.receiveTime, mail.IsNew) = (MailManager.localTime, true);
        return mail;
    }

    public static MailData CreateMailFromJson(JxJSONObject json)
    {
        var mail = new MailData
        {
            ID = json.GetString("id") is { Length: > 0 } id ? id : throw new FormatException("A letter without an id"),
            FromUid = json.GetString("fromUid", ""),
            FromFbId = json.GetString("fromfbId", ""),
            FromName = json.GetString("name", ""),
            SendTime = json.GetInt("sendTime"),
            mailType = (EMailType)json.GetInt("type") is var type && Enum.IsDefined(type) ? type : throw new FormatException($"Nobody knows letters of kind {type}"),
            titleText = json.GetString("title", ""),
            contentLangKey = json.GetString("content", ""),
            Attachment = json.GetString("attachment", ""),
            AvatarId = json.GetInt("avatarId"),
            IsNew = json.GetBool("isNew", true),
            urlList = [.. json["urlList"].Texts()],
            receiveTime = json.GetInt("receiveTime"),
        };
        return mail;
    }

    public JxJSONObject SerializeToJson()
    {
        var json = JxJSONObject.CreateDict();
        json["id"] = ID;
        json["fromUid"] = FromUid;
        json["fromfbId"] = FromFbId;
        json["name"] = FromName;
        json["sendTime"] = SendTime;
        json["type"] = (int)mailType;
        json["title"] = titleText;
        json["content"] = contentLangKey;
        json["attachment"] = Attachment;
        json["avatarId"] = AvatarId;
        json["isNew"] = IsNew;
        json["urlList"] = JsonParts.From(urlList);
        json["receiveTime"] = receiveTime;
        return json;
    }
}
