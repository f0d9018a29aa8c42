using JxCore;

namespace Velvet.Services;

/// <summary>The letter box: five tabs, and rows of which only those exist that can be seen.</summary>
public sealed partial class MailBoxUI : PopupPanel
{
    private const float ItemHeight = 157;

    /// <summary>Rows that exist before the first one that is seen, and after it.</summary>
    private const int RowsBefore = 1, RowsAfter = 5;

    private readonly List<MailData> mailDataList = [];
    private readonly Dictionary<int, MailItemInfo> mailItemDic = [];
    private readonly Queue<MailItemInfo> mailItemPool = [];
    private TabType currentTab;
    private int lastCenterIndex = -1;

    /// <summary>The letter that a lesson points at: the list stays there until it is gone.</summary>
    private string? aimTarge;

    public enum TabType
    {
        All,
        Gift,
        GiftRequest,
        FriendRequest,
        Other,
    }

    /// <summary>None while it is closed.</summary>
    public static MailBoxUI? current => SingleObject.Get<MailBoxUI>();

    public required MailItemInfo MailItemBase { get; init; }
    public required RectTransform T_Grid { get; init; }
    public required ScrollView scrollRect { get; init; }
    public required PushButton AcceptAllButton { get; init; }
    public required SceneObject Empty { get; init; }

    /// <summary>In the order of their types.</summary>
    public required MailTab[] Tabs { get; init; }

    public void OnClose() => Close();

    public void OnTabClick(TabType tab)
    {
        if (tab == currentTab) return;
        currentTab = tab;
        InitMail(MailManager.current.GetMailListByType(tab));
    }

    public void AcceptAll() => MailManager.current.AcceptAll(currentTab);

    public void ExplainAcceptAll()
    {
        if (!AcceptAllButton.CanBeUsed) AcceptAll();
    }

    public void InitMail(List<MailData> mails)
    {
        RemoveAll();
        mailDataList.AddRange(mails);
        if (currentTab != TabType.All)
            foreach (var mail in mails) mail.IsNew = false;
        MailManager.current.UpdateHasMailIDList();
        Refresh();
    }

    /// <summary>A letter has come while the box is open.</summary>
    public void InsertMail(MailData mail)
    {
        var shown = MailManager.current.GetMailListByType(currentTab);
        if (shown.IndexOf(mail) is not (>= 0 and var index)) return;
        mailDataList.Insert(Math.Min(index, mailDataList.Count), mail);
        HastyTouches.HoldBack();
        Refresh();
    }

    public void RemoveMail(string mailId)
    {
        var index = mailDataList.FindLastIndex(mail => mail.ID == mailId);
        if (index >= 0)
        {
            // The next letter takes over the row and its button. Whoever accepts one life after another may go on, but a hasty touch must not send any.
            var kind = mailDataList[index].mailType;
            mailDataList.RemoveAt(index);
            Release(mailDataList.Count);
            if (index < mailDataList.Count && mailDataList[index].mailType != kind)
            {
                HastyTouches.Surprise();
                Release(index);
            }
            if (aimTarge == mailId) (aimTarge, scrollRect.Down) = (null, true);
            HastyTouches.HoldBack();
        }
        Refresh();
    }

    public void RemoveAll()
    {
        for (var i = 0; i < mailDataList.Count; i++) Release(i);
        mailDataList.Clear();
        (aimTarge, scrollRect.Down, T_Grid.AnchoredPosition) = (null, true, Vector2.Zero);
        Refresh();
    }

    /// <summary>Stays at a letter, for a lesson that points at it.</summary>
    public void ScrollToItem(string mailId)
    {
        var index = mailDataList.FindLastIndex(mail => mail.ID == mailId);
        if (index < 0) return;
        (aimTarge, scrollRect.Down) = (mailId, false);
        var farthest = MathF.Max(T_Grid.SizeDelta.Y - scrollRect.Rect.Height, 0);
        T_Grid.AnchoredPosition = new(0, MathF.Min(index * ItemHeight, farthest));
        UpdateItemByPos(force: true);
    }

    /// <summary>What can be accepted, and where something is new.</summary>
    public void CheckAcceptAllState()
    {
        AcceptAllButton.CanBeUsed = MailManager.current.GetAcceptAll(currentTab).Count > 0;
        for (var tab = 0; tab < Tabs.Length; tab++)
        {
            Tabs[tab].IsChosen = tab == (int)currentTab;
            Tabs[tab].HasNews = tab > 0 && MailManager.current.GetMailListByType((TabType)tab).Exists(static mail => mail.IsNew);
        }
    }

    protected override void OnEscape() => OnClose();

    protected override void OnShowEffectStart()
    {
        MailManager.current.UpdateLastOpenMailBoxTime();
        MailItemBase.Owner.Active = false;
        InitMail(MailManager.current.GetMailListByType(currentTab));
        base.OnShowEffectStart();
    }

    protected override void OnFrame() => UpdateItemByPos(force: false);

    private void Refresh()
    {
        T_Grid.SizeDelta = new(T_Grid.SizeDelta.X, mailDataList.Count * ItemHeight);
        Empty.Active = mailDataList.Count == 0;
        UpdateItemByPos(force: true);
        CheckAcceptAllState();
    }

    private void UpdateItemByPos(bool force)
    {
        var top = (int)(T_Grid.AnchoredPosition.Y / ItemHeight);
        if (top == lastCenterIndex && !force) return;
        lastCenterIndex = top;
        for (var i = 0; i < mailDataList.Count; i++)
        {
            if (i < top - RowsBefore || i > top + RowsAfter) Release(i);
            else Show(i);
        }
    }

    private void Show(int index)
    {
        if (!mailItemDic.TryGetValue(index, out var row))
        {
            row = mailItemPool.Count > 0 ? mailItemPool.Dequeue() : Templates.Copy(MailItemBase, T_Grid);
            row.Owner.Active = true;
            mailItemDic[index] = row;
        }
        ((RectTransform)row.Transform).AnchoredPosition = new(0, MailItemInfo.Height - (index + 1) * ItemHeight);
        row.Init(mailDataList[index]);
    }

    private void Release(int index)
    {
        if (!mailItemDic.Remove(index, out var row)) return;
        row.Owner.Active = false;
        mailItemPool.Enqueue(row);
    }
}
