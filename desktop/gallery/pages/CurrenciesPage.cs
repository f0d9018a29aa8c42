/*
 * Puts a currency bar over a background, with buttons that change the trial player and then tell
 * the bar about it through global events. The last three buttons leave the player alone and call
 * the bar's View to show or hide its parts.
 */
using Velvet.Desktop.Staging;

namespace Velvet.Desktop.Gallery;

/// <summary>The bar of home and levels: rewards fly in and are counted, prices are taken at once, parts slide out.</summary>
[GalleryPage(PageGroup.Parts, "Currencies", "icons/coin", IsWhole = true)]
internal static class CurrenciesPage
{
    public static SceneObject Build(GalleryStage _)
    {
        var player = TrialPlayer.Begin();
        var bar = new CurrencyBar("Currencies");
        // Each handler changes the player first and sends the event second, so that listeners find
        // the new amount.
        var buttons = new Openers("Buttons",
        [
            ("Win coins", () => { player.cointCount += 150; Fly(GlobalEventId.CoinAnimChange, 10); }),
            ("Win gems", () => { player.gemCount += 12; Fly(GlobalEventId.GemAnimChange, 6); }),
            ("Spend coins", () => { player.cointCount -= 100; GlobalEventObserver.InvokeChangeCoinEvent(-100); }),
            ("Lose a life", () => { player.stamina.Add(-1, ignoreInfinity: true); Tell(GlobalEventId.StaminaChange, null); }),
            ("Endless lives", () => { player.stamina.AddInfinity(900); Tell(GlobalEventId.StaminaChange, null); }),
            ("As at home", () => bar.View.Show(showMoreGem: true, showMoreCoin: true)),
            ("As in a level", () => bar.View.Show(showMoreGem: false, showMoreCoin: false)),
            ("Settings only", () => bar.View.Hide(showCurrency: false, showSetting: true, showMoreGem: false, showMoreCoin: false)),
        ]);
        return new("Page", new RectTransform().Fill())
        {
            new SceneObject("Back", new RectTransform().Fill()) { new Image { Sprite = Resources.Picture("backgrounds/evening") } },
            buttons,
            bar,
        };

        // The count is not the amount won: 150 coins are sent with 10, and 12 gems with 6. The
        // position is read at the press.
        void Fly(GlobalEventId id, int count) => Tell(id, new CurrencyChangeParams { rewardCount = count, sourcePosition = bar.Rect.Position });
    }

    /// <summary>
    /// The reward is null for a change of lives, which carries no further data.
    /// </summary>
    private static void Tell(GlobalEventId id, object? reward) => EventDispatcher<GlobalEventId>.Instance.NotifyEvent(id, reward);
}
