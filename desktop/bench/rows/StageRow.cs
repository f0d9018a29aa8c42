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
        for (var seed = 0; seed < Games; seed++) Play(seed);
        var start = ThreadTime.Now;
        for (var seed = 0; seed < Games; seed++) Play(seed);
        var time = (ThreadTime.Now - start) / Games;
        return new($"{time:0.000}", time <= Most);
    }

    private static void Play(int seed)
    {
        World.Begin(seed);
        _ = new SceneObject("Camera", new Transform { LocalPosition = new(0, 0, -50) }) { new Camera() };
        BoardStage.Build();
        World.Step();
        var match = MatchManager.Instance;
        match.StartGame(Stage);
        do
        {
            World.Step();
            if (match.TakesTouches) Move(match);
        }
        while (match.m_MatchState is MatchState.PrepareGame or MatchState.Playing or MatchState.Shuffling && !(match.m_StepType == StepType.Wait && match.m_CSD.LimitMove < 1));
    }

    private static void Move(MatchManager match)
    {
        var cell = match.m_ListBoard.Find(cell => match.GetCanSwitching(cell).Count > 0)!;
        match.Switching(cell.m_Item!, match.GetCanSwitching(cell)[0].m_Item!);
    }
}
