using Velvet.Shop;

namespace Velvet.Levels;

/// <summary>Begins a level again that is not over yet, or leaves it. Either costs a life.</summary>
public sealed partial class PopupGameReplay : LeavingPopup
{
    private bool isLeaving;

    public void PressConfirm()
    {
        if (PlayerData.current?.stamina.Available() == false) Refill.Lives();
        else GiveUp(isExitRetry: true, static () => LevelExit.PlayAgain());
    }

    public void PressRoomcraft() => GiveUp(isExitRetry: false, LevelExit.GoHome);

    private void GiveUp(bool isExitRetry, Action leave)
    {
        if (isLeaving) return;
        if (LevelEngines.Current is { IsWon: true })
        {
            CloseInternal();
            return;
        }
        isLeaving = true;
        var isFree = LevelEngines.Current is { CostsLife: false };
        LevelEngines.Current?.ForceQuitProgress(isExitRetry);
        AcceptEvent?.Invoke(null);
        if (!isFree && PlayerData.current is { } player) LevelResults.Lose(player);
        if (!isFree) GlobalEventObserver.InvokeFinishLevelEvent(false, 0);
        leave();
    }
}
