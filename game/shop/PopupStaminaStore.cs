using System.Collections;
using System.Text;
using Popup;
using Velvet.Adverts;

namespace Velvet.Shop;

/// <summary>Up to five lives for gems, or one for a look at an advert.</summary>
public sealed partial class PopupStaminaStore : CardPopup
{
    public const int Price = 60;
    private const int RefilledLives = 5;
    private const string AdvertPlace = "stamina_store";

    /// <summary>How the hearts fly, and how the glass heart beats when it has them.</summary>
    private const float FlightTime = 0.45f, FlightInterval = 0.1f, BeatTime = 0.13f, Beat = 1.1f, SlopTime = 0.4f;

    private const float Pale = 0.3f;

    private readonly StringBuilder time = new();
    private RestingPlaces? places;

    /// <summary>The number counts with the hearts that arrive, not with the record.</summary>
    private bool isFilling;

    /// <summary>Where the liquid stands, as a share of the glass.</summary>
    private float surface;

    public required Caption staminaTimeText { get; init; }
    public required Caption staminaCountText { get; init; }

    /// <summary>Cuts the liquid off at its surface.</summary>
    public required RectTransform Level { get; init; }

    public required RectTransform Glass { get; init; }

    /// <summary>The hearts on offer: five for gems, one for an advert.</summary>
    public required List<RectTransform> ManyHearts { get; init; }
    public required List<RectTransform> OneHeart { get; init; }

    /// <summary>Tells how many lives the gems buy.</summary>
    public required Caption ManyCount { get; init; }

    public void UpdateStaminaTimeText(string text) => staminaTimeText.Label.Text = text;

    public void UpdateStaminaCountText(int count) => staminaCountText.Label.Text = $"{count}";

    public void Refill()
    {
        if (isFilling || PlayerData.current is not { } player || IsFull(player)) return;
        if (player.gemCount < Price)
        {
            Shop.Refill.Gems(Price);
            return;
        }
        var lives = player.stamina.count;
        // Lives and price in one save.
        player.Receive(RewardType.CurrencyStamina, RefilledLives);
        player.AddGem(-Price, "stamia-refill");
        Finish(player, lives, ManyHearts[^(player.stamina.count - lives)..]);
    }

    public void ReceiveLife()
    {
        if (isFilling || PlayerData.current is not { } player || IsFull(player)) return;
        var lives = player.stamina.count;
        AdvertisementManager.Instance?.ShowAdFor(
            AdvertisementManager.ClaimOf(new("stamia-refill", (RewardType.CurrencyStamina, 1))), _ => Finish(player, lives, OneHeart), AdvertPlace);
    }

    protected override void OnEnabled()
    {
        places ??= new([Glass, .. ManyHearts, .. OneHeart]);
        places.Restore();
        isFilling = false;
        StartRoutine(CountDown());
    }

    private static bool IsFull(PlayerData player)
    {
        player.stamina.GetRemainingTime();
        if (!player.stamina.IsFull()) return false;
        PopupUtility.OpenPopupLiteMessage(Texts.Of("shop.livesFull"));
        return true;
    }

    private void Finish(PlayerData player, int livesBefore, List<RectTransform> hearts)
    {
        AudioManager.Play_SFX(AudioClipId.Purchased);
        EventDispatcher<GlobalEventId>.Instance.NotifyEvent(GlobalEventId.StaminaChange, null);
        StartRoutine(Fill(livesBefore, player.stamina.count, hearts));
    }

    /// <summary>The hearts fly into the glass, which fills up and beats twice.</summary>
    private IEnumerator Fill(int before, int after, List<RectTransform> hearts)
    {
        isFilling = true;
        canClose = false;
        foreach (var (i, heart) in hearts.Index())
        {
            Tween.Move(heart, Glass.Position, FlightTime).Ease(Ease.InOutSine).Delay(i * FlightInterval);
            Tween.Scale(heart, 0, FlightInterval).Delay(i * FlightInterval + FlightTime);
        }
        yield return Wait.Seconds(FlightTime);
        for (var i = 1; i <= hearts.Count; i++)
        {
            ShowLives(before + (after - before) * i / hearts.Count);
            Sounds.Play("jam_fill", volume: 0.6f, pitch: 1 + i * 0.08f);
            yield return Wait.Seconds(FlightInterval);
        }
        yield return Tween.Scale(Glass, Beat, BeatTime).Ease(Ease.OutQuad).Loop(4, backAndForth: true);
        canClose = true;
        AcceptEvent?.Invoke(null);
        CloseInternal();
    }

    /// <summary>The hearts that would find no room lie pale, and are not counted.</summary>
    private void Offer(int lives)
    {
        var offered = Math.Min(PlayerData.MaxStaminaCount - lives, RefilledLives);
        ManyCount.Label.Text = $"+{offered}";
        foreach (var (i, heart) in ManyHearts.Index()) heart.Owner.GetOrAdd<FadeGroup>().Alpha = i < RefilledLives - offered ? Pale : 1;
    }

    /// <summary>The liquid slops to its new height.</summary>
    private void ShowLives(int lives)
    {
        UpdateStaminaCountText(lives);
        var height = float.Min(1, 0.08f + 0.92f * lives / PlayerData.MaxStaminaCount);
        if (height == surface) return;
        surface = height;
        Tween.KillOf(Level);
        Tween.To(() => Level.AnchorMax.Y, y => Level.AnchorMax = new(1, y), height, SlopTime).Ease(Ease.OutBack).On(Level);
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
            if (!isFilling)
            {
                ShowLives(stamina.count);
                Offer(stamina.count);
            }
            yield return Wait.Seconds(1);
        }
    }
}
