/*
 * Builds the car port screen and leads the player in and out of it. New makes the manager around
 * the best truck, the cursor and the flashes, has NewPlace enter each lower truck in the manager's
 * list, and adds the flashes and the carried picture hidden. StartUI shows the gold, enters the
 * manager and starts a repeating call that rewrites the sale time. Both the map button and GoBack
 * end in MoveToWorldMap, which reads and clears two flags of GameManager to choose where the
 * player lands.
 */
using Popup;
using Velvet.BoardCore;
using static VelvetEngine.RectTransform;

namespace Velvet.Developer;

/// <summary>The car port: the best truck on its stand, the others below it.</summary>
public sealed class UI_CarPort : UI_Base
{
    private const int Places = 6, Columns = 3;

    /// <summary>The popup that asks whether to go on with a level that waits.</summary>
    private const int WaitingLevel = 14;

    private static readonly Color Ground = Color.Hex("7C5596");

    private readonly CurrencyPill gold = new("Gold", "icons/coin", Pinned(Alignment.UpperLeft, 96, -45, 366, 92));
    private readonly CurrencyPill saletime = new("Sale time", "icons/stopwatch", Pinned(Alignment.UpperRight, -70, -45, 366, 92));

    public static UI_CarPort New()
    {
        var screen = new UI_CarPort { m_GameState = GAMESTATE.CarPort };
        var best = CarPortTruck.New("Best truck", At(0, 260, 480, 440), 1.08f, 50, showsGrade: false);
        var picture = new Image { TakesTouches = false, KeepsAspect = true };
        var cursor = new CursorManager { Picture = picture };
        List<Icon> flashes = [NewFlash("older/flash-1"), NewFlash("older/flash-2"), NewFlash("older/flash-3")];
        // The manager gets the same cursor and flash objects that are put into the scene below, so
        // both work on one set.
        var manager = new CarPortManager { Best = best, Cursor = cursor, combinespr = flashes };
        var places = new Ui.Panel("Places", "kit/card", At(0, -337, 1000, 690))
        {
            new SceneObject("Ground", new RectTransform().Fill(14, 26, 14, 14))
            {
                new Image { Sprite = Resources.Picture("workshop/plate"), Color = Ground, TakesTouches = false },
            },
        };
        // The order matters: NewPlace appends to the manager's truck list, so a truck's position
        // there equals the index it is given.
        for (var i = 0; i < Places; i++) places.Add(NewPlace(manager, i));
        var land = StageMap.Land("stage-map/car-port");
        land.Get<Image>()!.TakesTouches = true;
        land.Add(new BGManager { m_carportManager = manager });
        var root = new SceneObject("Car port", new RectTransform().Fill())
        {
            screen,
            manager,
            land,
            screen.gold,
            screen.saletime,
            new Ribbon("Title", At(0, 687, 540, Ribbon.Height), hasTails: true) { Key = "workshop.trucks.title" },
            best.Owner,
            places,
            new PushButton("Album", ButtonLook.Side, Pinned(Alignment.LowerLeft, 62, 50, 188, 184))
            {
                Icon = "icons/book",
                Plate = "workshop.trucks.album",
                Clicked = { OpenSettings },
            },
            new PushButton("Map", ButtonLook.Large(Tint.Green), Pinned(Alignment.LowerCenter, 0, 60, 508, 186))
            {
                Key = "workshop.trucks.map",
                Clicked = { screen.MoveToWorldMap },
            },
            new PushButton("Sale", ButtonLook.Side, Pinned(Alignment.LowerRight, -62, 50, 188, 184))
            {
                Icon = "older/gold-box-closed",
                Plate = "workshop.trucks.sale",
                Clicked = { OpenSettings },
            },
        };
        foreach (var flash in flashes)
        {
            flash.Item.Active = false;
            root.Add(flash);
        }
        // Cursor and picture share this owner, so Set and Clear of CursorManager show and hide
        // them together through its Active. It starts hidden because nothing is carried yet.
        var carried = new SceneObject("Carried", At(0, 0, 336, 306)) { cursor, picture };
        carried.Active = false;
        root.Add(carried);
        return screen;
    }

    public override void StartUI()
    {
        base.StartUI();
        gold.Number.ShowAtOnce(GameManager.Instance.m_GameData.MyGold);
        CarPortManager.Instance.Enter();
        // Earlier repeats are cancelled first, so that entering the screen again does not leave
        // two running. The direct ShowTime fills the label without waiting for a repeat.
        CancelCalls();
        CallRepeatedly(ShowTime, 1);
        ShowTime();
    }

    public override void GoBack() => MoveToWorldMap();

    /// <summary>Back to what waits behind the port: a level, its result, or the map.</summary>
    public void MoveToWorldMap()
    {
        gemRound.SoundManager.PlayEffect("button_click", false, 1);
        var game = GameManager.Instance;
        // Both flags are copied before they are cleared, since the choices below need their old
        // values. A result outranks a level: with both set, the state becomes ThreeMatch and the
        // result popup opens, but WaitingLevel is not set.
        var (plays, hasResult) = (game.playstatechk, game.gameresultchk);
        (game.playstatechk, game.gameresultchk) = (false, false);
        game.SetGameState(plays || hasResult ? GAMESTATE.ThreeMatch : GAMESTATE.WorldMap);
        if (hasResult) PopupSystem.GetOpenBuilder().SetType(PopupType.PopupGameComplete).Open();
        else if (plays) Popup_Manager.popup_index = WaitingLevel;
    }

    private static Icon NewFlash([Names<Sprite>] string picture) => new("Flash", picture, At(0, 0, 340, 340));

    private static void OpenSettings() => PopupSystem.GetOpenBuilder().SetType(PopupType.PopupSetting).Open();

    /// <summary>
    /// The setting holds the end as ticks, so the difference is divided into whole seconds: 2.9
    /// seconds left show as 2. An end that is past, or was never stored and reads as 0, gives a
    /// negative number, which is raised to 0.
    /// </summary>
    private void ShowTime() => saletime.Label.Text =
        TimeManager.MakeTimeFromSecond((int)Math.Max(0, (SecurityPlayerPrefs.GetLong("MissionTime", 0) - WallClock.Now.Ticks) / TimeSpan.TicksPerSecond));

    private static SceneObject NewPlace(CarPortManager manager, int number)
    {
        // Columns lie 321 apart around the middle and rows 316 apart. Number 4 has 4 % 3 - 1 = 0
        // and 4 / 3 = 1, so it stands at 0, -158: the middle of the lower row.
        var truck = CarPortTruck.New($"Place {number + 1}", At((number % Columns - 1) * 321, 158 - number / Columns * 316, 312, 306), 0.64f, -8, index: number);
        manager.m_MyFoodTruckList.Add(truck);
        var place = truck.Owner;
        // CursorManager searches for these marks and asks the one below the pointer for its
        // truck's index; without it the place could not be found.
        place.Add(new TruckScript { m_carporttruck = truck });
        var frame = new SceneObject("Frame", new RectTransform().Fill())
        {
            new Image { Sprite = Resources.Picture("workshop/outline"), Color = Color.White.WithA(0.3f), TakesTouches = false },
        };
        place.Add(frame);
        // The frame is added after the truck's own parts, so it has to be moved before them to lie
        // behind.
        frame.Transform.MoveFirst();
        // Just one number matches, so the manager's Lock is set once and refers to the object that
        // covers that place.
        if (number != CarPortManager.LockedPlace) return place;
        place.Add(manager.Lock = new SceneObject("Lock", new RectTransform().Fill())
        {
            new Icon("Padlock", "icons/lock", At(0, 26, 100, 100)),
            new Caption("Stage", TextLook.WhiteWords, At(0, -60, 260, 50)) { Key = ("workshop.stage", CarPortManager.LockedUntil) },
        });
        return place;
    }
}
