using Velvet.BoardCore;
using VelvetEngine;

namespace Velvet.Desktop.Bench.Rows;

/// <summary>A level of the board from its first step to its last move, as tools play them by the thousand.</summary>
internal sealed class StageRow : IBenchRow
{
    private const int Stage = 12;
    private const int Games = 20;
    private const double Most = 0.1;

    public string What => "a whole level of the board without a window, seconds";
    public string Goal => $"at most {Most}";

    public Figure Measure()
    {
        var time = 0d;
        // The first half only warms up.
        for (var seed = -Games; seed < Games; seed++)
        {
            var taken = Play(seed);
            if (seed >= 0) time += taken / Games;
        }
        return new($"{time:0.000}", time <= Most);
    }

    /// <summary>In a world that stands already.</summary>
    private static double Play(int seed)
    {
        World.Begin(seed);
        _ = new SceneObject("Camera", new Transform { LocalPosition = new(0, 0, -50) }) { new Camera() };
        BoardStage.Build();
        World.Step();
        var (match, start) = (MatchManager.Instance, ThreadTime.Now);
        match.StartGame(Stage);
        do
        {
            World.Step();
            if (match.TakesTouches) Move(match);
        }
        while (match.m_MatchState is MatchState.PrepareGame or MatchState.Playing or MatchState.Shuffling && !(match.m_StepType == StepType.Wait && match.m_CSD.LimitMove < 1));
        return ThreadTime.Now - start;
    }

    private static void Move(MatchManager match)
    {
        var cell = match.m_ListBoard.Find(cell => match.GetCanSwitching(cell).Count > 0)!;
        match.Switching(cell.m_Item!, match.GetCanSwitching(cell)[0].m_Item!);
    }
}
