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

    /// <summary>For <see cref="EMailType.LocalMail"/> title and content are keys of texts.</summary>
    private string title = "";
    private string content = "";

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
    public string contentLangKey => content;

    public static MailData CreateMailFromJson(JxJSONObject json)
    {
        var mail = new MailData
        {
            ID = json.GetString("id", ""),
            FromUid = json.GetString("fromUid", ""),
            FromFbId = json.GetString("fromfbId", ""),
            FromName = json.GetString("name", ""),
            SendTime = json.GetInt("sendTime"),
            mailType = (EMailType)json.GetInt("type"),
            title = json.GetString("title", ""),
            content = json.GetString("content", ""),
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
        json["title"] = title;
        json["content"] = content;
        json["attachment"] = Attachment;
        json["avatarId"] = AvatarId;
        json["isNew"] = IsNew;
        json["urlList"] = JsonParts.From(urlList);
        json["receiveTime"] = receiveTime;
        return json;
    }
}
