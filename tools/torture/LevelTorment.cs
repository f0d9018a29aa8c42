/*
 * Plays whole levels in a child process and, once that is killed, checks in the parent that the
 * saved files fit the step it was in. In the child, Play loads the folder's player and runs
 * PlayLevel for ever; before a step it prints the step's name and the Stock held in memory. In the
 * parent, FindFault reads the last such line back, loads the same folder, counts again and lets
 * Changes judge the difference. Board puts the controls of the three boards behind the same five
 * delegates. The names said in PlayLevel must be keys of Changes.
 */
using System.Globalization;
using Match3;
using Popup;
using Velvet.Activities;
using Velvet.App;
using Velvet.BoardCore;
using Velvet.ChipCore;
using Velvet.GridCore;
using Velvet.HomeMap;
using Velvet.Sessions;

namespace Velvet.Tools.Torture;

/// <summary>Levels of all boards, from the booster that comes along to the party.</summary>
internal sealed class LevelTorment() : Torment("levels", 360)
{
    /// <summary>From here on the boards follow each other without a room to fix.</summary>
    private const int FirstLevel = 101;

    /// <summary>
    /// What a new player is given. BeginPlayer hands out the boosters in two halves of 500, and
    /// Stock adds them up to 1000 again, so Sums can tell how many were used.
    /// </summary>
    private const int Gems = 100_000, Boosters = 1000;
    /// <summary>
    /// The fewest coins that a win has to bring: from 250 coins, 350 passes IsWon and 349 does not.
    /// </summary>
    private const int LeastPay = 100;

    /// <summary>Steps within which anything in a level has to come.</summary>
    private const int Patience = 20_000;

    /// <summary>A day on which a lucky streak runs, which counts levels of the third board.</summary>
    private static readonly DateTime Monday = new(2026, 3, 9, 12, 0, 0);

    /// <summary>The steps in their order, and what each may have changed when the game was killed in it: all that belongs together, or nothing.</summary>
    private static readonly OrderedDictionary<string, Func<Stock, Stock, bool>> Changes = new()
    {
        ["enters"] = static (before, after) => after == before,
        ["moves"] = static (before, after) => after == before || (IsOfGrid(before)
            ? after == before with { Boosters = after.Boosters, Streak = 0 } && before.Boosters - after.Boosters is 0 or 1
            : after == before with { Boosters = before.Boosters - 1 }),
        // Now and then the last move wins.
        ["runs out"] = static (before, after) => after == before || after == before with { Lives = before.Lives - 1 } || IsWon(before, after),
        ["is helped on"] = static (before, after) => after == before with { Lives = before.Lives - 1 },
        // No move was made with those that were bought.
        ["wins"] = static (before, after) =>
            after == before with { Lives = before.Lives - 1, Gems = before.Gems + PopupGameOutOfMoves.FullPrice } || IsWon(before, after),
        ["celebrates"] = static (before, after) => after.Coins >= before.Coins && after == before with { Coins = after.Coins },
    };

    /// <summary>
    /// The stock found after the latest restart. One folder serves all kills, so its player carries
    /// the results of the whole run and Sums can be read off this alone.
    /// </summary>
    private Stock last;

    /// <summary>
    /// Six, so the 360 kills aim at each position in the output 60 times.
    /// </summary>
    protected override int Steps => Changes.Count;
    protected override int LongestStep => 300;

    protected override string Sums =>
        $"{last.Level - FirstLevel} levels won, which paid {last.Coins} coins and {last.Stars} stars; {Boosters - last.Boosters} boosters used up, {last.Streak} wins in a row.";

    private static PlayerData Player => PlayerData.current!;

    /// <summary>
    /// Runs in the child. It goes on with the player that earlier kills left in the folder, and
    /// sets one up only when the level is still below FirstLevel.
    /// </summary>
    protected override void Play(string folder, Action<string> say)
    {
        Load(folder);
        Ui.Texts.Load();
        GameScenes.Register();
        // It has to be there to hear of scenes.
        _ = LoadSceneManager.Instance;
        if (Player.match3Data.level < FirstLevel) BeginPlayer();
        ActivityManager.Instance!.OnEnteredMapScene();
        ActivityManager.Instance.GetController(ActivityType.DailyEvent_LuckyStreak)!.GetUserModel().isOpenCutsceneFinished = true;
        while (true)
        {
            // Kills in a lost level cost lives that are saved, so they are filled up before the
            // next level.
            Player.AddStamina(PlayerData.MaxStaminaCount);
            // The stock is counted when the line is said, hence before the step changes anything.
            PlayLevel(Board.Of(LevelRoad.BoardOf(PlayerData.GetLevel())), step => say($"{step}: {Stock.Count()}"));
        }
    }

    /// <summary>
    /// Runs in the parent, whose own World is begun anew by Load for each kill.
    /// </summary>
    protected override string? FindFault(string folder, string[] said)
    {
        // The step is taken by its name and not by its position. A level won in "runs out" skips
        // two steps, so its fourth line is "celebrates"; and more lines may have come before the
        // kill struck.
        var (step, before) = Stock.Read(said[^1]);
        Load(folder);
        last = Stock.Count();
        // On the house's board a bomb waits until there is room for it, also while the level goes on.
        if (step is not ("enters" or "moves" or "celebrates") && IsOfGrid(before) && before.Boosters - last.Boosters == 1) before = before with { Boosters = last.Boosters };
        // Changes compares whole records, so a value that a rule does not name must have stayed
        // the same.
        return Changes[step](before, last) ? null : $"{last} after {before}";
    }

    /// <summary>
    /// Coins start at 0, so that Sums can give the coins of the last stock as what the levels paid.
    /// </summary>
    private static void BeginPlayer()
    {
        (Player.mainLevel, Player.match3Data.level, Player.cointCount, Player.gemCount) = (FirstLevel, FirstLevel, 0, Gems);
        Player.match3Data.headStartBoosterCounts = [0, 0, Boosters / 2];
        UserModel.Current!.SetPropBase(SysteItemType.StartProp, StartPropType.Stripe, Boosters / 2);
        foreach (var task in TaskConfig.Current.items.Keys) UserModel.Current.GetTaskInfo(task).SetStatus(TaskStatus.Finish, triggerEvent: false);
        // Saved before the first step is said. Otherwise a kill in the first "enters" could load
        // an unprepared player, whose stock would not equal the one in the line.
        PlayerFiles.Save();
    }

    /// <summary>
    /// Shared by both processes, so that the child's counts and the parent's come from the same
    /// start. The user is set up last, after the folder's files and the config have been loaded.
    /// </summary>
    private static void Load(string folder)
    {
        World.Begin();
        WallClock.Set(Monday, 1);
        DoomedGame.Load(folder);
        GameConfig.Instance!.LoadAtOnce();
        GameManager_N.Instance!.InitUser();
    }

    /// <summary>
    /// Whether a level was won and paid in full. Stars must grow on the grid board and must not on
    /// the others. The pig may hold anything. On the grid board the streak must be at least 1: a 0
    /// is compared with Math.Max(0, 1) = 1 and fails, while a 3 is compared with itself. Lives and
    /// boosters are not named, so they must be as before.
    /// </summary>
    private static bool IsWon(Stock before, Stock after) =>
        after.Coins >= before.Coins + LeastPay && IsOfGrid(before) == (after.Stars > before.Stars)
        && after == before with
        {
            Level = before.Level + 1,
            Coins = after.Coins,
            Gems = before.Gems + BonusPopup.GemsOfWin,
            Stars = after.Stars,
            Pig = after.Pig,
            Streak = IsOfGrid(before) ? Math.Max(after.Streak, 1) : before.Streak,
        };

    /// <summary>
    /// Callers pass the stock from before the step, since a win raises the level and the next one
    /// may lie on another board.
    /// </summary>
    private static bool IsOfGrid(Stock stock) => LevelRoad.BoardOf(stock.Level) is LevelBoard.Grid;

    /// <summary>
    /// Plays one level to its win. Each name is said before its step, and Await then holds the next
    /// one back until the game has settled.
    /// </summary>
    private static void PlayLevel(Board board, Action<string> say)
    {
        say("enters");
        board.Enter();
        Await(board.IsReady);
        say("moves");
        board.Move();
        Await(board.IsReady);
        say("runs out");
        // With one move left, the next move either wins or uses up the last one.
        board.SetMoves(1);
        board.Move();
        // Three ends are possible: a win, the offer of moves for gems, or the AddFiveStep fully
        // shown. While no AddFiveStep exists its test gives null, which is not false, so the wait
        // goes on.
        Await(static () => LevelDeal.Won is not null || World.First<PopupGameOutOfMoves>() is not null || World.First<AddFiveStep>()?.IsShowingOrHiding() is false);
        if (LevelDeal.Won is null)
        {
            say("is helped on");
            // Whichever of the two is there gets the call; the null checks skip the other. The
            // price is off the gems in memory when "wins" is said, which is why its rule adds
            // FullPrice back for a level that is lost.
            World.First<PopupGameOutOfMoves>()?.ContinueWithGem();
            World.First<AddFiveStep>()?.OnAdd5Moves();
            Await(board.IsReady);
            say("wins");
            board.MeetGoals();
            Await(static () => LevelDeal.Won is not null);
        }
        say("celebrates");
        // Pressing has to wait until the popup's continue group takes touches, not just until the
        // popup exists.
        Await(static () => World.First<PopupGameWin>()?.ContinueGroup.BlocksTouches is true);
        World.First<PopupGameWin>()!.OnPressContinue();
        Await(static () => World.First<PopupGameWin>() is null);
        PopupSystem.Instance!.CloseAllPopupsImmediately();
    }

    /// <summary>
    /// Steps the world until the condition holds, testing it first, so one that is met already
    /// costs no step. After 20,000 steps the exception ends the child, and DoomedGame.Kill reports
    /// it if it is still waiting for a line.
    /// </summary>
    private static void Await(Func<bool> condition)
    {
        for (var i = 0; i < Patience; i++)
        {
            if (condition()) return;
            World.Step();
        }
        throw new TimeoutException($"Level {PlayerData.GetLevel()} does not go on, {(LevelDeal.Won is null ? "and is not won" : "but is won")}");
    }

    /// <summary>How a level of one board is played from outside.</summary>
    private sealed record Board(Action Enter, Func<bool> IsReady, Action Move, Action<int> SetMoves, Action MeetGoals)
    {
        /// <summary>
        /// SetMoves shifts limit_Move by the difference to LimitMove: with 18 left and 1 wanted, it
        /// adds -17.
        /// </summary>
        private static readonly Board Jellies = new(
            EnterWithBomb,
            static () => MatchManager.Instance is { m_CSD: not null, TakesTouches: true } && PopupSystem.Instance?.IsShowingPopup() is false,
            static () =>
            {
                var (from, to) = SensiblePlayer.Choose();
                MatchManager.Instance.Switching(from, to);
            },
            static moves => MatchManager.Instance.m_CSD.limit_Move += moves - MatchManager.Instance.m_CSD.LimitMove,
            static () =>
            {
                // Hands in the whole remaining count of each open goal at once.
                foreach (var goal in MissionManager.Instance.List_MsInfo_PC.Where(static goal => goal.count > 0))
                    MissionManager.Instance.MissionApply(null, goal.type, goal.kind, goal.count);
                MatchManager.Instance.SetStep(StepType.Mission);
            });

        private static readonly Board Chips = new(
            EnterWithBomb,
            static () => GameMain.main is { canSwap: true, isBonusTime: false } && ControlAssistant.MayAct(),
            static () =>
            {
                // When no move is found the pattern does not match and nothing is drawn.
                if (TrayPlayer.Choose() is var (chip, side)) ControlAssistant.Draw(chip, side);
            },
            static moves => GameMain.main.MoveCount = moves,
            static () =>
            {
                // Lowers a goal again and again until it is no longer needed, so the loop relies
                // on DecreaseCollect making progress.
                foreach (var goal in Enum.GetValues<CollectBlockType>().Where(static goal => GameMain.main.IdNeedCollected((int)goal)))
                    while (GameMain.main.IdNeedCollected((int)goal)) GameMain.main.DecreaseCollect(goal, countPrevValue: true);
            });

        private static readonly Board Grid = new(
            static () =>
            {
                var game = GameManager_N.Instance!;
                // The booster is selected before the scene is entered; this board takes a stripe
                // where the others take a bomb.
                game.AddSelectedStatrProp(StartPropType.Stripe, 1);
                game.GotoLevelScene(PlayerData.GetLevel(), extraMoves: false);
            },
            static () => LevelController.current is { PlayStep: LevelPlayStep.Playing } level && level.IsOperatable(),
            static () =>
            {
                // The poorest move: a good one could win the level at once, with the pieces that were brought along.
                var level = LevelController.current!;
                if (Engine.Instance!.GetAllSwapablePairs(level.level.currGrid.activeRange)?.MinBy(GridPlayer.WorthOf) is { } move) level.Swap(move.activeCell, move.passiveCell);
            },
            static moves => LevelController.current!.level.moves = moves,
            static () => LevelController.current!.CheatShowJammingWin());

        /// <summary>
        /// Anything but Jellies and Chips is played as Grid.
        /// </summary>
        public static Board Of(LevelBoard board) => board switch { LevelBoard.Jellies => Jellies, LevelBoard.Chips => Chips, _ => Grid };

        private static void EnterWithBomb()
        {
            if (Camera.Main is null) _ = new SceneObject("Camera", new Transform { Position = new(0, 0, -50) }) { new Camera() };
            var start = PopupSystem.GetOpenBuilder().SetType(PopupType.PopupGameStart).Open<PopupGameStart>()!;
            start.OnBoosterPressed((int)HeadStartBoosterType.Bomb);
            // The delegate is taken from the popup before that is closed, and called only after
            // the level's scene has been loaded and two steps have passed.
            var give = start.GiveBoosters;
            PopupSystem.Instance!.CloseAllPopupsImmediately();
            Scenes.Load(LoadSceneUtility.Match3SceneName);
            World.Step();
            World.Step();
            give();
        }
    }

    /// <summary>All that levels give and take.</summary>
    private readonly record struct Stock(int Level, int Coins, int Gems, int Stars, int Lives, int Boosters, int Pig, int Streak)
    {
        /// <summary>
        /// Reads the live models: the running game's in the child, the freshly loaded ones in the
        /// parent. Both kinds of boosters go into one number, and the streak is the sum over all
        /// activity runs.
        /// </summary>
        public static Stock Count() => new(
            Player.match3Data.level,
            Player.cointCount,
            Player.gemCount,
            UserModel.Current!.StarInfo.Star,
            Player.stamina.count,
            Player.match3Data.headStartBoosterCounts.Sum() + UserModel.Current.GetStartProp(StartPropType.Stripe, correct: true),
            Player.piggyBankData.gemCount,
            UserModel.Current.GetDataModel<ActivityUserDataModel>()!.Data.Members().Sum(static run => run.Value.GetInt("streakCount")));

        /// <summary>Reads a line that was said before a step.</summary>
        public static (string Step, Stock Before) Read(string line)
        {
            // Undoes what Play and ToString wrote: "moves: 101 0 100000 0 3 1000 0 0" gives
            // "moves" and level 101 with 100000 gems, 3 lives and 1000 boosters. A step name may
            // hold spaces, but no colon with a space after it.
            var (step, numbers) = (line.Split(": ")[0], line.Split(": ")[1].Split(' ').Select(static number => int.Parse(number, CultureInfo.InvariantCulture)).ToArray());
            return (step, new(numbers[0], numbers[1], numbers[2], numbers[3], numbers[4], numbers[5], numbers[6], numbers[7]));
        }

        /// <summary>
        /// The order must be that of the constructor, as Read fills the fields by position.
        /// </summary>
        public override string ToString() => $"{Level} {Coins} {Gems} {Stars} {Lives} {Boosters} {Pig} {Streak}";
    }
}
