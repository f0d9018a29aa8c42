/*
 * Rolls a carpet left and right from the piece's cell, after a short wait. Update turns the time
 * into a distance in cells and makes the half-cell steps that are due, then moves the roll views
 * to the exact distance. The model is changed by Lay, whether or not there are views. Each Side
 * keeps its own roll, its newest carpet and its end, while elimStep is shared, so both advance in
 * step. A side that has met a blocked cell stays done, and the command ends when both are.
 */
using Velvet.Assets;

namespace Velvet.GridCore;

/// <summary>A red carpet rolls out to both sides until something is in its way.</summary>
public sealed class ElimRedCarpetRollsCmd(ElementModel element) : ElimElementCmd(element, -1)
{
    private const float TimeBeforeRolling = 0.26f;

    /// <summary>Cells a second.</summary>
    private const float RedcarpetRollSpeed = 7;
    private const float RollDepth = -0.1f;

    private readonly GridModel gridModel = Controller.level.currGrid;
    private readonly Side[] sides = [new(-1), new(1)];

    /// <summary>Half cells that have been rolled.</summary>
    private int elimStep;
    /// <summary>
    /// Counts the wait first, then starts again from 0 for the rolling.
    /// </summary>
    private float stateTime;
    private bool isRolling;

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        stateTime += deltaTime;
        if (!isRolling)
        {
            if (stateTime > TimeBeforeRolling) StartRolling();
            return;
        }
        // The roll starts in the middle of the piece's cell, so it enters cell 1 at 0.5 and
        // reaches its middle at 1. At 0.5 the loop below runs up to step 2, at 1 up to step 3; a
        // long update catches up on several steps.
        var rolled = stateTime * RedcarpetRollSpeed;
        while (elimStep < (int)(rolled * 2) + 1 && !Array.TrueForAll(sides, static side => side.IsDone)) RollHalfCell();
        foreach (var side in sides) side.Place(_element, rolled);
        if (Array.TrueForAll(sides, static side => side.IsDone)) Done();
    }

    private void StartRolling()
    {
        (isRolling, stateTime) = (true, 0);
        foreach (var side in sides)
        {
            // A side blocked right next to the piece never gets a roll.
            side.IsDone = !CanCarpet(CellAt(side, 1));
            if (!side.IsDone) side.ShowRoll(_element);
        }
        Sound?.PlaySoundRedCarpet();
        // At distance 0 both sides mean the piece's own cell, so either will do. Its carpet lies
        // there at once, without scrolling.
        if (CanCarpet(CellAt(sides[0], 0))) Lay(CellAt(sides[0], 0)!)?.SetState(RedCarpetAddition.State.Still);
        // Step 1 stands for the piece's own cell, so the next step, 2, is the first half of the
        // cell at distance 1.
        elimStep = 1;
    }

    /// <summary>A cell is covered in two halves.</summary>
    private void RollHalfCell()
    {
        elimStep++;
        var distance = elimStep / 2;
        foreach (var side in sides)
        {
            // Even steps enter a new cell, odd ones cover its second half: steps 4 and 5 both have
            // distance 2. The carpet before is finished even if the new cell turns out to be
            // blocked.
            if (elimStep % 2 == 0)
            {
                side.Latest?.ScrollDown();
                side.Latest = null;
                side.IsDone |= !CanCarpet(CellAt(side, distance));
                if (!side.IsDone) Cover(side, CellAt(side, distance)!);
            }
            else if (!side.IsDone) side.Latest?.ScrollPart2(side.Way > 0);
        }
    }

    private void Cover(Side side, CellModel cell)
    {
        // A cell that already has a red carpet is passed without a new one, but its piece still
        // jumps.
        if (!cell.HasAddition())
        {
            side.Latest = Lay(cell);
            side.Latest?.BeginScroll();
        }
        Jump(cell, toLeft: side.Way < 0);
    }

    /// <summary>The roll passes below a piece and what holds it.</summary>
    private static void Jump(CellModel cell, bool toLeft)
    {
        if (GridView is not { } grid || cell.element is not { isDead: false } piece) return;
        var height = cell.HasObstacle() ? 0.5f : 1;
        grid.chainController?.GetChainViewByPos(cell.pos, cell.pos)?.ShowJump(toLeft, height, cell.pos);
        grid.GetObstacle(cell.obstacle)?.ShowJump();
        grid.GetElement(piece)?.ShowJump(toLeft, height);
    }

    private CellModel? CellAt(Side side, int distance) => gridModel.GetCellAt(_element.row, _element.col + side.Way * distance);

    /// <summary>
    /// A cell off the board is null and fails the first test, which ends the roll there.
    /// </summary>
    private static bool CanCarpet(CellModel? cell) =>
        cell is { available: true } && !cell.HasBackground() && cell.addition is null or { IsRedCarpet: true } && cell.element is null or { isSteady: false };

    /// <summary>Its view, when there are views.</summary>
    private static RedCarpetAddition? Lay(CellModel cell)
    {
        if (cell.HasAddition()) return null;
        // The model gets its carpet before any view is made, so a null result does not mean that
        // nothing was laid.
        cell.AddAddition(AdditionType.RedCarpet, 1);
        if (GridView is not { } grid || AssetUtility.CreateAddition(cell.addition!, true) is not { } view) return null;
        grid.AddItem(view);
        return view as RedCarpetAddition;
    }

    /// <summary>One of the two rolls.</summary>
    private sealed class Side(int way)
    {
        private RedCarpetMove? roll;

        public int Way => way;
        public bool IsDone { get; set; }

        /// <summary>The carpet that the roll is laying.</summary>
        public RedCarpetAddition? Latest { get; set; }

        public void ShowRoll(ElementModel piece)
        {
            if (GridView is not { } grid) return;
            var rolling = AssetUtility.InstantiatePrefab(way < 0 ? "Level/RedCarpetSmooth/RedCarpetMoveLeft" : "Level/RedCarpetSmooth/RedCarpetMoveRight");
            if (rolling == null) return;
            rolling.Transform.SetParent(grid.GetHolder(GridHolderType.RedCarpet), false);
            rolling.Transform.LocalScale = Vector3.One;
            roll = rolling.Get<RedCarpetMove>();
            Place(piece, 0);
        }

        public void Place(ElementModel piece, float rolled)
        {
            if (roll == null) return;
            // With the piece in column 4, the left roll stands at 4 - 1.5 = 2.5 after 1.5 cells.
            roll.Transform.LocalPosition = new(piece.col + way * rolled, piece.row, RollDepth);
            if (!IsDone) return;
            roll.FadeAway();
            // Forgetting the roll makes later calls return early, so it fades once.
            roll = null;
        }
    }
}
