/*
 * Advances a digging board one line at a time. ProcessDigMoveNextLine raises currentLineDataIndex,
 * and ProcessDigBoard then shifts the cells by one step, slides the foremost line out and builds
 * the entering line from the map's Dig arrays. The index has to be raised first, because it
 * decides which map line is read. The grid changes at once while the pictures slide after it,
 * masked by the window from OpenDigWindow.
 */
using System.Collections;

namespace Velvet.ChipCore;

/// <summary>A digging level scrolls line by line through a long map.</summary>
public sealed partial class BoardManager
{
    /// <summary>
    /// Set while a line slides; a second call to ProcessDigMoveNextLine in that time ends at once.
    /// </summary>
    private bool isProcessDigBoard;

    /// <summary>Scrolls as many lines as there are to be dug now.</summary>
    public IEnumerator ProcessDigMoveNextLine()
    {
        if (isProcessDigBoard) yield break;
        do
        {
            yield return null;
            MapData.main.currentLineDataIndex++;
            // With direction 1 and a heightDig of 12, index 12 still scrolls and 13 stops. The
            // raised index is kept, so later checks go on reporting the end.
            if (DigCheckLineDataIndexEnd()) yield break;
            yield return ProcessDigBoard();
        }
        while (GameMain.main.CheckDiggingCondition());
    }

    /// <summary>Whether the map has no further line.</summary>
    public static bool DigCheckLineDataIndexEnd() => MapData.main.currentLineDataIndex > MapData.main.diggingScrollDirection switch
    {
        1 or 2 => MapData.main.heightDig,
        3 or 4 => MapData.main.widthDig,
        _ => int.MaxValue,
    };

    /// <summary>No cake is still bringing out what it held.</summary>
    public bool IsDugThrough() => !Cells().Any(static cell => cell.GetBlock() is Dig { destroying: true });

    /// <summary>How far what is to be dug reaches, from the edge where lines come in.</summary>
    public int SearchHighestDigBlock()
    {
        // Zero has two meanings: nothing to dig, or dig blocks only in the line at the entering
        // edge.
        var highest = 0;
        foreach (var cell in Cells())
        {
            if (!IsDigBlock(cell.x, cell.y)) continue;
            // With direction 2 and a height of 9, a block at y 6 counts as 2.
            highest = int.Max(highest, MapData.main.diggingScrollDirection switch
            {
                1 => cell.y,
                2 => height - 1 - cell.y,
                3 => cell.x,
                4 => width - 1 - cell.x,
                _ => 0,
            });
        }
        return highest;
    }

    /// <summary>
    /// Relies on the order of IBlockType: a value inserted within either range counts as something
    /// to dig.
    /// </summary>
    private bool IsDigBlock(int x, int y) =>
        boardData.blocks[x, y] is >= IBlockType.Digging_HP1 and <= IBlockType.Digging_HP3_Bomb3 or >= IBlockType.Digging_HP1_Treasure_G1 and <= IBlockType.Digging_HP3_Treasure_G3;

    private IEnumerator ProcessDigBoard()
    {
        var level = GameMain.main;
        isProcessDigBoard = true;
        SoundSFX.PlayCap(SFXIndex.DigLine);
        var (stepX, stepY) = MapData.main.GetDiggingDirectionXYDelta();
        // Grid and board data are complete after this loop, within one frame. Generators and
        // neighbours are set only afterwards, since both depend on which cell stands where.
        foreach (var (x, y) in FrontFirst(stepX, stepY)) DigExecuteForLoopContents(x, y, stepX, stepY, level.movingSlotTime, level.movingSlotEase);
        foreach (var cell in Cells()) PutGenerator(cell);
        boardOutlineGroup!.Transform.MoveLast();
        RefreshNearSlots();
        // MoveSlot scales its time by the cube root of the distance in cells, which is 1 for a
        // single step, so this wait matches the slides.
        yield return Wait.Seconds(level.movingSlotTime);
        isProcessDigBoard = false;
    }

    /// <summary>The line that leaves comes first, so that every cell moves to a place that is free.</summary>
    private static IEnumerable<(int X, int Y)> FrontFirst(int stepX, int stepY)
    {
        // For a step of (0, 1) and a height of 9, y runs from 8 down to 0: row 8 slides off before
        // row 7 moves into it.
        for (var i = 0; i < width; i++)
            for (var j = 0; j < height; j++) yield return (stepX > 0 ? width - 1 - i : i, stepY > 0 ? height - 1 - j : j);
    }

    private void DigExecuteForLoopContents(int x, int y, int stepX, int stepY, float time, Ease ease)
    {
        // By its use here, IsInvalidCoordi is true for coordinates on the board; false means that
        // the step leads off it.
        if (!IsInvalidCoordi(x + stepX, y + stepY)) DigDestroySlot(x, y, stepX, stepY, time, ease);
        else MoveSlot(x, y, x + stepX, y + stepY, time, ease);
        // The former cell has already moved on, so its place in the entering line is free for a
        // new one.
        if (!MapData.main.DigCheckLastLine(x, y)) return;
        var (mapX, mapY) = MapData.main.TransformXYConsiderCurrentLineDataIndex(x, y);
        var cell = DigCreateSlot(x, y, mapX, mapY);
        // Starts one step outside the board. This has to come before DigCreateChip, which places
        // the chip at the cell's current position.
        cell.Transform.LocalPosition = PlaceOf(x - stepX, y - stepY);
        CompatibleCreateBlock(x, y, MapData.main.blocksDig[mapX, mapY]);
        DigCreateChip(cell, mapX, mapY);
        DigCreatePowerups(cell, mapX, mapY);
        // Comes after block, chip and powerup, because only pictures already below the cell are
        // masked.
        KeepInWindow(cell, MaskUse.Inside);
        Tween.MoveLocal(cell.Transform, PlaceOf(x, y), time).Ease(ease).Then(() => KeepInWindow(cell, MaskUse.None));
    }

    /// <summary>A board that scrolls is seen through one window, which stays where it is.</summary>
    private void OpenDigWindow()
    {
        var window = MaskWindow.Build(width * slotoffset, height * slotoffset);
        window.Transform.HangIn(slotGroup!.Transform, (PlaceOf(0, 0) + PlaceOf(width - 1, height - 1)) / 2);
    }

    /// <summary>Lines that come and go are hidden behind the frame.</summary>
    private static void KeepInWindow(Slot cell, MaskUse use)
    {
        foreach (var picture in cell.Owner.GetAllBelow<SpriteRenderer>(inactiveToo: true)) picture.MaskUse = use;
    }

    /// <summary>Slides a cell off the board.</summary>
    private void DigDestroySlot(int x, int y, int stepX, int stepY, float time, Ease ease)
    {
        if (GetSlot(x, y) is not { } cell) return;
        // The place is freed at once, though the object lives on until its slide ends.
        slots[KeyOf(x, y)] = null;
        boardData.slots[x, y] = false;
        KeepInWindow(cell, MaskUse.Inside);
        // Keeps a leaving cell from dropping or generating chips while it slides.
        foreach (var part in cell.Owner.GetAll<Component>()) if (part is SlotGravity or SlotGenerator) part.Enabled = false;
        Tween.MoveLocal(cell.Transform, PlaceOf(x + stepX, y + stepY), time).Ease(ease).Then(() => World.Destroy(cell.Owner));
    }

    /// <summary>An empty cell of the next line.</summary>
    private Slot DigCreateSlot(int x, int y, int mapX, int mapY)
    {
        var level = MapData.main;
        // The board data is filled first, as the cell takes its rock candy, drop direction and
        // drop lock from there before Initialize.
        boardData.slots[x, y] = true;
        boardData.rockCandyTile[x, y] = level.rockCandyTileDig[mapX, mapY];
        (boardData.dropDirection[x, y], boardData.dropLock[x, y]) = (level.dropDirectionDig[mapX, mapY], level.dropLockDig[mapX, mapY]);
        (boardData.param1[x, y], boardData.param2[x, y]) = (level.param1Dig[mapX, mapY], level.param2Dig[mapX, mapY]);
        var cell = NewSlot(x, y, "SlotEmpty");
        // Map coordinates keep the chequered pattern running on across lines: (3, 4) gives 1 and
        // (3, 5) gives 0, whichever board row they enter.
        cell.SetSlotBackground((mapX + mapY) % 2);
        cell.GenerateRockCandy(boardData.rockCandyTile[x, y]);
        cell.DropDir = boardData.dropDirection[x, y];
        cell.DropLock = boardData.dropLock[x, y];
        cell.Initialize();
        return cell;
    }

    /// <summary>Blocks that hold a chip always get one.</summary>
    private void DigCreateChip(Slot cell, int mapX, int mapY)
    {
        var (block, code) = (MapData.main.blocksDig[mapX, mapY], MapData.main.chipsDig[mapX, mapY]);
        // Lifts a negative code to 0 for these blocks. Any other block leaves the cell without a
        // chip.
        if (MapData.IsBlockTypeIncludingChip(block)) code = int.Max(code, 0);
        else if (block != IBlockType.None) return;
        // The code only decides whether a chip appears; its value is not handed on.
        if (BeginsWithChip(code)) GetNewSimpleChip(cell.x, cell.y, cell.Transform.Position);
    }

    private void DigCreatePowerups(Slot cell, int mapX, int mapY)
    {
        if (MapData.main.powerUpsDig[mapX, mapY] is > Powerup.None and var power) AddPowerup(cell.x, cell.y, power, -1);
    }
}
