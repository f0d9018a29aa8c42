using System.Runtime.CompilerServices;
using Velvet.HomeMap;
using Velvet.Popups;

namespace Velvet.Services;

/// <summary>Who has set somebody to work for a while may want to hear when that is done.</summary>
internal sealed class OfferedCalls : IOrderAction
{
    [ModuleInitializer]
    internal static void Register() => MapGreetings.Others.Add(static () => new OfferedCalls());

    /// <summary>In seconds: for less nobody leaves the game.</summary>
    private const int LongWork = 240;

    public IOrderActionType CurrOrderActionType() => IOrderActionType.Promotion;

    public bool Execute()
    {
        if (NotificationManager.IsWanted is not null || UserModel.Current is not { } user) return false;
        if (!user.GetTasks(TaskStatus.Build).Exists(task => Builders.TimeLeft(user.GetTaskInfo(task)) >= LongWork)) return false;
        PopupPanelManager.Show<NoticeBox>();
        return true;
    }
}
