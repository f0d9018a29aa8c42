using Velvet.Services;

namespace Velvet.Desktop.Playing;

/// <summary>
/// What the automatic player does with her letter box, once a visit: she reads every letter, says yes to neighbours, and takes as many lives as she
/// has room for.
/// </summary>
internal static class LetterHabits
{
    private static readonly Habit Open = new("click Home/Post"), Claim = new("click MailLetterPaper/Claim");
    private static readonly Habit AcceptAll = new("click MailBox/Accept all"), Close = new("click MailBox/Close");

    private static bool hasLooked;

    /// <summary>At home, when something has come.</summary>
    public static IEnumerable<Habit> Eager => hasLooked || !MailManager.IsUnLock || MailManager.current.NewsCount == 0 ? [] : [Open];

    /// <summary>In front of the open box; none while it is shut.</summary>
    public static IEnumerable<Habit>? AtBox
    {
        get
        {
            if (MailBoxUI.current is null) return null;
            hasLooked = true;
            if (World.First<MailLetterPaper>() is not null) return [Claim];
            if (MailManager.current.MailDatas.Find(IsToBeAnswered) is { } next) return [AnswerTo(next)];
            return MailManager.current.GetAcceptAll(MailBoxUI.TabType.All).Count > 0 ? [AcceptAll] : [Close];
        }
    }

    /// <summary>A life waits until there is room for it.</summary>
    private static bool IsToBeAnswered(MailData mail) =>
        IsRequest(mail) || mail.HaveContent && (mail.systemAwardItem?.type != SysteItemType.Energy || UserModel.Current is { EnergyStatus.IsFull: false });

    private static bool IsRequest(MailData mail) => mail.mailType == MailData.EMailType.FriendRequest;

    private static Habit AnswerTo(MailData mail) => Habit.Of($"click MailBox/{mail.ID}/{(IsRequest(mail) ? "Agree" : "Accept")}");
}
