using Match3;
using Velvet.Shop;

namespace Velvet.Levels;

/// <summary>Begins a level again that is not over yet, or leaves it. Either costs a life, and what events have at stake: they ask first.</summary>
public sealed partial class PopupGameReplay : LeavingPopup
{
    private bool isAnswered;

    public void PressConfirm() => Answer(isAgain: true);
    public void PressRoomcraft() => Answer(isAgain: false);

    private void Answer(bool isAgain)
    {
        if (isAnswered) return;
        isAnswered = true;
        var acceptEvent = AcceptEvent;
        if (LevelDeal.Won is not null || LevelEngines.Current?.AsksToStay(GiveUp) is true) CloseInternal();
        else GiveUp();

        void GiveUp()
        {
            // The last goal may have been met while an event asked.
            if (LevelDeal.Won is not null) return;
            var isFree = LevelEngines.Current is { CostsLife: false };
            LevelEngines.Current?.ForceQuitProgress(isAgain);
            acceptEvent?.Invoke(null);
            if (isFree) LevelDeal.Close();
            else LevelDeal.Lose();
            if (isAgain) BeginAgain();
            else LevelExit.GoHome();
        }
    }

    /// <summary>
    /// The life of this attempt has gone by now. Without another one the level waits on its start screen, as it does for boosters that cost nothing now.
    /// </summary>
    private static void BeginAgain()
    {
        var lacksLife = LevelEngines.Current is not { TakesLives: false } && PlayerData.current?.stamina.Available() is false;
        if (Rehearsal.IsRunning || !lacksLife && !HasEndlessBoosters)
        {
            LevelExit.PlayAgain();
            return;
        }
        LevelEngines.Current?.OfferAgain();
        // Where the button was, a booster may be for sale.
        HastyTouches.Surprise();
        if (lacksLife) Refill.Lives();
    }

    private static bool HasEndlessBoosters =>
        PlayerData.current?.match3Data is { } player && Array.Exists(Enum.GetValues<HeadStartBoosterType>(), type =>
            player.level >= BoosterUtility.GetHeadStartUnlockLevel((int)type) && player.GetInfinityRemainingTime(type) > 0);
}
