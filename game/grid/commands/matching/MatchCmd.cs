/*
 * Clears the cells of a match in one of three ways, chosen in Start: plain elimination, mirrors
 * that blow up, or jellies that form a special piece. For the last, complexParts is set, and it
 * steers the rest: Update shows the piece after 0.1 s, and at 0.4 s Done removes the jellies'
 * views and puts the piece into its cell. In the other cases it stays null and Done merely ends
 * the command.
 */
namespace Velvet.GridCore;

/// <summary>Clears a match. When it earns a special piece, the matched jellies gather in its cell, where it then stands.</summary>
public sealed partial class MatchCmd(MatchInfo info, int score) : BaseCommand
{
    private const float SpecialTime = 0.4f;
    private const float TimeUntilSeen = 0.1f;

    /// <summary>Jellies that become the special piece; none when nothing forms.</summary>
    private List<ElementModel>? complexParts;
    private CellModel? jamSourceCell;
    private bool isGift;
    private bool isSeen;
    private float timeTotal;
    private float timeCount;

    public override void Start()
    {
        // Looked up before anything is eliminated, while the cells are still as they were matched.
        jamSourceCell = Engine.hasJamInCellArrays(info.matchCells);
        // Three cells never form a piece, even if the match names one.
        if (info.complex is not { } complex || info.matchCells.Count == 3) Eliminate(GameConfig.ELIMINATE_TIME);
        else if (info.color == ElementColor.MagicMirror) BlowUpMirrors(complex);
        else Form(info.complexFixedCell!);
        Engine.AddScore(score);
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        timeCount += deltaTime;
        // Comes before the check for the end, so even one long update shows the piece before Done
        // places it.
        if (complexParts is not null && !isSeen && timeCount >= TimeUntilSeen) ShowComplex(info.complex!);
        if (timeCount >= timeTotal) Done();
    }

    public override string ToString() => nameof(MatchCmd);

    protected override void Done()
    {
        if (complexParts is not null)
        {
            foreach (var part in complexParts) GridView?.DestroyItem(GridView.GetElement(part), true);
            info.complexFixedCell!.AddElement(info.complex!);
        }
        base.Done();
    }

    private void Eliminate(float delay)
    {
        EliminateBorders();
        timeTotal = delay;
        foreach (var cell in info.matchCells)
        {
            Engine.EliminateCell(cell, ElimSource.Match, false, jamSourceCell, null);
            Engine.SetCellRecvDelayTime(cell, delay);
        }
    }

    private void Form(CellModel place)
    {
        EliminateBorders();
        // Read before the loop, which eliminates this cell too.
        isGift = place.element?.isGift == true;
        timeTotal = SpecialTime;
        complexParts = [];
        foreach (var cell in info.matchCells)
        {
            // A jelly held by an obstacle that does not let elimination pass is hit like the rest,
            // but does not gather.
            var isPart = cell is { obstacle: null or { isPassElim: true }, element.IsJellyOrMarkedJelly: true };
            if (isPart) complexParts.Add(cell.element!);
            Engine.EliminateCell(cell, ElimSource.Match, isPart, jamSourceCell, null);
            // The place has no fixed delay: it waits, by the call below, for the piece that Done
            // adds.
            if (cell != place) Engine.SetCellRecvDelayTime(cell, SpecialTime);
        }
        foreach (var part in complexParts) Gather(part, place);
        place.WaitToReceive();
    }

    private void EliminateBorders()
    {
        foreach (var border in Engine.grid.GetRectBorders(info.matchCells, false)) Engine.EliminateBorder(border);
    }
}
