/*
 * Runs the slot machine from a tap on the spin button to the gift at the end. ButtonSpinGem lets
 * SlotsUtility.Draw settle the outcome, then DoSpin turns the reels until each shows its result,
 * celebrates a win and unlocks the button. The flags for spinning and for the open prize list keep
 * spins, the list and closing from crossing each other. A second routine watches the date and
 * closes the machine when the day changes.
 */
using System.Collections;
using Popup;
using Velvet.Home;
using Velvet.Popups;

namespace Velvet.Activities;

/// <summary>Three reels that pay coins for gems. What they will show is drawn and credited before they run.</summary>
public sealed partial class PopupSlotsMachine : PopupBase
{
    private const float FadeTime = 0.25f, RestTime = 0.5f, JackpotTime = 6.7f, CountTime = 0.6f;

    /// <summary>
    /// isSpinning lasts from the paid draw to the end of the celebration. isShowPaytable changes
    /// only through OnShowPaytable.
    /// </summary>
    private bool isSpinning, isShowPaytable;
    private Routine? night;

    /// <summary>The sound of the reels, while they run.</summary>
    private AudioSource? loopAudioSource;

    /// <summary>A spin returns some 118 coins on average, which are worth about as much as these gems.</summary>
    public int spinGemCost { get; init; } = 10;
    /// <summary>
    /// Units per second: with cells 200 high, 15 of them pass each second.
    /// </summary>
    public float speed { get; init; } = 3000;
    public float spinDurationTime { get; init; } = 2;
    /// <summary>
    /// Added once per reel to the left, so the reels may stop after 2, 2.4 and 2.8 seconds. Each
    /// then runs on until a cell wraps round, so the real stop comes slightly later.
    /// </summary>
    public float spinColumbAddTime { get; init; } = 0.4f;

    public required FadeGroup Group { get; init; }
    public required SLotGameItemTransform[] items { get; init; }
    public required PushButton BtnSpin { get; init; }
    public required Caption WonLabel { get; init; }
    public required SlotsLightUI SlotsLightUI { get; init; }
    public required NumberUI CostLabelUI { get; init; }
    public required SceneObject WinFrame { get; init; }
    public required PopupPayTable popupPayTable { get; init; }
    public required TextEffectVictory textEffect { get; init; }
    public required SceneObject Confetti { get; init; }
    public required JackpotUI JackpotUI { get; init; }

    /// <summary>
    /// Also guards ButtonSpinGem, which therefore refuses taps until the window has faded in.
    /// </summary>
    public override bool CanClose() => base.CanClose() && !isSpinning;

    public override void Show()
    {
        canClose = isSpinning = false;
        LetSpin(true);
        // Marks the reels as standing, whatever an earlier showing left behind.
        foreach (var reel in items) reel.DoingStop = true;
        WinFrame.Active = Confetti.Active = false;
        // Must be set before the list can open or close: without it PopupPayTable.Slide returns at
        // once.
        popupPayTable.popup = this;
        popupPayTable.Hide();
        SlotsLightUI.StopLight();
        CostLabelUI.SetNumber(spinGemCost);
        WonLabel.Key = "slots.luck";
        PopupAnimationUtility.AnimateAlpha(Group, Ease.Linear, 0.25f, 1, FadeTime).Then(() => canClose = true);
    }

    public override void Close(bool forceDestroying) => FadeAway(forceDestroying);

    public void ButtonSpinGem()
    {
        if (isSpinning || isShowPaytable || !CanClose()) return;
        // Null means that nothing was taken, and the player is offered gems instead. Any other
        // result is already paid for, credited and saved, so breaking off the spin afterwards
        // changes no balance.
        if (SlotsUtility.Draw(spinGemCost) is not { } results)
        {
            Shop.Refill.Gems(spinGemCost);
            return;
        }
        isSpinning = true;
        LetSpin(false);
        StartRoutine(DoSpin(results));
    }

    /// <summary>The list of prizes comes or goes; false while the reels run.</summary>
    public bool OnShowPaytable(bool isOpen)
    {
        if (isSpinning) return false;
        isShowPaytable = isOpen;
        return true;
    }

    /// <summary>Once the player has left the window or come back to it, the machine closes at midnight.</summary>
    protected override void OnFocus(bool focused) => WaitForNight();
    protected override void OnPause(bool paused) => WaitForNight();

    /// <summary>
    /// The spin silences its sound only after the last reel has stopped, so a machine that
    /// disappears earlier has to do it here.
    /// </summary>
    protected override void OnDisabled() => StopSound();

    /// <summary>The list of prizes goes first.</summary>
    protected override void CloseInternal()
    {
        // Closing the list clears isShowPaytable through OnShowPaytable, so the next call reaches
        // the machine itself.
        if (isShowPaytable) popupPayTable.Close();
        else base.CloseInternal();
    }

    private void StopSound()
    {
        // The reference is dropped as well, so a second call does nothing.
        loopAudioSource?.Stop();
        loopAudioSource = null;
    }

    private void UpdateWonCoinsUI(int coins) => WonLabel.Key = ("slots.won", coins);

    private IEnumerator DoSpin(int[] results)
    {
        WonLabel.Key = "slots.luck";
        WinFrame.Active = false;
        SlotsLightUI.StartLight();
        foreach (var (i, reel) in items.Index())
        {
            (reel.Reslut, reel.RotateTime, reel.DoingStop) = (results[i], spinDurationTime + spinColumbAddTime * i, false);
            // Undoes the enlargement that Hop left on the middle symbol after the last win.
            reel.Rest();
        }
        loopAudioSource = AudioManager.Instance?.Play("AudioClip/slots_spin");
        while (items.Any(static reel => !reel.DoingStop))
        {
            foreach (var (i, reel) in items.Index())
            {
                // Counted down before Run looks at it, so a reel whose time ends in this frame can
                // stop in this frame. Run returns true only in the frame of the stop, which gives
                // one sound per reel.
                reel.RotateTime -= Clock.Delta;
                if (reel.Run(speed * Clock.Delta, i)) AudioManager.Instance?.Play("AudioClip/slots_spin_stop");
            }
            yield return null;
        }
        StopSound();
        yield return Wait.Seconds(RestTime);
        // Works out again what Draw has credited, only to choose what to show. Results 5, 5, 1
        // give 200 for the pair and 0 for the single one.
        var coins = SlotsUtility.PrizeOf(results);
        if (coins > 0) yield return StartRoutine(Celebrate(results));
        else
        {
            SlotsLightUI.StopLight();
            UpdateWonCoinsUI(0);
        }
        // Cleared before the gift opens, so the machine may be closed from here on. The button
        // stays locked by LetSpin until the last line.
        isSpinning = false;
        if (coins > 0)
        {
            ShowGift(coins);
            yield return Wait.Until(static () => PopupSystem.Instance?.IsOpen(PopupType.PopupReward) is not true);
        }
        // Whoever taps on to hurry the reels, or to take the gift, does not pay again.
        HastyTouches.Surprise();
        yield return Wait.Until(static () => !HastyTouches.IsSurprise);
        LetSpin(true);
    }

    /// <summary>Whoever looks for something to touch, as the automatic player does, finds nothing there meanwhile.</summary>
    private void LetSpin(bool isAllowed) => BtnSpin.CanBeUsed = BtnSpin.Item.GetOrAdd<FadeGroup>().BlocksTouches = isAllowed;

    private IEnumerator Celebrate(int[] results)
    {
        SlotsLightUI.WinLight();
        WinFrame.Active = true;
        foreach (var reel in items) reel.Hop();
        // Counts up in step with the tween, cut to whole coins: at half way, a prize of 300 reads
        // 150. It ends within the shorter wait of one second below.
        Tween.Run(CountTime, way => UpdateWonCoinsUI((int)(way * SlotsUtility.PrizeOf(results)))).On(this);
        var isJackpot = results.All(static symbol => symbol == 0);
        AudioManager.Instance?.Play(isJackpot ? "AudioClip/jackpot" : "AudioClip/wheel_win");
        textEffect.Item.Active = Confetti.Active = isJackpot;
        if (isJackpot) textEffect.Play(Texts.Of("slots.jackpot"), 0.2f);
        yield return Wait.Seconds(isJackpot ? JackpotTime : 2 * RestTime);
        textEffect.Item.Active = Confetti.Active = false;
    }

    private void WaitForNight()
    {
        // Drops the earlier watch, so that a single one runs however often the focus changes.
        if (night is not null) StopRoutine(night);
        night = StartRoutine(CloseAtNight());
    }

    private IEnumerator CloseAtNight()
    {
        // The day is fixed when the watch starts, and the date is compared once a second. After it
        // has changed, the loop still waits until MidnightClock allows the closing.
        for (var today = DateTimeUtility.GetNow().Date; DateTimeUtility.GetNow().Date == today || !MidnightClock.CanClose(this);) yield return Wait.Seconds(1);
        // Calls the base directly, because the override would only close the prize list if that
        // were open.
        base.CloseInternal();
    }

    /// <summary>The machine stays below it.</summary>
    private static void ShowGift(int coins) =>
        PopupReward.Open(CurrentPopupBehaviour.KeepShowing, [(RewardType.CurrencyCoin, coins)], 1, 1)?.SetTitle(Texts.Of("reward.won"));
}
