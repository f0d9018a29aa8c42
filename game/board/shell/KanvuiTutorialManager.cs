using System.Collections;
using Match3;
using Popup;
using Velvet.BoardCore;
using static VelvetEngine.RectTransform;

namespace gemRound;

/// <summary>Teaches on the board, once a stage: each page lights what it is about, and allows nothing else.</summary>
public sealed class KanvuiTutorialManager : Component
{
    /// <summary>The stages in which boosters open and are taught, by <see cref="CashItem"/>.</summary>
    public static readonly int[] BoosterLessons = [9, 18, 27];

    private const float PagePause = 0.2f;

    /// <summary>Seconds until a tap makes the shown swap: whoever still taps the goals away has to see it first. A swipe is always meant.</summary>
    private const float Look = 1.2f;

    /// <summary>The stage whose lesson goes on. It stays stored when the game is closed meanwhile.</summary>
    private const string Unfinished = "tutorial_unfinished";

    private static readonly TutorialInfo[] ListTutoInfo =
    [
        // What falls in after the first match is of three colours, so that nothing bursts by chance while the player reads on.
        new TutorialInfo(1, 1, "board-1") { List_Seed = [ColorType.BLUE, ColorType.YELLOW, ColorType.GREEN] }.Swap(new(5, 3), new(5, 4), new Vector2(3, 4)),
        new(1, 2, "board-2") { Target = static () => UI_ThreeMatch.Instance.GoalRow },
        new(1, 3, "board-3") { Target = static () => (RectTransform)UI_ThreeMatch.Instance.Moves.Transform },
        new TutorialInfo(2, 1, "board-4").Swap(new(4, 3), new(4, 4), new(2, 4), new(5, 4)),
        new TutorialInfo(3, 1, "board-5").Swap(new(5, 4), new(4, 4), new Vector2(3, 3)),
        new TutorialInfo(4, 1, "board-6").Swap(new(4, 3), new(4, 4), new(2, 4), new(4, 6)),
        new TutorialInfo(5, 1, "board-7").Swap(new(4, 3), new(4, 4), new(2, 4), new(6, 4)),
        new TutorialInfo(8, 1, "board-8").Swap(new(4, 4), new(3, 4)),
        Booster("board-9", CashItem.Hammer),
        Booster("board-10", CashItem.Bomb),
        Booster("board-11", CashItem.Lightning),
        new TutorialInfo(JellyMon.LessonStage, JellyMon.LessonPage, "board-12").Touch(),
    ];

    private readonly Queue<TutorialInfo> pages = [];
    private readonly TutorialView view = new("Lesson") { showSkipButton = true };
    private readonly PushButton btnNext = new("Next", ButtonLook.Small(Tint.Green), Pinned(Alignment.LowerRight, -20, -130, 270, 108));
    private TutorialInfo? current;
    private float tapsFrom;

    public static KanvuiTutorialManager Instance { get; private set; } = null!;

    [Fresh] public bool inTutorial { get; private set; }
    public int Page => current?.m_Page ?? 0;

    public bool CanTouchingItem(Board board) => !inTutorial;
    public bool CanSwitchingItem(Board a, Board b) => !inTutorial;

    /// <summary>The stage has taught what it has to teach, or was told to skip it.</summary>
    public static bool HasTaught(int stage) => SecurityPlayerPrefs.GetBool($"tutorial_{stage}", false) && SecurityPlayerPrefs.GetInt(Unfinished, 0) != stage;

    /// <summary>Whether a stage has a lesson.</summary>
    public static bool Teaches(int stage) => System.Array.Exists(ListTutoInfo, info => info.m_Stage == stage);

    public TutorialInfo? GetTutorialInfo(int stage, int page) => System.Array.Find(ListTutoInfo, info => info.m_Stage == stage && info.m_Page == page);

    public void Tutorial_Stage_Init() => JellyMon.firstFullJellyMon = true;

    /// <summary>Plays the stage's pages between two numbers; false when there are none.</summary>
    public bool Tutorial_Start(int stage, int start_page, int end_page)
    {
        pages.Clear();
        foreach (var info in ListTutoInfo.Where(info => info.m_Stage == stage && info.m_Page >= start_page && info.m_Page <= end_page)) pages.Enqueue(info);
        if (pages.Count == 0) return false;
        SecurityPlayerPrefs.SetBool($"tutorial_{stage}", true);
        SecurityPlayerPrefs.SetInt(Unfinished, stage);
        inTutorial = true;
        StartRoutine(ShowNext());
        return true;
    }

    /// <summary>The page has done its work; the next one comes when the board rests.</summary>
    public void Tutorial_End()
    {
        if (current is null) return;
        current = null;
        view.Hide();
        StartRoutine(ShowNext());
    }

    /// <summary>Leaves the whole lesson at once.</summary>
    public void OnClick_Skip()
    {
        pages.Clear();
        current = null;
        Finish();
        view.Hide();
    }

    protected override void OnCreate()
    {
        Instance = this;
        view.triggerButton.Clicked.Add(Press);
        btnNext.Clicked.Add(Tutorial_End);
        view.skipButton.Clicked.Add(OnClick_Skip);
        view.Friend.Add(btnNext);
    }

    protected override void OnDestroyed()
    {
        if (!World.IsQuitting) World.Destroy(view.Item);
    }

    private static TutorialInfo Booster([NamesText] string text, CashItem booster) => new(BoosterLessons[(int)booster], 1, text)
    {
        Target = () => UIGamePlay.Instance.Cards[(int)booster].Rect,
        Pressed = () =>
        {
            // The lesson needs a booster to try: who has none gets one.
            var taught = BoosterWords.Of(booster).InLevel!.Value;
            if (PlayerData.current?.match3Data is { } stock && stock.GetIngameBoosterCount(taught) < 1) stock.AddIngameBooster(taught, 1);
            return UIGamePlay.Instance.Cards[(int)booster].Clicked;
        },
    };

    private IEnumerator ShowNext()
    {
        yield return Wait.Seconds(PagePause);
        var match = MatchManager.Instance;
        yield return Wait.Until(() => match.m_StepType is StepType.Clear or StepType.Fail || IsTurnOf(match) && (pages.Count == 0 || IsFree));
        if (match.m_StepType is not StepType.Wait) pages.Clear();
        if (!pages.TryDequeue(out current))
        {
            Finish();
            yield break;
        }
        SoundManager.PlayEffect("popup", false, 1);
        if (view.Item.Transform.Parent is null) PopupSystem.Instance?.addOnTransform.Owner.Add(view);
        if (current.Target is { } target) view.Show(ScreenPlace.Of(target()), ScreenPlace.PointOf(target()), current.Text);
        else ShowCells(match, current);
        if (current is { Target: not null, Pressed: null }) view.TakeTouchesEverywhere();
        btnNext.Item.Active = current.List_MaskBoard.Count == 0;
        btnNext.Key = pages.Count == 0 ? "button.done" : "button.next";
        if (current.List_Seed.Count == 0) yield break;
        Board.List_Seed.Clear();
        Board.List_Seed.AddRange(current.List_Seed);
        Board.isTutorialSeed = true;
    }

    /// <summary>Nothing draws the player's eye away from the next page.</summary>
    private static bool IsFree => MissionManager.Instance.AreGoalsCounted && !Attention.IsElsewhere;

    private static bool IsTurnOf(MatchManager match) => match is { m_StepType: StepType.Wait, m_MatchState: not MatchState.PrepareGame };

    private void Finish()
    {
        inTutorial = false;
        SecurityPlayerPrefs.DeleteKey(Unfinished);
    }

    private void ShowCells(MatchManager match, TutorialInfo page)
    {
        tapsFrom = Clock.Now + Look;
        var cells = page.List_MaskBoard.ConvertAll(info => ScreenPlace.Of([CellOf(match, info).GetBoardPos()], MatchDefine.CellSize));
        view.ClearMasks();
        if (cells.Count > 1) view.PlaceSlotCombinedMask(cells[0], cells[1]);
        else view.PlaceSlotMask(cells[0]);
        // Further cells are the ends of the match that the piece makes at its new place, which is the second cell.
        foreach (var end in cells.Skip(2)) view.PlaceSlotMask(Rect.Around(cells[1], end));
        view.ShowLit(cells.Aggregate(Rect.Around), cells[0].Center, page.Text, cells.Count > 1 ? cells[1].Center : null);
    }

    /// <summary>The lit place was touched, or wiped over.</summary>
    private void Press()
    {
        if (current is not { } page) return;
        if (page.Pressed is { } button)
        {
            button().Call();
            return;
        }
        var match = MatchManager.Instance;
        if (page.List_MaskBoard is [var cell] && CellOf(match, cell).m_Item is JellyMon monster)
        {
            monster.PickUp();
            return;
        }
        // A swipe is heard before the finger is lifted.
        if (Clock.Now < tapsFrom && !Pointer.IsDown) return;
        Tutorial_End();
        if (page.List_MaskBoard is not [var from, var to, ..]) return;
        if (CellOf(match, from).m_Item is { } first && CellOf(match, to).m_Item is { } second) match.Switching(first, second);
    }

    private static Board CellOf(MatchManager match, BoardInfo cell) => match.GetBoard((int)cell.coordinate.X, (int)cell.coordinate.Y)!;
}
