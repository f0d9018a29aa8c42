using System;
using Popup;
using Velvet.App;

namespace Velvet.Popups;

/// <summary>Begins a level again that is not over yet, or leaves it. Either costs a life.</summary>
public sealed partial class PopupGameReplay : CardPopup
{
    public void PressConfirm()
    {
        if (PlayerData.current?.stamina.Available() == false) Refill.Lives();
        else GiveUp(static () => LevelExit.PlayAgain());
    }

    public void PressRoomcraft() => GiveUp(LevelExit.GoHome);

    private void GiveUp(Action leave)
    {
        AcceptEvent?.Invoke(null);
        if (PlayerData.current is { } player)
        {
            player.WinStreakCount = 0;
            player.tempData.loseLevelCount++;
            player.AddStamina(-1);
        }
        GlobalEventObserver.InvokeFinishLevelEvent(false, 0);
        leave();
    }
}
