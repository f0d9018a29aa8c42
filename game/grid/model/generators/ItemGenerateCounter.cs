/*
 * Keeps three tallies by prototype: what fell in this round, what fell in during the level, and
 * what lies on the board. Setup opens a round by clearing the first and counting the board anew;
 * CountEP then adds each new piece to the first two. The board is searched just for prototypes
 * that were registered, so conditions with a board limit have to register theirs beforehand.
 */
namespace Velvet.GridCore;

/// <summary>Counts what fell in during a round and a level, and what lies on the board.</summary>
public sealed class ItemGenerateCounter
{
    private readonly Dictionary<ElementPrototype, int> roundGeneCount = [];
    private readonly Dictionary<ElementPrototype, int> totalGeneCount = [];
    private readonly Dictionary<ElementPrototype, int> countsOnBoard = [];
    private readonly Dictionary<ElementType, ElementPrototype> relyOnElementTypeCounter = [];
    private readonly List<ElementPrototype> counted = [];

    public ItemGenerateCounter()
    {
        foreach (var kind in PieceKinds.All)
        {
            // A kind that falls in for the sake of another type gets that type registered, so that
            // GetBoardRelyOnCounts can tell whether any of it is there.
            if (kind.FallsInFor is not ElementType.None and var needed)
                RegisterCountsOnBoard(relyOnElementTypeCounter[needed] = ElementPrototype.Create(needed, ElementColor.None, 0, 1));
        }
    }

    public int SpawnTotalThisRound { get; private set; }

    public void Setup(bool swapDoneThisRound)
    {
        SpawnTotalThisRound = 0;
        CleanRoundBasedCounts();
        GetElementsCountOnBoard();
    }

    public int RoundCount(ElementPrototype ep) => roundGeneCount.GetValueOrDefault(ep);
    public int TotalCount(ElementPrototype ep) => totalGeneCount.GetValueOrDefault(ep);
    /// <summary>
    /// A prototype that was never registered reads as 0, just like one that is missing on the
    /// board.
    /// </summary>
    public int BoardCount(ElementPrototype ep) => countsOnBoard.GetValueOrDefault(ep);

    /// <summary>One more is about to fall in.</summary>
    public void RaiseBoardCount(ElementPrototype ep) => countsOnBoard[ep] = BoardCount(ep) + 1;

    public void CountEP(ElementPrototype ep)
    {
        SpawnTotalThisRound++;
        // A piece also counts for the prototypes along its CountedEp chain: with one link, two
        // prototypes rise by 1, yet SpawnTotalThisRound rises by 1 in all.
        for (var prototype = ep; prototype is not null; prototype = prototype.CountedEp) CountPrototype(prototype);
    }

    public void CountPrototype(ElementPrototype ep)
    {
        roundGeneCount[ep] = RoundCount(ep) + 1;
        totalGeneCount[ep] = TotalCount(ep) + 1;
    }

    public void RegisterCountsOnBoard(ElementPrototype proto)
    {
        // Registering twice is harmless: TryAdd keeps the count and the list gets no second entry.
        if (countsOnBoard.TryAdd(proto, 0)) counted.Add(proto);
    }

    public void RegisterAllElementPrototypes(List<ElementPrototype> list)
    {
        foreach (var prototype in list) roundGeneCount[prototype] = totalGeneCount[prototype] = 0;
    }

    /// <summary>How many there are of what a piece needs; -1 when it needs nothing.</summary>
    public int GetBoardRelyOnCounts(ElementPrototype? ep) =>
        ep is not null && relyOnElementTypeCounter.TryGetValue(PieceKinds.Of(ep.Type).FallsInFor, out var needed) ? BoardCount(needed) : -1;

    public void CleanRoundBasedCounts()
    {
        // Just the values of keys already there are written, so the enumeration stays valid;
        // adding a key in this loop would break it.
        foreach (var prototype in roundGeneCount.Keys) roundGeneCount[prototype] = 0;
    }

    public void GetElementsCountOnBoard()
    {
        // Without a grid the earlier board counts stay as they are.
        if (LevelController.Current?.level?.currGrid is not { } grid) return;
        foreach (var prototype in counted)
        {
            var color = prototype.IsNotSpawnable ? ElementColor.None : prototype.Color;
            countsOnBoard[prototype] = Engine.GetActiveCells(grid, prototype.Type, color, false, int.MaxValue)?.Length ?? 0;
        }
    }
}
