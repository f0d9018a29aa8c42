/*
 * Plays a stage in which the pieces are replaced by random specials and then all burst, and begins
 * again whenever the match takes touches. StepTimes drives Step and reads the number of rounds
 * through the lambda, so the counter must go up once for each blast.
 */
using Velvet.BoardCore;

namespace Velvet.Desktop.Bench.Rows;

/// <summary>A level in which every piece is a special, and all of them go off, again and again: what nearly every step stays below.</summary>
internal sealed class BlastsRow : IBenchRow
{
    private const int Level = 1;
    private const int Endless = 1_000_000;

    private static readonly ItemType[] Specials = [ItemType.Line_X, ItemType.Line_Y, ItemType.Line_C, ItemType.Bomb, ItemType.Butterfly];

    private int rounds;

    public string What => "level of specials that all go off: 99 of 100 steps, milliseconds";
    public string Goal => StepTimes.Goal;

    public Figure Measure()
    {
        World.Begin(seed: 1);
        _ = new SceneObject("Camera", new Transform { LocalPosition = new(0, 0, -50) }) { new Camera() };
        BoardStage.Build();
        World.Step();
        var stage = DataManager.LoadStage(Level)!;
        // Goals this high are not reached during the measurement, so the level does not end by
        // being won.
        foreach (var goal in stage.missionInfo) goal.count = Endless;
        MatchManager.Instance.StartGame(stage);
        return StepTimes.Measure(Step, () => rounds);
    }

    private void Step()
    {
        World.Step();
        var match = MatchManager.Instance;
        // Until the last blast has settled, a step only lets the world run on.
        if (!match.TakesTouches) return;
        foreach (var cell in match.m_ListBoard)
        {
            if (cell.m_Item is NormalItem item) cell.GenItem(Specials[RandomSource.Range(0, Specials.Length)], item.m_Color);
        }
        // A second pass, so that the whole board consists of specials before the first one goes
        // off.
        foreach (var cell in match.m_ListBoard) cell.Brust(false, 0, true, false, ItemType.None);
        match.MatchAgain();
        rounds++;
    }
}
