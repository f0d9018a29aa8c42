/*
 * Builds the scene of a replay and keeps its display in step with ReplayScene. Build makes board,
 * player and screen in that order, as each needs the one before; OnCreate then lays out the parts
 * and ties the buttons to the player. Nothing is reported back: OnAfterFrame compares the player's
 * state with what was shown last and redraws goals, strip and button only when they differ, while
 * the times are written anew each time.
 */
using Velvet.Assets;
using Velvet.GridCore;
using Velvet.Sessions;
using static VelvetEngine.RectTransform;

namespace Velvet.Developer;

/// <summary>What stands around the board of a replay: goals, what comes next, all rounds on a strip, and the buttons that wind.</summary>
public sealed class ReplayScreen : Component
{
    /// <summary>
    /// An odd number, so that one slot is the middle. The outer ones lie at 7 * 66 = 462 and reach
    /// 39 further, to 501, just inside the half width 502 of the strip.
    /// </summary>
    private const int Slots = 15;
    private const float SlotStep = 66;

    private static readonly float[] Speeds = [1, 2, 4, 0.5f];
    /// <summary>
    /// ShowWait looks results up without a check, so a new GameResult needs an entry here.
    /// </summary>
    private static readonly Dictionary<GameResult, string> Results = new()
    {
        [GameResult.Pass] = "workshop.replay.won",
        [GameResult.Fail] = "workshop.replay.lost",
        [GameResult.Quit] = "workshop.replay.left",
    };

    private readonly List<ReplaySlot> slots = [];
    private readonly RectTransform goals = Pinned(Alignment.MiddleLeft, 40, -26, 700, 100);
    private readonly Caption next = new("Next", TextLook.Words with { Size = 32 }, Pinned(Alignment.UpperCenter, 0, -8, 196, 44));
    private readonly Caption wait = new("Wait", TextLook.Number with { Size = 44, Color = Palette.Berry }, Pinned(Alignment.LowerCenter, 0, 6, 196, 54));
    private readonly Caption moves = new("Moves", TextLook.WhiteWords, Pinned(Alignment.UpperLeft, 64, -1590, 460, 50), align: Alignment.MiddleLeft);
    private readonly Caption time = new("Time", TextLook.WhiteWords, Pinned(Alignment.UpperRight, -64, -1590, 460, 50), align: Alignment.MiddleRight);
    private readonly PushButton speed = new("Speed", ButtonLook.Small(Tint.Purple), At(-390, -780, 200, 112)) { Text = "1X" };
    private readonly PushButton hold = new("Hold", ButtonLook.Round(Tint.Green), At(0, -780, 172, 172)) { Icon = "workshop/mark-play" };
    private GridStateItem? shown;
    /// <summary>
    /// No count of shown rounds is -1, so the first comparison differs and the strip is filled even
    /// before a round is played.
    /// </summary>
    private int shownRound = -1;
    private bool showsOthers, wasPlaying;

    /// <summary>
    /// Drops the action at a reset, so that it does not hold on to what it led back to.
    /// </summary>
    static ReplayScreen() => World.OnReset(static () => Leave = static () => { });

    /// <summary>Leads back to where it was opened.</summary>
    public static Action Leave { get; set; } = static () => { };

    public required ReplayScene Replay { get; init; }

    /// <summary>
    /// True without a tracker as well as without boards. Where it is false, the tracker can be used
    /// without a further check, as the title does.
    /// </summary>
    private static bool IsEmpty => GamePlayTracker.Instance is not { ReplayDataGridState.Count: > 0 };

    public static void Build()
    {
        SceneSetup.AddCamera(new() { Size = GridStage.ViewSize });
        _ = new SceneObject("Backdrop", new Transform { LocalPosition = new(0, 0, 10) })
        {
            new SpriteRenderer { Sprite = Resources.Picture("stage/hill"), Height = 2 * GridStage.ViewSize, SortingOrder = -10, Color = Color.Hex("8F6BA8") },
        };
        _ = new SceneObject("Pools") { GamePools.NewManager() };
        var board = new ReplayBoard();
        _ = new SceneObject("Board") { board };
        var replay = new ReplayScene { Board = board };
        var screen = new ReplayScreen { Replay = replay };
        // Player and screen share one object, while the board stands apart in the world, outside
        // the canvas.
        SceneSetup.AddScreen(new() { Place = CanvasPlace.BeforeCamera, Distance = 30, SortingOrder = 20 })
            .Add(new SceneObject("Replay", new RectTransform().Fill()) { replay, screen });
    }

    protected override void OnCreate()
    {
        var others = new PushButton("Others", ButtonLook.Small(Tint.Blue), At(390, -780, 200, 112));
        others.Add(new Icon("Sign", "workshop/other-swap", new() { Size = new(56, 112), LocalAngles = new(0, 0, 90) }));
        var close = new PushButton("Close", ButtonLook.Close, Pinned(Alignment.UpperRight, -28, -70, 112, 112));
        var (back, forth) = (Winder("Back", "workshop/mark-left", -186), Winder("Forth", "workshop/mark-right", 186));
        Owner.Add(new Panel("Head", "kit/card", Pinned(Alignment.UpperCenter, 0, -140, 976, 240))
        {
            new SceneObject("Goals", goals),
            new Panel("Coming", "kit/choice", Pinned(Alignment.MiddleRight, -44, -26, 206, 112)) { Inside = { next, wait }, Item = { Active = !IsEmpty } },
        });
        Owner.Add(new Ribbon("Title", Pinned(Alignment.UpperCenter, 0, -48, 620, Ribbon.Height), hasTails: true)
        {
            Key = IsEmpty ? "workshop.replay.none" : ("workshop.replay.title", GamePlayTracker.Instance!.LevelId),
        });
        Owner.Add(close);
        var strip = new Panel("Strip", "kit/board", Pinned(Alignment.UpperCenter, 0, -1460, 1004, 116));
        for (var i = 0; i < Slots; i++)
        {
            // Whole division makes Slots / 2 = 7, so i = 7 lands on x = 0. ShowRounds counts from
            // the same middle.
            slots.Add(new(At((i - Slots / 2) * SlotStep, 0, 78, 78)));
            strip.Add(slots[^1]);
        }
        foreach (var part in new Part[]
        {
            strip, moves, time, speed, back, hold, forth, others, Below("workshop.speed", -390), Below("workshop.replay.others", 390),
        })
            Owner.Add(part);
        // Reads Leave at the click and not now, so an action that is set after the screen was made
        // still counts.
        close.Clicked.Add(static () => Leave());
        back.Clicked.Add(Replay.PriorStep);
        forth.Clicked.Add(Replay.NextStep);
        hold.Clicked.Add(Hold);
        others.Clicked.Add(ShowOthers);
        speed.Clicked.Add(ChangeSpeed);
    }

    protected override void OnAfterFrame()
    {
        // The assignment inside the condition remembers the new state. Polling also catches the
        // end of the last round, where the player stops by itself.
        if (wasPlaying != Replay.IsPlaying) hold.Icon = (wasPlaying = Replay.IsPlaying) ? "workshop/mark-pause" : "workshop/mark-play";
        if (shown != Replay.State) ShowGoals(shown = Replay.State);
        if (shownRound != Replay.Shown) ShowRounds(shownRound = Replay.Shown);
        ShowWait();
    }

    private static PushButton Winder(string name, [Names<Sprite>] string mark, float x) =>
        new(name, ButtonLook.Side, At(x, -780, 142, 142)) { Inside = { new Icon("Mark", mark, At(0, 0, 84, 84)) { Image = { Color = Palette.Berry } } } };

    private static Caption Below([NamesText] string key, float x) => new("Name", TextLook.WhiteWords with { Size = 32 }, At(x, -866, 280, 44)) { Key = key };

    /// <summary>
    /// Fractions are cut, not rounded: 125,900 milliseconds give 2:05. Minutes are not turned into
    /// hours.
    /// </summary>
    private static string Minutes(double milliseconds) => $"{(int)(milliseconds / 60000)}:{(int)(milliseconds / 1000) % 60:00}";

    private void ShowGoals(GridStateItem? state)
    {
        // The old goals go first, since the new ones take the same places. Without a state nothing
        // follows, and the row stays empty.
        foreach (var child in goals.Children.ToArray()) World.Destroy(child.Owner);
        foreach (var (i, goal) in (state?.targets ?? []).Index())
        {
            var isDone = goal.numElim >= goal.numReq;
            goals.Owner.Add(new Icon(
                "Goal",
                GoalPictures.Of(new TargetConfig(goal.typeN, goal.subType, goal.color, goal.numReq)),
                Pinned(Alignment.MiddleLeft, i * 226, 0, 84, 84)));
            // A goal takes 226 units, its count starting 92 after its picture. More than was asked
            // for is not shown: 14 of 12 reads 12/12.
            goals.Owner.Add(new Caption(
                "Count", TextLook.Number with { Size = 46, Color = isDone ? Palette.Dusk : Palette.Plum }, Pinned(Alignment.MiddleLeft, i * 226 + 92, 0, 126, 60),
                $"{Math.Min(goal.numElim, goal.numReq)}/{goal.numReq}", Alignment.MiddleLeft));
        }
    }

    private void ShowRounds(int count)
    {
        var rounds = Replay.Rounds;
        for (var i = 0; i < Slots; i++)
        {
            // Puts the round shown last in the middle. With count 3, slot 7 gets index 2 and slot
            // 5 index 0, while slots 0 to 4 fall below 0 and are hidden. With count 0 the middle
            // is hidden and the first round waits in slot 8.
            var index = count - 1 + i - Slots / 2;
            slots[i].Show(index >= 0 && index < rounds.Count ? rounds[index] : null, index < count, index == count - 1);
        }
        // Counts what was done and not the boards; refused swaps and boosters count too.
        moves.Key = ("workshop.replay.move", rounds.Take(count).Count(IsMove), rounds.Count(IsMove));

        static bool IsMove(RoundData round) => round.roundType is RoundType.Operation;
    }

    /// <summary>How long until the next swap, or how the level ended.</summary>
    private void ShowWait()
    {
        // The rounds are sorted, so the last one gives the length. Without rounds it is 0.
        var end = Replay.Rounds.Count > 0 ? Replay.Rounds[^1].roundTime : 0;
        time.Key = ("workshop.of", Minutes(Replay.Time), Minutes(end));
        // Nothing is left to come, so the result takes the place of the countdown. Quit stands in
        // when there is no tracker to ask.
        if (Replay.Next is not { } coming)
        {
            next.Label.Text = "";
            wait.Key = Results[GamePlayTracker.Instance?.Result ?? GameResult.Quit];
            return;
        }
        next.Key = coming.roundType is RoundType.Operation ? "workshop.replay.next" : "workshop.replay.clearing";
        // The number stands still while pieces change places, because the player's clock waits for
        // them.
        wait.Key = ("workshop.replay.seconds", $"{Replay.UntilNext / 1000:0.0}");
    }

    private void Hold()
    {
        // After the last round Replay.Hold could not set it going, as it needs a next round, so
        // the replay starts over. Otherwise passing IsPlaying as held turns it around: playing
        // stops, standing goes on.
        if (Replay.Next is null) Replay.StartGameReplay();
        else Replay.Hold(Replay.IsPlaying);
    }

    private void ShowOthers()
    {
        showsOthers = !showsOthers;
        // Pause and Continue only choose which swaps are marked; the playback runs on or stands as
        // before.
        if (showsOthers) Replay.Pause();
        else Replay.Continue();
    }

    private void ChangeSpeed()
    {
        // Goes 1, 2, 4, 0.5 and back to 1. A speed that is not in the list has index -1, so it
        // leads to the first one.
        Replay.PlaySpeed = Speeds[(Array.IndexOf(Speeds, Replay.PlaySpeed) + 1) % Speeds.Length];
        speed.Text = $"{Replay.PlaySpeed}X";
    }
}
