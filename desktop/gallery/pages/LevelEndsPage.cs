/*
 * Offers a button for each popup that can come before, during or after a level. Build sets up a
 * trial player and hands a stub engine, NearlyWon, to LevelDeal, so that the popups have a level
 * to ask about without a board being played. Win and OpenGift do more than open: they begin and
 * win the level, or fill the popup with rewards.
 */
using Match3;
using Popup;
using Velvet.Adverts;
using Velvet.Desktop.Staging;
using Velvet.Popups;

namespace Velvet.Desktop.Gallery;

/// <summary>The popups around a level, with a level that is nearly won behind them.</summary>
[GalleryPage(PageGroup.Popups, "Level ends", "icons/trophy")]
internal static class LevelEndsPage
{
    /// <summary>
    /// Shared by the engine's WinBonus and the coins set on the win popup, so both tell the same
    /// number.
    /// </summary>
    private const int Bonus = 170;

    public static SceneObject Build(GalleryStage _)
    {
        var record = TrialPlayer.Begin();
        // An advert that is due would stand between a win and the next level.
        (record.match3Data.level, record.noAds) = (28, true);
        var level = new NearlyWon();
        // Comes before the openers, since popups may be opened as soon as the page stands.
        LevelDeal.Begin(level);
        return new Openers("Level ends",
        [
            ("Start", () => Open(PopupType.PopupGameStart)),
            ("Goals", () => ((PopupGameMessageStart)Open(PopupType.PopupGameMessageStart)).MissioninfoSetting(level.Goals)),
            ("Out of moves", () => Open(PopupType.PopupGameOutOfMoves)),
            ("Give up", () => Open(PopupType.PopupGiveup)),
            ("Play again", () => Open(PopupType.PopupGameReplay)),
            ("Lost", () => Open(PopupType.PopupGameLose)),
            ("Complete", () => Open(PopupType.PopupGameComplete)),
            ("Won", () => Win(level)),
            ("Gift", OpenGift),
        ])
        {
            new Adverts(),
        };
    }

    private static void Win(NearlyWon level)
    {
        // The level is begun again for each press, so that a win can be shown any number of times.
        LevelDeal.Begin(level);
        LevelDeal.Win();
        ((PopupGameWin)Open(PopupType.PopupGameWin)).SetBonusCoin(Bonus);
    }

    private static void OpenGift()
    {
        // The casts here and in the other openers need the popup registered for a type to be of
        // that class; another one throws.
        var gift = (PopupReward)Open(PopupType.PopupReward);
        foreach (var (type, count) in new[]
        {
            (RewardType.CurrencyCoin, 500), (RewardType.CurrencyGem, 20), (RewardType.CurrencyStaminaInf, 1800),
            (RewardType.IngameBoosterHammer, 2), (RewardType.IngameBoosterLighting, 1), (RewardType.StartBoosterMove, 3),
        }) gift.Add(type, count);
        // Follows the loop, so that all six rewards are there to be lined up.
        gift.Align(10, 14);
    }

    private static PopupBase Open(PopupType type) => PopupSystem.GetOpenBuilder().SetType(type).Open()!;

    /// <summary>Adverts load while the page opens.</summary>
    private sealed class Adverts : Component
    {
        protected override void OnFirstFrame()
        {
            // Both instances are read only for what the first access sets going; the values
            // themselves are dropped.
            _ = AdvertisementManager.Instance;
            _ = Velvet.Shop.IAPManager.Instance;
        }
    }

    /// <summary>
    /// Answers with fixed numbers: added moves are ignored, and every head start is accepted.
    /// </summary>
    private sealed class NearlyWon : ILevelEngine
    {
        public IReadOnlyList<LevelGoal> Goals { get; } = [new("board/jelly-red", 4, 24), new("board/jelly-blue", 0, 18), new("board/ice-cage-3", 2, 12)];

        public int WinBonus => Bonus;
        public int WinStars => 4;
        public void AddMoves(int count) { }
        public bool TakeHeadStart(HeadStartBoosterType type) => true;
    }
}
