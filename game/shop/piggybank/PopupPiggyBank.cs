/*
 * Shows how full the bank is and offers either to play on or, once it holds enough, to buy it.
 * Show reads the player's bank, switches on the matching set of parts and starts the countdown if
 * the bank can be smashed. A press on the buy button leads through the base class to OnBought,
 * which starts Break, and that ends in the reward popup. From the purchase until the burst is over
 * isBreaking forbids closing and buying again.
 */
using System.Collections;
using Popup;
using Velvet.Home;
using Velvet.Popups;

namespace Velvet.Shop;

/// <summary>The piggy bank: how much is in it, and once it holds enough, what it costs to break it.</summary>
public sealed partial class PopupPiggyBank : SellingPopup
{
    /// <summary>
    /// Degrees a second: one turn takes 12 seconds.
    /// </summary>
    private const float LightSpeed = 30;
    private const float ShiverTime = 0.5f, BurstTime = 0.3f;

    /// <summary>
    /// Empty only until Show puts the player's own bank here. That is the object which the utility
    /// changes, so CountDown sees a new period through it.
    /// </summary>
    private PiggyBankData piggyBankData = new();
    private string productId = "";
    private bool isBreaking;

    public required PushButton playButton { get; init; }
    public required PushButton buyButton { get; init; }
    public required Icon pigNormal { get; init; }
    public required Icon pigFull { get; init; }
    public required Icon pigBroken { get; init; }
    public required RectTransform lightTransform { get; init; }
    public required SceneObject timeObject { get; init; }
    public required Caption timeText { get; init; }
    public required Caption minGemText { get; init; }
    public required Caption maxGemText { get; init; }
    public required ProgressBar progressImage { get; init; }
    public required Caption gemText { get; init; }
    public required Caption smashText { get; init; }
    public required Caption normalText { get; init; }

    /// <summary>The golden flag over the bar, at the least that it has to hold.</summary>
    public required RectTransform Least { get; init; }

    protected override string Position => "piggy-bank";

    public override bool CanClose() => base.CanClose() && !isBreaking;

    public override void Show()
    {
        base.Show();
        isBreaking = false;
        piggyBankData = PlayerData.current!.piggyBankData;
        // The id follows the bank's level, which can change while the popup is open. Kept from
        // here on, it makes sure that the pack bought is the one whose price is shown.
        productId = PiggyBankUtility.GetIapProductId();
        var gems = piggyBankData.gemCount;
        var (range, canSmash) = (PiggyBankUtility.GetSmashRange(piggyBankData.level), PiggyBankUtility.CanSmash());
        (gemText.Label.Text, minGemText.Label.Text, maxGemText.Label.Text) = ($"{gems}", $"{range.min}", $"{range.max}");
        // Without the cast, whole-number division would leave the bar empty until the bank is
        // full. 125 of 250 gems give 0.5.
        progressImage.Value = (float)gems / range.max;
        // The same scale as the bar: with 200 to 250 gems the flag stands at 0.8 of the width, and
        // the blue reaches it just when the bank can be smashed.
        Least.AnchoredPosition = new(progressImage.Rect.Width * range.min / range.max, Least.AnchoredPosition.Y);
        // This set and the next are opposites, so one button, one text and one pig are seen at a
        // time.
        foreach (var thing in new SceneObject[] { playButton, normalText, pigNormal }) thing.Active = !canSmash;
        foreach (var thing in new[] { buyButton, smashText, pigFull, lightTransform.Owner, timeObject }) thing.Active = canSmash;
        pigBroken.Item.Active = false;
        normalText.Key = ("piggy.hungry", range.min);
        smashText.Key = gems < range.max ? "piggy.text" : "piggy.full";
        // When the store is not there or has no price for the product, the price of the definition
        // is shown. Each of piggy_bank_1 to piggy_bank_5 needs such a definition.
        buyButton.Text = IAPManager.Instance?.GetProduct(productId)?.LocalizedPrice ?? IAPManager.GetProductDefinition(productId)!.Price;
        // A bank that holds too little has no day running; the countdown would find no time left
        // and close the popup.
        if (canSmash) StartRoutine(CountDown());
    }

    /// <summary>Sends the player on to the next level.</summary>
    internal static Action? Play { private get; set; }

    public void PressPlayButton() => Play?.Invoke();

    public void PressBuyButton()
    {
        // Asked again, because the bank may have changed since Show.
        if (!isBreaking && PiggyBankUtility.CanSmash()) Buy(productId);
    }

    protected override void OnFrame()
    {
        // Taken from the clock instead of added up frame by frame, so the speed does not depend on
        // the frame rate.
        if (lightTransform.Owner.Active) lightTransform.LocalAngles = new(0, 0, Clock.Now * LightSpeed % 360);
    }

    /// <summary>The gems are the player's by now. The pig shivers and bursts before they are shown.</summary>
    protected override void OnBought(IAPManager.ProductDefinition product)
    {
        AcceptEvent?.Invoke(null);
        isBreaking = true;
        StartRoutine(Break(product.pack));
    }

    private IEnumerator Break(Pack receipt)
    {
        // A tween still running on the pig would move it against the shivering.
        Tween.KillOf(pigFull.Rect);
        var place = pigFull.Rect.AnchoredPosition;
        for (var end = Clock.Now + ShiverTime; Clock.Now < end;)
        {
            // Each shake starts from the remembered place, so the pig does not wander off.
            pigFull.Rect.AnchoredPosition = place + new Vector2(JxRandom.GetRandomInt(-8, 8), JxRandom.GetRandomInt(-3, 3));
            yield return null;
        }
        pigFull.Rect.AnchoredPosition = place;
        (pigFull.Item.Active, pigBroken.Item.Active) = (false, true);
        PopupAnimationUtility.AnimateScale(pigBroken.Rect, Ease.OutBack, 1.25f, 1, 0.3f);
        Sounds.Play("ice_break");
        yield return Wait.Seconds(BurstTime);
        // This has to stand before the line that may end the routine: without a reward the popup
        // could otherwise never be closed.
        isBreaking = false;
        if (PopupReward.OpenFor(this, receipt) is not { } reward) yield break;
        reward.SetTitle(Texts.Of("piggy.gems"));
        reward.ComeOutOf(new PigBurst("Pig", RectTransform.At(0, -390, 720, 640)));
    }

    /// <summary>It goes with its day, also when the computer has slept into the next one.</summary>
    private IEnumerator CountDown()
    {
        // A changed text means that another period has begun, and the popup of the old one ends
        // with it.
        var end = piggyBankData.periodExpireTime;
        for (var left = float.MaxValue; left > 0 && piggyBankData.periodExpireTime == end;)
        {
            // Read anew at each pass instead of counted down, so that a pause of any length is
            // made up for at once.
            left = PiggyBankUtility.Get_RemainingTime_To_PeriodExpired();
            timeText.Label.Text = TimeUtil.HourMinuteSecond(left);
            yield return Wait.Seconds(1);
        }
        yield return Wait.Until(() => MidnightClock.CanClose(this));
        CloseInternal();
    }
}
