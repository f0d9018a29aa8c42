using System.Collections;
using System.Text;
using Popup;
using Velvet.Adverts;
using Velvet.App;
using Velvet.Foundation;
using Velvet.Measuring;
using Velvet.Popups;
using Velvet.Ui;
using VelvetEngine;

namespace Velvet.Shop;

/// <summary>All lives for gems, or one for a look at an advert.</summary>
public sealed partial class PopupStaminaStore : CardPopup
{
    private const int Price = 60;
    private const int RefilledLives = 5;
    private const string AdvertPlace = "stamina_store";

    private readonly StringBuilder time = new();

    public required Caption staminaTimeText { get; init; }
    public required Caption staminaCountText { get; init; }

    /// <summary>Cuts the liquid off at its surface.</summary>
    public required RectTransform Level { get; init; }

    public required Dressup.Heroine Visitor { get; init; }

    public override void Show()
    {
        base.Show();
        Visitor.Play("think");
    }

    public void UpdateStaminaTimeText(string text) => staminaTimeText.Label.Text = text;

    public void UpdateStaminaCountText(int count) => staminaCountText.Label.Text = $"{count}";

    public void Refill()
    {
        if (PlayerData.current is not { } player || IsFull(player)) return;
        if (player.gemCount < Price)
        {
            Popups.Refill.Gems(Price);
            return;
        }
        // Lives and price in one save.
        player.Receive(RewardType.CurrencyStamina, RefilledLives);
        player.AddGem(-Price, "stamia-refill");
        Finish(player);
    }

    public void ReceiveLife()
    {
        if (PlayerData.current is not { } player || IsFull(player)) return;
        AdvertisementManager.Instance?.ShowRewardedAd(() =>
        {
            player.AddStamina(1);
            Finish(player);
            AppEventTracker.LogEventRewardAd(AdvertPlace, true);
        }, static () => AppEventTracker.LogEventRewardAd(AdvertPlace, false));
    }

    protected override void OnEnabled() => StartRoutine(CountDown());

    private static bool IsFull(PlayerData player)
    {
        player.stamina.GetRemainingTime();
        if (!player.stamina.IsFull()) return false;
        PopupUtility.OpenPopupLiteMessage(Texts.Of("shop.livesFull"));
        return true;
    }

    private void Finish(PlayerData player)
    {
        AudioManager.Play_SFX(AudioClipId.Purchased);
        EventDispatcher<GlobalEventId>.Instance.NotifyEvent(GlobalEventId.GemChange, player.gemCount);
        EventDispatcher<GlobalEventId>.Instance.NotifyEvent(GlobalEventId.StaminaChange, null);
        AcceptEvent?.Invoke(null);
        CloseInternal();
    }

    /// <summary>The record knows what has come back, however long the game was away.</summary>
    private IEnumerator CountDown()
    {
        while (PlayerData.current?.stamina is { } stamina)
        {
            var remaining = stamina.GetRemainingTime();
            time.Clear();
            DateTimeUtility.ToMinuteSecond(time, remaining);
            UpdateStaminaTimeText(stamina.IsFull() ? Texts.Of("shop.full") : time.ToString());
            UpdateStaminaCountText(stamina.count);
            Level.AnchorMax = new(1, float.Min(1, 0.08f + 0.92f * stamina.count / PlayerData.MaxStaminaCount));
            yield return Wait.Seconds(1);
        }
    }
}
