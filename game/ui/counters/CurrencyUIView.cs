using Velvet.Sessions;

namespace Velvet.Ui;

/// <summary>The bar with lives, coins, gems and settings on top of the dress-up home and of every level. <see cref="CurrencyBar"/> shows it.</summary>
public sealed partial class CurrencyUIView : Component
{
    private const float AnimateDuration = 0.25f;

    /// <summary>How far a button slides out, in its own heights: far enough for what stands out of it.</summary>
    private const float HiddenHeight = 1.2f;

    private UIEdgeSnapPosition heartSnapPos = null!, gemSnapPos = null!, coinSnapPos = null!, settingSnapPos = null!;

    public required CurrencyPill heartButton { get; init; }
    public required CurrencyPill gemButton { get; init; }
    public required CurrencyPill coinButton { get; init; }
    public required PushButton settingButton { get; init; }

    /// <summary>Slides the bar in, with or without the signs for more.</summary>
    public void Show(bool showMoreGem, bool showMoreCoin) => Hide(showCurrency: true, showSetting: true, showMoreGem, showMoreCoin);

    /// <summary>Slides out whatever is not asked for.</summary>
    public void Hide(bool showCurrency, bool showSetting, bool showMoreGem, bool showMoreCoin)
    {
        Slide(heartSnapPos, showCurrency);
        Slide(gemSnapPos, showCurrency);
        Slide(coinSnapPos, showCurrency);
        Slide(settingSnapPos, showSetting);
        (gemButton.OffersMore, coinButton.OffersMore) = (showMoreGem, showMoreCoin);
    }

    protected override void OnCreate()
    {
        (heartSnapPos, gemSnapPos) = (SnapPosition(heartButton), SnapPosition(gemButton));
        (coinSnapPos, settingSnapPos) = (SnapPosition(coinButton), SnapPosition(settingButton));
        foreach (var (id, listener) in Listeners) EventDispatcher<GlobalEventId>.Instance.RegisterEvent(id, listener);
        GlobalEventObserver.ChangeCoinEvent += ShowSpentCoins;
        GlobalEventObserver.ChangeGemEvent += ShowSpentGems;
    }

    protected override void OnFirstFrame()
    {
        if (PlayerData.current is { } player)
        {
            UpdateCoin(player.cointCount);
            UpdateGem(player.gemCount);
        }
    }

    protected override void OnEnabled() => StartRoutine(CountLives());

    /// <summary>In a level the back key asks for the settings, which lead out of it.</summary>
    protected override void OnFrame()
    {
        if (BackKey.IsPressed && LoadSceneUtility.CurrentSceneName == LoadSceneUtility.Match3SceneName) OnSettingClicked();
    }

    protected override void OnDestroyed()
    {
        foreach (var (id, listener) in Listeners) EventDispatcher<GlobalEventId>.Instance.RemoveEvent(id, listener);
        GlobalEventObserver.ChangeCoinEvent -= ShowSpentCoins;
        GlobalEventObserver.ChangeGemEvent -= ShowSpentGems;
    }

    private (GlobalEventId Id, Action<object?> Listener)[] Listeners =>
    [
        (GlobalEventId.CoinChange, UpdateCoin), (GlobalEventId.CoinAnimChange, UpdateCoinAnim),
        (GlobalEventId.GemChange, UpdateGem), (GlobalEventId.GemAnimChange, UpdateGemAnim),
        (GlobalEventId.StaminaChange, UpdateStamina),
    ];

    private static UIEdgeSnapPosition SnapPosition(Part button) => new(button.Rect, new(0, HiddenHeight));

    private static void Slide(UIEdgeSnapPosition position, bool isShown)
    {
        if (isShown) position.Show(AnimateDuration, doKill: true);
        else position.Hide(AnimateDuration, doKill: true);
    }
}
