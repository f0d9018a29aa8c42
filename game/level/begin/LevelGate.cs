using Popup;

namespace Velvet.Levels;

/// <summary>Says at the door of a level what is missing.</summary>
internal static class LevelGate
{
    public static bool LetsIn(PlayerData player, int level, bool lacksConnection)
    {
        if (lacksConnection) PopupUtility.OpenPopupLiteMessage(Texts.Of("required_connection"));
        else if (LevelOrder.PreviewGoals(level).Count == 0) PopupUtility.OpenPopupLiteMessage(Texts.Of("CommingSoon.textMiddle"));
        else if (!player.stamina.Available()) Refill.Lives();
        else return true;
        return false;
    }
}
