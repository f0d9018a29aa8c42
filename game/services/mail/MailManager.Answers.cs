using System.Runtime.CompilerServices;
using Popup;
using Velvet.HomeMap;

namespace Velvet.Services;

/// <summary>What the player does with letters. One save gives what is enclosed and settles them; the server hears of it afterwards, however the game ends.</summary>
public sealed partial class MailManager
{
    private const int MostSettled = 500;

    /// <summary>The kind of an answer that the server has not got yet, and the step that stands for a yes.</summary>
    private const string AnswerKind = "letters";
    private const int Yes = 1;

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
        if (mail.HaveContent) PopupPanelManager.Show<MailLetterPaper>(mail);
        else Claim(mail);
    }

    public void Refuse(string id) => DealMail(accept: false, [id]);

    /// <summary>False when a life is enclosed for which there is no room: then the letter stays.</summary>
    public bool Claim(MailData mail)
    {
        if (mail.systemAwardItem?.type == SysteItemType.Energy && User?.EnergyStatus.IsFull == true)
        {
            ShowFullEnergyAllert();
            return false;
        }
        DealMail(accept: true, [mail.ID]);
        return true;
    }

    /// <summary>Accepts what a tab of the box shows, as far as there is room for lives, or says why nothing can be accepted.</summary>
    public void AcceptAll(MailBoxUI.TabType tab)
    {
        var isFull = tab is MailBoxUI.TabType.All or MailBoxUI.TabType.Gift && Of(MailData.EMailType.ReceiveLive).Count > RoomForLives;
        if (isFull) ShowFullEnergyAllert();
        if (GetAcceptAll(tab) is { Count: > 0 } ids) DealMail(accept: true, ids);
        else if (!isFull && GetMailListByType(tab).Count > 0) PopupUtility.OpenPopupLiteMessage(Texts.Of("mail.oneByOne"));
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
    internal static void Register()
    {
        Deals.Add(new(AnswerKind) { CutOff = static (_, answer) => Reply(answer) });
        MapDues.Add(AnswerKind, Settle);
    }

    /// <summary>Carries out what an older game has noted with the payment. A second time changes nothing.</summary>
    internal static void Settle(UserModel user, string note)
    {
        var due = JxJSON.Deserialize(note, omitError: true);
        string[] ids = [.. due?["ids"].Texts() ?? []];
        if (ids.All(current.settledMailIds.Contains)) return;
        string[] foreign = [.. due!["server"].Texts()];
        if (foreign.Length > 0) GameServerHelper.Instance?.ReplyMail(due.GetBool("accept"), foreign);
        user.GetAward(due["awards"].Entries().Select(SystemAwardItem.FromJson));
        current.PutAway(ids);
    }

    private static void Reply(Deal answer) => GameServerHelper.Instance?.ReplyMail(answer.step == Yes, answer.what.Split(' '));

    private void PutAway(string[] ids)
    {
        foreach (var id in ids) RemoveMail(id);
        settledMailIds.AddRange(ids);
        if (settledMailIds.Count - MostSettled is > 0 and var old) settledMailIds.RemoveRange(0, old);
    }

    private static void ShowFullEnergyAllert() =>
        PopupPanelManager.ShowAlert(PopupPanelType.Alert_EnergyFull, new() { content = Texts.Of("common.liveIsFull"), escapeEvent = static () => { } }, AlertType.Close);

    private List<MailData> Of(MailData.EMailType type) => MailDatas.FindAll(mail => mail.mailType == type);

    private void DealMail(bool accept, IEnumerable<string> ids)
    {
        var mails = ids.Select(GetMailData).OfType<MailData>().ToList();
        if (mails.Count == 0 || User is not { } user || PlayerData.current is null) return;
        if (accept) user.GetAward(mails.Select(static mail => mail.systemAwardItem).OfType<SystemAwardItem>());
        PutAway([.. mails.Select(static mail => mail.ID)]);
        var foreign = string.Join(' ', mails.Where(static mail => !mail.IsLocalMail).Select(static mail => mail.ID));
        if (foreign.Length == 0) PlayerFiles.Save();
        else
        {
            var answer = Deals.Open(new() { kind = AnswerKind, what = foreign, step = accept ? Yes : 0 });
            Reply(answer);
            Deals.Drop(answer);
        }
        if (accept)
        {
            // The bar of the dress-up home lies under the box, where no coin flies to it.
            EventDispatcher<GlobalEventId>.Instance.NotifyEvent(GlobalEventId.CoinChange, PlayerData.current.cointCount);
            EventManager.ExecuteEvent(MAIL_ACCEPT_EVENT, mails.Select(static mail => mail.ID).ToArray());
        }
        if (accept && mails.Find(static mail => mail.mailType == MailData.EMailType.FriendRequest) is { } request) Welcome(request);
        if (MailDatas.Count == 0) MailBoxUI.current?.OnClose();
    }

    /// <summary>A new friend says hello.</summary>
    private static void Welcome(MailData request)
    {
        if (Neighbour.Find(request.FromUid) is { } neighbour) PopupPanelManager.Show<NotificationBox>(neighbour);
        GameServerHelper.Instance?.GetFriendListDelay(1);
    }
}
