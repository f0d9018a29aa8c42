using Velvet.BoardCore;

namespace Velvet.Tools.Balance;

/// <summary>
/// How a game went: the moves it took, none when it was not won, how often no move was left, how many cells had no piece at its end,
/// and the moments at which the board was ready for a move.
/// </summary>
public readonly record struct GameResult(int? Moves, int Shuffles, int Holes, IReadOnlyList<float> Rests);

/// <summary>Plays one stage to its end in a world without a window.</summary>
public static class StageGame
{
    /// <summary>Steps within which any turn has to come to rest.</summary>
    private const int LongestTurn = 6000;

    /// <summary>Who needs more moves has lost.</summary>
    private const int MostMoves = 45;

    private static MatchManager Match => MatchManager.Instance;

    /// <summary>Plays on past the stage's own moves, so that the answer tells how any number of them would do.</summary>
    public static GameResult Play(Stage stage, int seed)
    {
        stage.limit_Move = MostMoves;
        World.Begin(seed);
        _ = new SceneObject("Camera", new Transform { LocalPosition = new(0, 0, -50) }) { new Camera() };
        BoardStage.Build();
        World.Step();
        World.Step();
        Match.StartGame(stage);
        var shuffles = 0;
        var rests = new List<float>();
        while (AwaitTurn(ref shuffles))
        {
            rests.Add(Clock.Now);
            if (Match.m_ListBoard.Find(static cell => cell.m_Item is { } item && (item.m_Board != cell || !item.Owner.ActiveInScene)) is { } odd)
                throw new InvalidOperationException($"the piece on ({odd.X}, {odd.Y}) is not there");
            var (from, to) = SensiblePlayer.Choose();
            Match.Switching(from, to);
        }
        return new(
            MissionManager.Instance.CheckMissionClear() ? MostMoves - stage.LimitMove : null,
            shuffles,
            Match.m_ListBoard.Count(static cell => cell.m_DefaultPanel is not null && cell.IsNowItemEmpty),
            rests);
    }

    /// <summary>False when the level is over.</summary>
    private static bool AwaitTurn(ref int shuffles)
    {
        for (var i = 0; i < LongestTurn; i++)
        {
            var before = Match.m_MatchState;
            World.Step();
            if (Match.m_MatchState == MatchState.Shuffling && before != MatchState.Shuffling) shuffles++;
            if (Match.m_MatchState is not (MatchState.PrepareGame or MatchState.Playing or MatchState.Shuffling)) return false;
            if (Match.m_StepType == StepType.Wait && MissionManager.Instance.CheckMissionFail()) return false;
            if (Match.TakesTouches) return true;
        }
        var busy = Match.m_ListBoard.Where(static cell => !cell.IsQuiet).Select(static cell => $"({cell.X}, {cell.Y})");
        throw new TimeoutException($"the board never comes to rest: {Match.m_StepType}, {string.Join(' ', busy)}");
    }
}
