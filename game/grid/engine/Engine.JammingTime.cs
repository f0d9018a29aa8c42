using System.Collections;

namespace Velvet.GridCore;

/// <summary>After a won level every move that is left becomes a bomb, and then all of them go off.</summary>
public sealed partial class Engine
{
    private const int CrossBombs = 5;

    /// <summary>Seconds.</summary>
    private const float ReplaceTime = 0.4f, ReplaceLead = 0.3f, MoveLag = 0.2f, FirstBombDelay = 0.6f, BombInterval = 0.3f, CollectLag = 0.1f;
    private const float GapStep = 0.15f;

    private readonly List<ElementModel> existBombs = [];

    /// <summary>What the moves that were left become, one after another.</summary>
    private readonly List<ElementModel> moveBombs = [];

    /// <summary>What the finale is going to pay, at least: for the bombs that stand there, and for those that moves become.</summary>
    public int CashOfFinale => FreeBombs().Sum(static bomb => LevelSetConfig.Current.GetBombReward((BombType)bomb.subType)) + CashOfMoves;

    /// <summary>What moves that are left are going to pay as bombs.</summary>
    public int CashOfMoves => Enumerable.Range(0, Math.Min(level.moves, Controller.GetAvailableJammingTimeCells().Count))
        .Select(BombOfMove).Sum(LevelSetConfig.Current.GetBombReward);

    /// <summary>A routine: begins the finale.</summary>
    public IEnumerator ShowGrandFinalBoom()
    {
        yield return null;
        var bombs = FreeBombs().OrderByDescending(static bomb => bomb.isColorBomb).ToList();
        Controller.topBar?.ShowCashReward();

        var jellies = Controller.GetAvailableJammingTimeCells();
        var lastBomb = 0f;
        moveBombs.Clear();
        for (var i = 0; i < Math.Min(level.moves, jellies.Count); i++)
        {
            lastBomb = MomentOf(i);
            moveBombs.Add(TurnIntoBomb(jellies[i].element!, BombOfMove(i), lastBomb));
        }
        bombs.AddRange(moveBombs);
        for (var i = 0; i < level.moves; i++) StartRoutine(ReduceMoveAndAddScore(MomentOf(i) + MoveLag));
        TriggerJammingBomb(lastBomb + FirstBombDelay, bombs);
    }

    public IEnumerator ReduceMoveAndAddScore(float delay)
    {
        yield return Wait.Seconds(delay);
        level.moves--;
    }

    /// <summary>The bombs that are left, the most rewarding first. Tells whether there are any.</summary>
    public bool FindExistBombs()
    {
        existBombs.Clear();
        existBombs.AddRange(FreeBombs().OrderByDescending(static bomb => LevelSetConfig.Current.GetBombReward((BombType)bomb.subType)));
        return existBombs.Count > 0;
    }

    /// <summary>Sets bombs off one after another.</summary>
    public void TriggerJammingBomb(float startDelay, List<ElementModel> elementBombList)
    {
        commander.AddCommand(new TriggerBombCmd([.. elementBombList], BombInterval), startDelay);
        isStable = false;
    }

    public void ReplaceElementWithEffect(ElementModel rawElement, ElementModel newElement, float animTime, float delayStart) =>
        commander.AddCommand(new JammingTimeCmd(rawElement, newElement, animTime, true, JammingTimeCmd.Source.Undefined), delayStart);

    private static BombType BombOfMove(int move) => move < CrossBombs ? BombType.Cross : BombType.Square;

    private ElementModel TurnIntoBomb(ElementModel jelly, BombType type, float moment)
    {
        var bomb = ElementModel.CreateBomb(type, jelly.color);
        Controller.OnCollectElementForCarEvent(jelly, moment + CollectLag);
        var command = new JammingTimeCmd(jelly, bomb, ReplaceTime, false, JammingTimeCmd.Source.JammingTime);
        commander.AddCommand(command, Math.Max(0, moment - ReplaceLead));
        return bomb;
    }

    /// <summary>Seconds until a move becomes a bomb: they come quicker and quicker.</summary>
    private static float MomentOf(int move)
    {
        var moment = 0f;
        for (var i = 1; i <= move; i++) moment += Math.Max(GameConfig.JAMMING_TIME_MIN_TRIGGER_INTERVAL, GameConfig.JAMMING_TIME_MAX_TRIGGER_INTERVAL - GapStep * i);
        return moment;
    }

    private IEnumerable<ElementModel> FreeBombs() =>
        board.AllCells(board.activeRange).Where(static cell => cell is { obstacle: null, element.isComplex: true }).Select(static cell => cell.element!);
}
