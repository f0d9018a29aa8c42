/*
 * Checks the bar of coins, gems and lives against the player's data. The constructor makes the
 * shared player current before it builds the bar, and runs one step, so that a test starts from a
 * bar that already shows 1,250 coins and 48 gems. A test then changes the player, tells of it
 * through a global event, lets steps pass and reads the labels. Changing the player and telling
 * the bar are separate acts, and several tests depend on doing only one of them.
 */
using Popup;

namespace Velvet.Tests.Ui;

public sealed class CurrencyTests : GameTest
{
    /// <summary>
    /// Lives start at their maximum, which is 5: taking two leaves the "3" that the refill test
    /// reads.
    /// </summary>
    private readonly PlayerData player = new() { cointCount = 1250, gemCount = 48, stamina = { count = PlayerData.MaxStaminaCount } };
    private readonly CurrencyUIView bar;

    public CurrencyTests()
    {
        PlayerData.current = player;
        _ = new SceneObject("Camera", new Transform { LocalPosition = new(0, 0, -50) }) { new Camera() };
        var screen = new CurrencyBar("Currencies");
        _ = new SceneObject("UI", new RectTransform()) { new Canvas { Place = CanvasPlace.BeforeCamera }, screen };
        bar = screen.View;
        Steps(1);
    }

    [Fact]
    public void WhatThePlayerOwnsIsThereAtOnceAndCountedFromThere()
    {
        Assert.Equal(("1,250", "48"), (bar.coinButton.Label.Text, bar.gemButton.Label.Text));
        // The total is raised first. The events carry a rewardCount of 10 twice, yet the label
        // must end at 1,250 + 150 = 1,400 and not at 1,270, so the end of the count comes from the
        // player.
        player.cointCount += 150;
        var ended = 0;
        Tell(GlobalEventId.CoinAnimChange, new CurrencyChangeParams { rewardCount = 10, callback = () => ended++ });
        Tell(GlobalEventId.CoinAnimChange, new CurrencyChangeParams { rewardCount = 10, callback = () => ended++ });
        var seen = new List<string>();
        for (var i = 0; i < 120; i++)
        {
            Steps(1);
            // Keeps a text only when it differs from the one before. On the empty list the pattern
            // does not match, so the first text is taken too.
            if (seen is not [.., var last] || last != bar.coinButton.Label.Text) seen.Add(bar.coinButton.Label.Text);
        }
        Assert.Equal(("1,250", "1,400", 2), (seen[0], seen[^1], ended));
        // Fewer than 20 different texts would be a jump, more than 60 too slow a count for the 120
        // steps.
        Assert.InRange(seen.Count, 20, 60);
    }

    [Fact]
    public void WhatCameWhileItWasHiddenDoesNotFlyToItLater()
    {
        bar.Owner.Active = false;
        player.cointCount += 150;
        // The event arrives while the bar is inactive. Once back, the bar must show the full total
        // without a single living particle.
        Tell(GlobalEventId.CoinAnimChange, new CurrencyChangeParams { rewardCount = 10 });
        Steps(1);
        bar.Owner.Active = true;
        Steps(20);
        Assert.Equal(("1,400", 0), (bar.coinButton.Label.Text, bar.coinCollectParticles.Get<ParticleSystem>()!.Living.Length));
    }

    [Fact]
    public void TheCountdownOfLivesGoesOnAfterItWasHidden()
    {
        // A life has to be missing, or there would be no countdown to watch.
        player.stamina.Add(-1, ignoreInfinity: false);
        bar.Owner.Active = false;
        Steps(1);
        bar.Owner.Active = true;
        var seen = new HashSet<string>();
        for (var i = 0; i < 130; i++)
        {
            // Whole-number division moves the clock by one second after 60 steps: 0 for i up to
            // 59, 1 up to 119, then 2. Two different texts are enough to prove that the countdown
            // runs.
            WallClock.Set(new DateTime(2026, 12, 23, 12, 0, 0).AddSeconds(i / 60));
            Steps(1);
            seen.Add(bar.staminaStatusText.Text);
        }
        Assert.True(seen.Count >= 2, string.Join(' ', seen));
    }

    [Fact]
    public void WhatFliesOutOfAPopupBeginsWhereItIsSeen()
    {
        var popups = PopupSystem.Instance!;
        Steps(1);
        // The point 100, 200 of the popup layer comes out at 1, 2, with rounding for float error,
        // while the plain point 3, 4 below must come back unchanged.
        var seen = PopupSystem.PlaceFor(new Transform(), popups.addOnTransform.PointToWorld(new Vector3(100, 200)));
        Assert.Equal((1f, 2f), (MathF.Round(seen.X, 3), MathF.Round(seen.Y, 3)));
        Assert.Equal(new Vector3(3, 4), PopupSystem.PlaceFor(new Transform(), new(3, 4)));
    }

    [Fact]
    public void PricesAreTakenFromWhatIsShown()
    {
        // These events move the shown numbers although the player's data stays as it is: 1,250 -
        // 250 = 1,000. A gain of 5 gems leaves 48, as only prices are taken this way.
        GlobalEventObserver.InvokeChangeCoinEvent(-250);
        GlobalEventObserver.InvokeChangeGemEvent(5);
        Steps(60);
        Assert.Equal(("1,000", "48"), (bar.coinButton.Label.Text, bar.gemButton.Label.Text));

        // Both prices exceed what is shown (1,000 - 1,100 and 48 - 50), and the labels must stop
        // at 0.
        GlobalEventObserver.InvokeChangeCoinEvent(-1100);
        GlobalEventObserver.InvokeChangeGemEvent(-50);
        Steps(60);
        Assert.Equal(("0", "0"), (bar.coinButton.Label.Text, bar.gemButton.Label.Text));
    }

    [Fact]
    public void ALifeComesBackOnceWhenItsTimeHasCome()
    {
        player.stamina.Add(-2, ignoreInfinity: false);
        Tell(GlobalEventId.StaminaChange, null);
        Assert.Equal(("3", "30:00"), (bar.staminaText.Text, bar.staminaStatusText.Text));
        // One second past the fill time brings one life, 3 to 4. The 240 steps leave room for a
        // wrong second one, and 4 is still below the maximum, so the text for full lives stays
        // hidden.
        WallClock.Set(WallClock.Now.AddSeconds(Stamina.StaminaFillDuration + 1));
        Steps(240);
        Assert.Equal((4, "4", false), (player.stamina.count, bar.staminaText.Text, bar.staminaFullText.Owner.Active));

        // 90 seconds without limit read "01:30", and the infinity image takes the place of the
        // number.
        player.stamina.AddInfinity(90);
        Tell(GlobalEventId.StaminaChange, null);
        Assert.Equal(("01:30", true, false), (bar.staminaStatusText.Text, bar.staminaInfinityImage.Owner.Active, bar.staminaText.Owner.Active));
    }

    [Fact]
    public void WhatIsNotAskedForSlidesOut()
    {
        bar.Hide(showCurrency: false, showSetting: true, showMoreGem: false, showMoreCoin: true);
        Steps(30);
        // A button at rest has a negative Y. One that slid out must lie above zero by more than
        // its own height, so that no edge of it remains.
        Assert.True(bar.coinButton.Rect.AnchoredPosition.Y > bar.coinButton.Rect.Height);
        Assert.True(bar.settingButton.Rect.AnchoredPosition.Y < 0);
        bar.Show(showMoreGem: true, showMoreCoin: true);
        Steps(30);
        Assert.True(bar.coinButton.Rect.AnchoredPosition.Y < 0);
    }

    /// <summary>
    /// Listeners have run when this returns: the test of the lives reads the labels right after it,
    /// without a step.
    /// </summary>
    private static void Tell(GlobalEventId id, object? value) => EventDispatcher<GlobalEventId>.Instance.NotifyEvent(id, value);
}
