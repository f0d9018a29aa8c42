/*
 * Puts the developer tools over the game. Open turns cheats on and keeps three objects across
 * scenes: the canvas with this component and its helpers, the robot, and the error helper.
 * OnCreate then adds the handle and a hidden drawer with one button for each entry of Tools. A
 * click on the handle shows or hides the drawer, and a click on a button hides it and runs that
 * entry's action.
 */
using Velvet.BoardCore;
using Velvet.Developer;
using Velvet.GridCore;
using Velvet.Services;
using Velvet.Sessions;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Developer;

/// <summary>
/// Tools for those who make the game: "--developer" puts a handle at the left edge, which opens them.
/// Larger ones are cards of the <see cref="Workshop"/>.
/// </summary>
internal sealed class DeveloperTools : Component
{
    private const string ReplayName = "last attempt";
    private const int OverAll = 210;
    private const float Step = 130;

    /// <summary>
    /// The order here is the order down the drawer. Targets are looked up at the click, not when
    /// the table is made. Entries with "?." do nothing when their target is absent, as outside a
    /// level, while those with "!" need it to exist: the robot, the screen capture and the hacks
    /// are put there by Open.
    /// </summary>
    private static readonly (string Name, string Icon, Action Open)[] Tools =
    [
        ("Workshop", "icons/hammer", Workshop.Open),
        ("Robot tool", "workshop/icon-robot", static () => LevelRobot.Instance!.SwitchVisibleState()),
        ("Replay tool", "workshop/icon-replay", static () => Watch(Workshop.GoHome)),
        ("Walk tool", "icons/painting", static () => ResourceCheckManager.Instance!.RunRobot(1)),
        ("Picture tool", "icons/camera", static () => World.First<ScreenCapture>()!.Take()),
        ("Frames tool", "icons/stopwatch", static () => Overlay.ShowsRate = !Overlay.ShowsRate),
        ("Win tool", "icons/trophy", static () => LevelController.current?.CheatWin()),
        ("Clear tool", "board/rainbow", static () => World.First<UI_ThreeMatch>()?.setCheatClearClick()),
        ("Again tool", "workshop/mark-again", static () => LevelController.current?.CheatRestart()),
        ("Gems tool", "icons/gem", static () => Hack.Get()!.hack1000000gem()),
        ("Coins tool", "icons/coin", static () => Hack.Get()!.hack1000000coin()),
        ("Lives tool", "icons/heart", static () => Hack.Get()!.hack1000000energy()),
        ("Letter tool", "letters/icon-mail", static () => MailManager.current.CheatMail("A letter", "It has come by hand.")),
    ];

    private PushButton handle = null!;
    /// <summary>
    /// As tall as its buttons together: 13 tools at 130 each make 1690, so a new entry in Tools
    /// needs no change here.
    /// </summary>
    private readonly SceneObject drawer = new("Tools", Pinned(Alignment.MiddleLeft, 100, 0, 130, Step * Tools.Length));

    public static void Open()
    {
        GameManager_N.IsCheat = true;
        Scenes.Keep(new("Developer", new RectTransform())
        {
            new Canvas { Place = CanvasPlace.OverAll, SortingOrder = OverAll },
            new CanvasTouches(),
            new DeveloperTools(),
            new GamePlayTracker(),
            new Hack(),
            new ScreenCapture(),
        });
        Scenes.Keep(new("Robot") { new LevelRobot() });
        Scenes.Keep(new("Errors") { new VantorPerformanceHelper() });
    }

    /// <summary>Shows the last attempt again.</summary>
    public static void Watch(Action leave)
    {
        // Set on each call although the scene is registered only once, so a replay is left by the
        // way that its latest caller gave.
        ReplayScreen.Leave = leave;
        if (!Scenes.Names.Contains(ReplayName)) Scenes.Register(ReplayName, ReplayScreen.Build);
        Scenes.Load(ReplayName);
    }

    /// <summary>Prints what came of the levels that the robot played.</summary>
    public static void Tell()
    {
        // Without a robot the list is empty and nothing is printed.
        foreach (var line in LevelRobot.Instance?.Report ?? []) Console.WriteLine($"Robot: {line}");
    }

    /// <summary>Tools that lay the screen down have their own things at this edge.</summary>
    protected override void OnFrame() => handle.Item.Active = !Screen.LiesDown;

    protected override void OnCreate()
    {
        handle = new PushButton("Developer handle", ButtonLook.Round(Tint.Purple), Pinned(Alignment.MiddleLeft, -46, 0, 110, 110)) { Icon = "icons/toolbox" };
        handle.Clicked.Add(() => drawer.Active = !drawer.Active);
        Owner.Add(handle);
        Owner.Add(drawer);
        foreach (var (i, (name, icon, open)) in Tools.Index())
        {
            // Each button hangs one Step below the one before: the third, with i = 2, lies at
            // -260.
            var button = new PushButton(name, ButtonLook.Side, Pinned(Alignment.UpperCenter, 0, -i * Step, 120, 120)) { Icon = icon };
            button.Clicked.Add(() =>
            {
                // Hidden before the action runs, so the drawer is already closed when a tool such
                // as the screen capture starts.
                drawer.Active = false;
                open();
            });
            drawer.Add(button);
        }
        drawer.Active = false;
    }
}
