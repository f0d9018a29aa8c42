/*
 * Shows the player's stars and gold above the stage map, with buttons for free coins, the sale,
 * the mission and more games. Refresh copies the numbers from the game data, while the nested
 * Times component renews the two countdowns each second. The buttons here act through IfTouched,
 * which obeys the shared flag GameManager.m_isTouch. A present taken in the gifts popup comes back
 * to GoldSetting, which closes the popup, flies a coin to the gold and then refreshes.
 */
using gemRound;
using Popup;
using Velvet.BoardCore;
using static VelvetEngine.RectTransform;

namespace Velvet.Developer;

/// <summary>What stands above the stage map: stars, gold, free coins after an advert, the sale and the goal of the day.</summary>
public sealed class WorldMapUI : Part
{
    /// <summary>
    /// Caps the shown goal: at level 6 the text still reads 5 of 5, and a touch on the mission
    /// button opens nothing.
    /// </summary>
    private const int LastMission = 5;

    /// <summary>The popup of the free coins.</summary>
    private const int FreeCoins = 33;
    private const float FlightTime = 0.6f;

    private readonly CurrencyPill gold = new("Gold", "icons/coin", Pinned(Alignment.UpperLeft, 412, -45, 336, 92)) { OffersMore = true };
    private readonly SideOffer free = new("Free coins", "icons/coin", Pinned(Alignment.UpperLeft, 38, -190, 128, 128));
    private readonly SideOffer sale = new("Sale", "older/gold-box-closed", Pinned(Alignment.UpperRight, -78, -36, 128, 128));
    private readonly SideOffer more = new("More games", "kit/glyph-right", Pinned(Alignment.UpperLeft, 38, -368, 128, 128));
    /// <summary>
    /// The coin that flies to the gold. It stays hidden except during a flight.
    /// </summary>
    private readonly Icon dailyrewardgold = new("Reward", "icons/coin", At(0, 0, 100, 100));
    private readonly SideOffer mission = new("Mission", "icons/target", Pinned(Alignment.UpperRight, -78, -214, 128, 128));

    public WorldMapUI(string name) : base(name, new RectTransform().Fill())
    {
        Add(Stars);
        Add(gold);
        Add(free);
        Add(sale);
        Add(mission);
        Add(more);
        Add(dailyrewardgold);
        Add(new TimeScaleField(Pinned(Alignment.UpperRight, -78, -392, 128, 128)));
        dailyrewardgold.Item.Active = false;
        more.Item.Active = Native_Brige.HasMoreGames;
        more.Text.Show("workshop.moreGames");
        more.Clicked.Add(static () => IfTouched(Native_Brige.CallMoreGame));
        Add(new Times { Bar = this });
        gold.Clicked.Add(static () => Press(PopupType.PopupShop));
        sale.Clicked.Add(static () => Press(PopupType.PopupShop));
        mission.Clicked.Add(static () =>
        {
            if (Data.NowMissionLevel <= LastMission) Press(PopupType.PopupSetting);
        });
        free.Clicked.Add(() => IfTouched(OpenGifts));
        Gifts.Gifts.Taken.Add(GoldSetting);
    }

    public CurrencyPill Stars { get; } = new("Stars", "stage-map/star-small-on", Pinned(Alignment.UpperLeft, 62, -45, 280, 92));

    /// <summary>Names the stage that it begins.</summary>
    public required PushButton Play { get; init; }

    /// <summary>Lies over everything else on the map.</summary>
    public FreeGiftsPop Gifts { get; } = FreeGiftsPop.New();

    /// <summary>
    /// Looked up at each use, so the bar follows the record that GameManager holds at that moment.
    /// </summary>
    private static GameData Data => GameManager.Instance.m_GameData;

    /// <summary>Does what a touch asks for, unless something is shown that must not be disturbed.</summary>
    public static void IfTouched(Action act)
    {
        if (GameManager.Instance.m_isTouch) act();
    }

    public void Refresh()
    {
        (Stars.Value, gold.Value) = (Data.MyStar, Data.MyGold);
        mission.Text.Show(("workshop.of", Math.Min(Data.NowMissionLevel, LastMission), LastMission));
        // Stages count from 0 but are shown from 1. With CurrentPart 1 and CurrentStage 2 the
        // stage is 25 + 2 = 27, and the button says 28.
        Play.SubtitleKey = ("workshop.stage", new StageWay(Data).TotalnowStage + 1);
    }

    private static void Press(PopupType type) => IfTouched(() =>
    {
        // The sound lies inside the guard, so a touch that is turned away does not play it.
        SoundManager.PlayEffect("button_click", false, 1);
        PopupSystem.GetOpenBuilder().SetType(type).Open();
    });

    private void OpenGifts()
    {
        Popup_Manager.popup_index = FreeCoins;
        Gifts.Open();
    }

    /// <summary>The number follows when the coin has flown to it.</summary>
    private void GoldSetting(FreeReward reward)
    {
        Gifts.BackButtonClick();
        // Gold and stars are unchanged by a booster, so there is nothing to fly or to refresh.
        if (reward.type != FreeRewarditem.Gold) return;
        // Touches are held back until the coin lands. The gold was credited before this call, so
        // only the shown number waits for the flight. The callback below has to set the flag
        // again, or the guarded buttons would stay dead.
        GameManager.Instance.m_isTouch = false;
        dailyrewardgold.Item.Active = true;
        // Each flight starts anew from the free coins button, because the last one left the coin
        // at the gold.
        dailyrewardgold.Rect.Position = free.Rect.Middle;
        Tween.Move(dailyrewardgold.Rect, gold.Picture.Rect.Middle, FlightTime).Ease(Ease.InOutQuad).Then(() =>
        {
            dailyrewardgold.Item.Active = false;
            GameManager.Instance.m_isTouch = true;
            Refresh();
        });
    }

    /// <summary>Keeps the clocks going.</summary>
    private sealed class Times : Component
    {
        public required WorldMapUI Bar { get; init; }

        /// <summary>
        /// Wait reads the clock that Load fills from the saved time, so Load has to come before the
        /// first Show.
        /// </summary>
        protected override void OnCreate() => FreeGifts.Load();

        protected override void OnEnabled() => CallRepeatedly(Show, 1);
        protected override void OnDisabled() => CancelCalls();
        protected override void OnFirstFrame() => Show();

        private void Show()
        {
            // Wait gives null once the present can be had; then the words replace the countdown.
            if (FreeGifts.Wait() is { } wait) Bar.free.Text.Text = wait;
            else Bar.free.Text.Show("wardrobe.free");
            var end = SecurityPlayerPrefs.GetLong("MissionTime", 0);
            // The saved end is in ticks, and the division drops parts of a second: 15,000,000
            // ticks left show as 1 second. A missing or past end gives a negative rest, which is
            // held at 0.
            Bar.sale.Text.Text = TimeManager.MakeTimeFromSecond((int)Math.Max(0, (end - WallClock.Now.Ticks) / TimeSpan.TicksPerSecond));
        }
    }

    /// <summary>A square button with a few words below it.</summary>
    private sealed class SideOffer : Part
    {
        private readonly PushButton button;

        public SideOffer(string name, [Names<Sprite>] string icon, RectTransform place) : base(name, place)
        {
            button = new("Button", ButtonLook.Side, new RectTransform().Fill()) { Icon = icon };
            Text = (TextLook.WhiteNumber with { Size = 28 }).NewLabel();
            Add(button);
            Add(new SceneObject("Plate", Pinned(Alignment.LowerCenter, 0, -22, 138, 48))
            {
                new Image { Sprite = Resources.Picture("kit/pill"), TakesTouches = false },
                new SceneObject("Text", new RectTransform().Fill(8, 2, 8, 4)) { Text },
            });
        }

        public Label Text { get; }
        public Handlers Clicked => button.Clicked;
    }
}
