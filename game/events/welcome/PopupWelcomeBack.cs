/*
 * Claims the gift, shows its presents and lets the friends rise behind them. Show claims before
 * anything can be collected, so PlayCollectItems books nothing: it starts the flight of the
 * presents and closes. GoBack takes the same way. Add has to have run for the whole gift before
 * Align, which needs the final count to centre the row.
 */
using Popup;
using Velvet.People;
using Velvet.Popups;

namespace Velvet.Activities;

/// <summary>Everybody has come to see who is back, with four presents. They are the player's before the friends have come up.</summary>
public sealed partial class PopupWelcomeBack : PopupBase
{
    private const float FadeTime = 0.5f, RiseTime = 0.5f, RiseInterval = 0.09f, ItemTime = 0.5f;

    /// <summary>Spacings count in steps of this size.</summary>
    private const float Unit = 92.4f;

    private readonly List<RewardItemController> rewards = [];
    private bool canCollect = true;

    public required FadeGroup darkBgImage { get; init; }
    public required SceneObject Items { get; init; }

    /// <summary>In the order in which they come up.</summary>
    public required RectTransform[] Friends { get; init; }
    public required Heroine Heroine { get; init; }
    public required RectTransform Card { get; init; }

    public override void Show()
    {
        canClose = false;
        PopupAnimationUtility.AnimateAlpha(darkBgImage, Ease.Linear, 0, 1, FadeTime).Then(() => canClose = true);
        // Shown again with its presents in place, the popup just fades in: no second claim, no
        // doubled presents.
        if (rewards.Count > 0) return;
        // Without a gift to claim the list is empty, and the friends come up all the same.
        foreach (var (type, count) in WelcomeBackUtility.Claim()?.Rewards ?? []) Add(type, count);
        Align(2.5f, 0);
        LetFriendsIn();
    }

    public RewardItemController Add(RewardType type, int count)
    {
        var item = new RewardItemController(type, count);
        rewards.Add(item);
        Items.Add(item.Item);
        return item;
    }

    /// <summary>Gives them their places side by side.</summary>
    public void Align(float titleX, float titleY)
    {
        foreach (var (i, item) in rewards.Index())
        {
            ((RectTransform)item.Transform).AnchoredPosition = new((i - (rewards.Count - 1) / 2f) * titleX * Unit, titleY * Unit / 2);
            // The first starts to grow at 0.5 s, when the background has faded in, the fourth at
            // 0.77 s.
            PopupAnimationUtility.AnimateScale(item.Transform, Ease.OutCubic, 0, 0.74f, ItemTime, FadeTime + i * RiseInterval);
        }
    }

    public void PlayCollectItems()
    {
        // canCollect falls with the first collecting touch, so another one while the popup fades
        // starts no second flight.
        if (!CanClose() || !canCollect) return;
        canCollect = false;
        RewardFlight.Begin(rewards);
        CloseInternal();
    }

    public override void GoBack() => PlayCollectItems();

    public override void Close(bool forceDestroying) => FadeAway(forceDestroying);

    /// <summary>From the sides to the middle, the heroine last.</summary>
    private void LetFriendsIn()
    {
        PopupAnimationUtility.AnimateScale(Card, Ease.OutBack, 0.6f, 1, RiseTime);
        foreach (var (i, friend) in Friends.Index())
        {
            // Kept before the friend is sunk, as the rise ends there. The first sets out at 0.25
            // s, the heroine, seventh, at 0.79 s.
            var place = friend.AnchoredPosition;
            friend.AnchoredPosition = new(place.X, place.Y - Hidden);
            Tween.MoveAnchored(friend, place, RiseTime).Ease(Ease.OutBack).Delay(FadeTime / 2 + i * RiseInterval);
        }
        Heroine.KeepOn("party");
        AudioManager.Play_SFX(AudioClipId.DailyBonus);
    }
}
