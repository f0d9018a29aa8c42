using System.Runtime.CompilerServices;
using Velvet.HomeMap;

namespace Velvet.Services;

/// <summary>
/// What the player does with letters. Coins and lives stand in another file than the letters: one save pays them and notes which letters are settled,
/// and whatever interrupts the rest, it is done later and only once.
/// </summary>
public sealed partial class MailManager
{
    private const int MostSettled = 500;

    /// <summary>Rewards that the record of the dress-up side keeps.</summary>
    private static readonly SysteItemType[] OfRecord = [SysteItemType.Diamond, SysteItemType.Energy, SysteItemType.UnlimitEnergy, SysteItemType.SpinCard];

    /// <summary>Letters that bring nothing more, even when the server sends them again; the latest last.</summary>
    private List<string> settledMailIds = [];

    private static int RoomForLives => User is { EnergyStatus: { IsUnLimitEnergy: false } lives } ? EnergyStatus.MaxEnergy - lives.Energy : 0;

    public List<MailData> GetMailListByType(MailBoxUI.TabType tab) => tab switch
    {
        MailBoxUI.TabType.Gift => Of(MailData.EMailType.ReceiveLive),
        MailBoxUI.TabType.GiftRequest => Of(MailData.EMailType.AskForLive),
        MailBoxUI.TabType.FriendRequest => Of(MailData.EMailType.FriendRequest),
        MailBoxUI.TabType.Other => MailDatas.FindAll(static mail => mail.HaveContent),
        _ => [.. MailDatas],
    };

    /// <summary>A row was answered: letters open, anything else is taken at once.</summary>
    public void Accept(string id)
    {
        if (GetMailData(id) is not { } mail) return;
        mail.IsNew = false;
        UpdateHasMailIDList();
        if (mail.systemAwardItem?.type == SysteItemType.Energy && User?.EnergyStatus.IsFull == true) ShowFullEnergyAllert();
        else if (mail.HaveContent) PopupPanelManager.Show<MailLetterPaper>(mail);
        else Claim(mail);
    }

    public void Refuse(string id) => DealMail(accept: false, [id]);
    public void Claim(MailData mail) => DealMail(accept: true, [mail.ID]);

    /// <summary>Accepts what a tab of the box shows, as far as there is room for lives.</summary>
    public void AcceptAll(MailBoxUI.TabType tab)
    {
        var takesLives = tab is MailBoxUI.TabType.All or MailBoxUI.TabType.Gift;
        if (takesLives && Of(MailData.EMailType.ReceiveLive).Count > RoomForLives) ShowFullEnergyAllert();
        if (GetAcceptAll(tab) is { Count: > 0 } ids) DealMail(accept: true, ids);
    }

    /// <summary>The letters that can be accepted together.</summary>
    public List<string> GetAcceptAll(MailBoxUI.TabType tab)
    {
        var room = RoomForLives;
        return
        [
            .. GetMailListByType(tab).Where(mail => tab is MailBoxUI.TabType.All or MailBoxUI.TabType.Gift or MailBoxUI.TabType.GiftRequest && mail.mailType switch
            {
                MailData.EMailType.AskForLive => true,
                MailData.EMailType.ReceiveLive => room-- > 0,
                _ => false,
            }).Select(static mail => mail.ID),
        ];
    }

    [ModuleInitializer]
    internal static void Register() => MapDues.Add("letters", Settle);

    /// <summary>Carries out what was noted with the payment. A second time changes nothing.</summary>
    internal static void Settle(UserModel user, string note)
    {
        var due = JxJSON.Deserialize(note, omitError: true);
        string[] ids = [.. due?["ids"].Texts() ?? []];
        if (ids.All(current.settledMailIds.Contains)) return;
        string[] foreign = [.. due!["server"].Texts()];
        if (foreign.Length > 0) GameServerHelper.Instance?.ReplyMail(due.GetBool("accept"), foreign);
        user.GetAward(due["awards"].Entries().Select(SystemAwardItem.FromJson));
        foreach (var id in ids) current.RemoveMail(id);
        current.settledMailIds.AddRange(ids);
        if (current.settledMailIds.Count - MostSettled is > 0 and var old) current.settledMailIds.RemoveRange(0, old);
    }

    private static void ShowFullEnergyAllert() =>
        PopupPanelManager.ShowAlert(PopupPanelType.Alert_EnergyFull, new() { content = Texts.Of("common.liveIsFull"), escapeEvent = static () => { } }, AlertType.Close);

    /// <summary>Who has a look already gets its price, which is paid with the coins.</summary>
    private static SystemAwardItem Exchange(UserModel user, SystemAwardItem award)
    {
        if (award.type != SysteItemType.Skin) return award;
        var (id, index) = SkinItem.GetIdAndIndex((string)award.subType);
        var price = SkinConfig.Current.GetItem((string)award.subType)?.coinCost ?? 0;
        return user.GetSkinStatus(id).IsOwnSkin(index) ? new(award.trackSource, SysteItemType.Diamond, 0, price) : award;
    }

    private List<MailData> Of(MailData.EMailType type) => MailDatas.FindAll(mail => mail.mailType == type);

    private void DealMail(bool accept, IEnumerable<string> ids)
    {
        var mails = ids.Select(GetMailData).OfType<MailData>().ToList();
        if (mails.Count == 0 || User is not { } user || PlayerData.current is null) return;
        var enclosed = mails.Select(static mail => mail.systemAwardItem).OfType<SystemAwardItem>().Select(award => Exchange(user, award));
        var awards = accept ? enclosed.ToLookup(static award => OfRecord.Contains(award.type)) : null;
        if (awards is not null) user.GetAward(awards[true]);
        MapDues.Note("letters", NoteOf(accept, mails, awards?[false] ?? []));
        Model.Instance.Save();
        MapDues.CarryOut();
        if (accept) EventManager.ExecuteEvent(MAIL_ACCEPT_EVENT, mails.Select(static mail => mail.ID).ToArray());
        if (accept && mails.Find(static mail => mail.mailType == MailData.EMailType.FriendRequest) is { } request) Welcome(request);
        if (MailDatas.Count == 0) MailBoxUI.current?.OnClose();
    }

    /// <summary>A new friend says what every visitor hears at their door.</summary>
    private static void Welcome(MailData request)
    {
        if (Neighbour.Find(request.FromUid) is { } neighbour) PopupPanelManager.Show<NotificationBox>($"neighbour.{neighbour.Id}.door");
        GameServerHelper.Instance?.GetFriendListDelay(1);
    }

    private static string NoteOf(bool accept, List<MailData> mails, IEnumerable<SystemAwardItem> awards)
    {
        var note = JxJSONObject.CreateDict();
        note["accept"] = accept;
        note["ids"] = JsonParts.From(mails.Select(static mail => mail.ID));
        note["server"] = JsonParts.From(mails.Where(static mail => !mail.IsLocalMail).Select(static mail => mail.ID));
        note["awards"] = JsonParts.List(awards.Select(static award => award.SerializeToJson()));
        return note.ToString();
    }
}
