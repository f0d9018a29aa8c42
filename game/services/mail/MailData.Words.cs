namespace Velvet.Services;

/// <summary>What the player reads of a letter, and finds in it.</summary>
public sealed partial class MailData
{
    private const char NoBreakSpace = '\u00A0';

    /// <summary>Greeting, letter and signature are apart in a text. Those of the house have a sign that never breaks a table.</summary>
    private static readonly char[] Marks = ['|', '¦'];

    /// <summary>Languages that break a line at a space within a name.</summary>
    private static readonly string[] BreakAnywhere = ["cn", "zh", "ja"];

    public string title => mailType switch
    {
        EMailType.FriendRequest => Texts.Of("Letter.FriendRequest", ShownName),
        EMailType.ReceiveLive => Texts.Of("Letter.GiveLife", ShownName),
        EMailType.AskForLive => Texts.Of("Letter.AskforLife", ShownName),
        EMailType.LocalMail => Texts.Of(titleText),
        _ => titleText,
    };

    public string content => IsLocalMail ? Texts.Of(contentLangKey) : contentLangKey;

    /// <summary>It opens as a letter; the others are only rows.</summary>
    public bool HaveContent => mailType is EMailType.LocalMail or EMailType.JxMail;

    /// <summary>What it brings; none for most.</summary>
    public SystemAwardItem? systemAwardItem => mailType switch
    {
        EMailType.ReceiveLive => new(TrackGotSource.MailSend, SysteItemType.Energy, 0, 1),
        EMailType.JxMail => Enclosed(TrackGotSource.MailJx),
        EMailType.LocalMail => Enclosed(TrackGotSource.MailLocal),
        _ => null,
    };

    /// <summary>What the player finds in it: coins in place of a look that is there already.</summary>
    private SystemAwardItem? Enclosed(TrackGotSource source) =>
        SystemAwardItem.Read(Attachment, source) is { } award ? UserModel.Current?.WorthOf(award) ?? award : null;

    private string ShownName =>
        SwearWordsConfig.Current.SwearWordsFilter(BreakAnywhere.Contains(LangConfig.Current.CurLangCode) ? FromName.Replace(' ', NoBreakSpace) : FromName);

    /// <summary>Greeting, letter and signature; a letter alone has neither of the others. None when it has another number of parts.</summary>
    public (string Salutation, string Body, string Signature)? ReadPages() => content.Split(Marks) switch
    {
        [var body] => ("", body, ""),
        [var salutation, var body, var signature] => (salutation, body, signature),
        _ => null,
    };
}
