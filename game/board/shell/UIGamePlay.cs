using System.Collections;
using Popup;
using Velvet.Adverts;

namespace Velvet.BoardCore;

/// <summary>What the player can do beside swapping: boosters that are aimed at a cell, the shop, and the end of the bonus show.</summary>
public sealed partial class UIGamePlay : Component
{
    private const float ShowSkipAfter = 2;

    public static UIGamePlay Instance { get; private set; } = null!;

    public required List<BoosterCard> Cards { get; init; }
    public required PushButton Shop { get; init; }
    public required PushButton Skip { get; init; }

    /// <summary>Moves and a hammer, offered from the stage on that teaches what a hammer is.</summary>
    public required SceneObject[] HelpOfAdverts { get; init; }

    /// <summary>Called when the scene shows another screen.</summary>
    public void Init() => HideArrows();

    public void UI_Init()
    {
        Skip.Item.Active = Balloon.Owner.Active = false;
        m3MoveCount = 0;
        HideArrows();
        foreach (var help in HelpOfAdverts) help.Active = false;
        ShowBoosters();
        Deselect();
    }

    /// <summary>Play begins. A player who still taps the goals away starts no advert.</summary>
    public void OfferHelp()
    {
        foreach (var help in HelpOfAdverts) help.Active = !IsLocked(CashItem.Hammer);
    }

    public IEnumerator ShowSkipBonusTimeButton()
    {
        yield return Wait.Seconds(ShowSkipAfter);
        Skip.Item.Active = MatchManager.Instance.m_MatchState == MatchState.BonusTime;
    }

    protected override void OnCreate()
    {
        Instance = this;
        // Adverts load while the level begins.
        _ = AdvertisementManager.Instance;
        countsPlace = new(Counts, new(-1.2f, 0));
        Skip.Clicked.Add(SkipBonusTime);
        Shop.Clicked.Add(OpenShop);
        GlobalEventObserver.M3MoveChangeEvent += OnM3MoveChange;
        GlobalEventObserver.BonusTimeEvent += HideSurpriseRabbit;
        EventDispatcher<GlobalEventId>.Instance.RegisterEvent(GlobalEventId.HammerChange, OnBoosterCame);
    }

    protected override void OnDestroyed()
    {
        GlobalEventObserver.M3MoveChangeEvent -= OnM3MoveChange;
        GlobalEventObserver.BonusTimeEvent -= HideSurpriseRabbit;
        EventDispatcher<GlobalEventId>.Instance.RemoveEvent(GlobalEventId.HammerChange, OnBoosterCame);
    }

    private void SkipBonusTime()
    {
        Skip.Item.Get<Ui.Jump>()!.Leave(() => Skip.Item.Active = false);
        MatchManager.Instance.StopBonusTime();
    }

    /// <summary>The level stands still while the shop is open.</summary>
    private void OpenShop()
    {
        var match = MatchManager.Instance;
        if (!match.MayPause || selected != CashItem.None) return;
        if (PopupSystem.GetOpenBuilder().SetType(PopupType.PopupShop).Open() is { } shop) match.StandStillDuring(shop);
    }
}
