using Dressup;
using Velvet.Adverts;
using Velvet.Home;
using Velvet.HomeMap;
using Velvet.Services;
using Velvet.Sessions;

namespace Decor;

/// <summary>The buttons at home, which slide out to the edges when something else needs the room.</summary>
public sealed class DirectUIView : Component
{
    /// <summary>Told when what the badges count may have changed.</summary>
    public const string UpdateNotifyEvent = "UPDATE_NOTIFY_EVENT";

    private const float AnimateDuration = 0.25f;

    /// <summary>How far beyond the edge hidden buttons go, in their own sizes: their pictures stand out above their cards, so one size is not enough.</summary>
    private const float HiddenHeight = -2;

    private readonly List<UIEdgeSnapPosition> positions = [];
    private bool areButtonsLifted, isFloorLifted;

    public required CurrencyUIView currencyUI { get; init; }

    /// <summary>Holds what stands along the lower edge.</summary>
    public required SceneObject LowerEdge { get; init; }

    /// <summary>Holds the room, which rises too, so that her feet are seen.</summary>
    public required SceneObject Floor { get; init; }
    public required PushButton playButton { get; init; }

    /// <summary>In place of the play button when there is a room to fix.</summary>
    public required PushButton playMiniGameButton { get; init; }
    public required PushButton missionButton { get; init; }
    public required PushButton editButton { get; init; }

    /// <summary>Leads to the house on the hill, once the player has come that far.</summary>
    public required PushButton houseButton { get; init; }

    /// <summary>The letter box, once somebody writes.</summary>
    public required PushButton mailButton { get; init; }

    /// <summary>The events along both edges.</summary>
    public required HomeEventColumn LeftEvents { get; init; }
    public required HomeEventColumn RightEvents { get; init; }

    /// <summary>They are in their places, or on their way there.</summary>
    [Fresh] public bool IsShown { get; private set; } = true;

    /// <summary>The play button, or the one to a room to fix that stands in its place.</summary>
    public PushButton NextButton => PlayerData.MiniGame() ? playMiniGameButton : playButton;

    public void Show(bool showMoreGem, bool showMoreCoin)
    {
        IsShown = true;
        currencyUI.Show(showMoreGem, showMoreCoin);
        foreach (var position in positions) position.Show(AnimateDuration, doKill: true).Ease(Ease.OutBack);
        EventManager.ExecuteEvent(UpdateNotifyEvent);
    }

    public void Hide(bool showCurrency, bool showSetting, bool showMoreGem, bool showMoreCoin)
    {
        IsShown = false;
        currencyUI.Hide(showCurrency, showSetting, showMoreGem, showMoreCoin);
        foreach (var position in positions) position.Hide(AnimateDuration, doKill: true);
    }

    public static void OnClickEditItem()
    {
        AudioManager.Play_SFX(AudioClipId.PanelIn);
        EventDispatcher<UITransitionEventId>.Instance.NotifyEvent(UITransitionEventId.ShowEdit);
    }

    protected override void OnCreate()
    {
        foreach (var button in new[] { playButton, playMiniGameButton, missionButton, editButton }) positions.Add(new(button.Rect, new(0, HiddenHeight)));
        positions.Add(new(houseButton.Rect, new(-HiddenHeight, 0)));
        positions.Add(new(mailButton.Rect, new(HiddenHeight, 0)));
        positions.Add(new(LeftEvents.Rect, new(HiddenHeight, 0)));
        positions.Add(new(RightEvents.Rect, new(-HiddenHeight, 0)));
    }

    protected override void OnFrame()
    {
        mailButton.Count = MailManager.current.NewsCount;
        editButton.Item.Active = DressupController.Instance is not { HasVariants: false };
        // Buttons keep the place of a banner free from the curtain on, so that none slides from under a finger.
        Lift(LowerEdge, ref areButtonsLifted, AdvertisementManager.HasBanners);
        Lift(Floor, ref isFloorLifted, AdvertisementManager.Instance?.IsBannerAdShowing() is true);
    }

    protected override void OnFirstFrame()
    {
        playButton.SubtitleKey = ("level.title", PlayerData.GetLevel());
        houseButton.Item.Active = PlayerData.GetLevel() >= HomeScene.FirstLevelOfMap;
        mailButton.Item.Active = MailManager.IsUnLock;
        CallRepeatedly(LookAtHouse, 1);
        LookAtHouse();
        playButton.Item.Active = NextButton == playButton;
        playMiniGameButton.Item.Active = NextButton == playMiniGameButton;
    }

    /// <summary>Work there may end while the player is here.</summary>
    private void LookAtHouse() =>
        houseButton.Count = (ActivityFace.IsNewsOnMap() ? 1 : 0) + (UserModel.Current is { } user ? Builders.CountNews(user) : 0);

    private static void Lift(SceneObject item, ref bool isLifted, bool mustBe)
    {
        if (isLifted == mustBe) return;
        isLifted = mustBe;
        Tween.MoveAnchoredY((RectTransform)item.Transform, isLifted ? AdvertisementManager.BannerHeight : 0, AnimateDuration).Ease(Ease.OutSine);
    }
}
