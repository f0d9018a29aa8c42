/*
 * Carries a board test from a stage to a board at rest. NewStage gives a plain stage that a test
 * may change, Play builds the scene and starts that stage, and Settle steps the world until the
 * player can act or the level has ended. Tests call Settle again after whatever they set off, and
 * a board that stays busy fails with a description of its busy cells.
 */
using Velvet.BoardCore;

namespace Velvet.Tests.Board;

/// <summary>Sets up stages and moves pieces without a window.</summary>
public abstract class BoardTest : GameTest
{
    protected static MatchManager Match => MatchManager.Instance;

    /// <summary>A stage of jellies in any colour with a floor everywhere; tests change what they are about.</summary>
    internal static Stage NewStage(int moves = 30)
    {
        // The goal of 999 red pieces is out of reach in ordinary play, so a level does not end by
        // being won in the middle of a test. The last colour is kept out.
        var stage = new Stage
        {
            limit_Move = moves,
            appearColor = [true, true, true, true, true, false],
            defaultSpawnLine = [.. Enumerable.Repeat(true, MatchDefine.MaxX)],
            isOrderNMission = true,
            missionInfo = { new() { type = MissionType.OrderN, kind = MissionKind.Red, count = 999 } },
        };
        Array.Fill(stage.colors, ColorType.Rnd);
        foreach (var cell in stage.panels) cell.listinfo.Add(new() { paneltype = PanelType.Default_Full });
        return stage;
    }

    /// <summary>
    /// The camera and the board must exist, and have had two steps, before the stage starts.
    /// </summary>
    protected static void Play(Stage stage)
    {
        _ = new SceneObject("Camera", new Transform { LocalPosition = new(0, 0, -50) }) { new Camera() };
        BoardStage.Build();
        Steps(2);
        Match.StartGame(stage);
        Settle();
    }

    /// <summary>Steps until it is the player's turn or the level is over.</summary>
    protected static void Settle(int most = 6000)
    {
        for (var i = 0; i < most; i++)
        {
            // Steps before it looks, so that what was set off just before the call can begin.
            World.Step();
            if (Match.m_MatchState == MatchState.Playing && Match.m_StepType == StepType.Wait && Match.TakesTouches) return;
            // A state outside these three, such as GameFail, ends the wait.
            if (Match.m_MatchState is not (MatchState.PrepareGame or MatchState.Playing or MatchState.Shuffling)) return;
            // Without moves the board may rest and still take no touches, which the first check
            // would wait for in vain.
            if (Match.m_StepType == StepType.Wait && Match.m_CSD.LimitMove <= 0) return;
        }
        var busy = Match.m_ListBoard.Where(static cell => !cell.IsQuiet).Select(Describe);
        throw new TimeoutException(
            $"The board does not come to rest: {Match.m_MatchState}, {Match.m_StepType}, abilities busy: {AbilityManager.Instance.IsBusy}; {string.Join("; ", busy)}");
    }

    /// <summary>
    /// An empty cell is described too, with nothing in place of its piece and colour.
    /// </summary>
    private static string Describe(Velvet.BoardCore.Board cell) =>
        $"({cell.X}, {cell.Y}) {cell.m_Item?.m_ItemType} {cell.m_Item?.m_Color} bursting {cell.m_ItemBrusting}, panels {cell.m_PanelBrusting_Ctn}, receiving {cell.m_DropAnim}";
}
