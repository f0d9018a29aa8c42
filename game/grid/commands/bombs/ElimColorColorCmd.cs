/*
 * Sets off a board-wide blast that spreads from one cell as square rings, hit one after another as
 * time passes. The constructors fix two points: the midpoint of the pair, where the effects play,
 * and the first bomb's cell, around which the rings grow. Start only shows effects; Update waits
 * out a delay, lets StartRings measure the board and restart the clock, and then calls ElimRing
 * for each ring that is due. Done follows once the rings have passed the farthest edge and the
 * blast time is over.
 */
using Velvet.Actions;
using Velvet.Skeletons;

namespace Velvet.GridCore;

/// <summary>Two colour bombs, or the large one, clear the whole board in rings.</summary>
public sealed class ElimColorColorCmd : BaseCommand
{
    private readonly GridModel gridModel = Controller.level.currGrid;
    private readonly Grid? gridView = GridView;
    private readonly Element? colorView1;
    private readonly Element? colorView2;
    private readonly CellModel? jamSourceCell;
    private readonly float centerRow;
    private readonly float centerCol;
    private readonly int elem1Row;
    private readonly int elem1Col;

    private float timeCount;
    private bool isElimStart;
    private int maxRange;
    private int elimRange;

    public ElimColorColorCmd(ElementModel colorElem1, ElementModel colorElem2) : this(colorElem1)
    {
        colorView2 = gridView?.GetElement(colorElem2);
        (centerRow, centerCol) = ((colorElem1.row + colorElem2.row) / 2f, (colorElem1.col + colorElem2.col) / 2f);
        jamSourceCell = gridModel.GetCellAt(colorElem1.position);
    }

    /// <summary>The large bomb.</summary>
    public ElimColorColorCmd(ElementModel model)
    {
        colorView1 = gridView?.GetElement(model);
        (elem1Row, elem1Col) = (model.row, model.col);
        (centerRow, centerCol) = (model.row, model.col);
    }

    public override void Start()
    {
        Effects?.ShowColorWithColorCombination(new(centerCol, centerRow, 0));
        Effects?.ShowColorWithColorExplosion(new(centerCol, centerRow, 0));
        // Needs both views, so a single large bomb gets no fade.
        if (colorView1 != null && colorView2 != null)
        {
            colorView1.RunActions(new JxSkelFadeOut(0.25f));
            colorView2.RunActions(new JxSkelFadeOut(0.25f));
        }
        Sound?.ColorColorBombExplode();
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        timeCount += deltaTime;
        if (!isElimStart)
        {
            if (timeCount >= GameConfig.COLOR_COLOR_EXPLODE_DELAY) StartRings();
            return;
        }
        while (elimRange <= maxRange && elimRange < (int)(timeCount * GameConfig.COLOR_COLOR_EXPLODE_SPEED) + 1) ElimRing(elimRange++);
        if (elimRange > maxRange && timeCount >= GameConfig.COLOR_COLOR_EXPLODE_TIME) Done();
    }

    protected override void Done()
    {
        Controller.levelLog.bombExplode += 2;
        gridView?.DestroyItem(colorView1, true);
        gridView?.DestroyItem(colorView2, true);
        base.Done();
    }

    private void StartRings()
    {
        (isElimStart, timeCount) = (true, 0);
        // The farthest of the four edges decides: with rows and columns 0 to 8 and the bomb at row
        // 2, column 3, the distances are 2, 6, 3 and 5, so rings 0 to 6 are hit.
        var range = gridModel.activeRange;
        maxRange = Math.Max(
            Math.Max(elem1Row - range.minRow, range.maxRow - elem1Row),
            Math.Max(elem1Col - range.minCol, range.maxCol - elem1Col));
    }

    private void ElimRing(int ring)
    {
        for (var row = -ring; row <= ring; row++)
        {
            // The top and bottom rows of a ring are hit in full, the rows between only at both
            // ends: ring 2 takes 5 + 2 + 2 + 2 + 5 = 16 cells. Ring 0 counts as a full row, which
            // keeps the step at 1; a step of 0 would never end the loop.
            var apart = Math.Abs(row) == ring ? 1 : ring * 2;
            for (var col = -ring; col <= ring; col += apart) HitCell(elem1Row + row, elem1Col + col);
        }
        Engine.StartSideEliminate();
    }

    /// <summary>All cells open for new pieces together.</summary>
    private void HitCell(int row, int col)
    {
        if (gridModel.GetActiveCellAt(row, col) is not { } cell) return;
        Engine.EliminateCell(cell, ElimSource.Bomb, false, jamSourceCell, null);
        // The later a cell is hit, the shorter its delay, so hit time plus delay always comes to
        // COLOR_COLOR_EXPLODE_TIME.
        Engine.SetCellRecvDelayTime(cell, GameConfig.COLOR_COLOR_EXPLODE_TIME - timeCount);
    }
}
