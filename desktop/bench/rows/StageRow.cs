/*
 * Plays level 12 of the jelly board without a player, as the part that WholeLevelRow times: it
 * calls Build first and then Play. Play steps the world and makes a move whenever the board takes
 * touches.
 */
using Velvet.BoardCore;

namespace Velvet.Desktop.Bench.Rows;

internal sealed class StageRow : WholeLevelRow
{
    private const int Level = 12;

    public override string What => "a whole level of the board without a window, seconds";

    protected override void Build()
    {
        _ = new SceneObject("Camera", new Transform { LocalPosition = new(0, 0, -50) }) { new Camera() };
        BoardStage.Build();
    }

    protected override void Play()
    {
        var match = MatchManager.Instance;
        match.StartGame(LevelRoad.LevelsOf(LevelBoard.Jellies)[Level - 1]);
        do
        {
            World.Step();
            if (match.TakesTouches) Move(match);
        }
        // Out of moves, the state can still be one of these three, so an empty LimitMove ends the
        // loop too, but only once the step type is Wait.
        while (match.m_MatchState is MatchState.PrepareGame or MatchState.Playing or MatchState.Shuffling
            && !(match.m_StepType == StepType.Wait && match.m_CSD.LimitMove < 1));
    }

    private static void Move(MatchManager match)
    {
        var cell = match.m_ListBoard.Find(cell => match.GetCanSwitching(cell).Count > 0)!;
        match.Switching(cell.m_Item!, match.GetCanSwitching(cell)[0].m_Item!);
    }
}
