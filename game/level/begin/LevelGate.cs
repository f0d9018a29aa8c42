using Popup;
using Velvet.Popups;
using Velvet.Shop;

namespace Velvet.Levels;

/// <summary>Says at the door of a level what is missing.</summary>
internal static class LevelGate
{
    public static bool LetsIn(PlayerData player, int level, bool lacksConnection)
    {
        if (lacksConnection) AskForConnection();
        else if (LevelOrder.PreviewGoals(level).Count == 0) PopupUtility.OpenPopupLiteMessage(Texts.Of("CommingSoon.textMiddle"));
        else if (!player.stamina.Available()) Refill.Lives();
        else return true;
        return false;
    }

    /// <summary>It opens over the start screen, which stays.</summary>
    private static void AskForConnection()
    {
        var opening = PopupSystem.GetOpenBuilder().SetType(PopupType.PopupNoConnection).SetCurrentPopupBehaviour(CurrentPopupBehaviour.KeepShowing);
        opening.Open<PopupNoConnection>()?.SetMessage(Texts.Of("required_connection"));
    }
}
