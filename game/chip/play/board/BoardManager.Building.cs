/*
 * Sets up a board from its record in a fixed order and clears the one before. StartBoard begins
 * with the first map, and CreateBoard removes the old board, resets the counters of GameMain and
 * then lays slots, blocks, walls, chips and powers. Later steps look up what earlier ones have put
 * into the slots, so their order can't be changed freely. RemoveBoard returns pooled objects and
 * empties the slot table.
 */
namespace Velvet.ChipCore;

/// <summary>Builds a board from its record and takes it down again.</summary>
public sealed partial class BoardManager
{
    /// <summary>Where objects that are brought down enter and leave, from the middle of the cell.</summary>
    private const float EntryHeight = 48;

    /// <summary>
    /// Keyed by cell; AddSlot gives a SlotGenerator to cells found here or in the special drops
    /// below.
    /// </summary>
    [Fresh] public Dictionary<BoardPosition, MapDataGeneratorDrop> dicGeneratorDrop { get; private set; } = [];
    [Fresh] public Dictionary<BoardPosition, MapDataGeneratorSpecialDrop> dicGeneratorSpecialDrop { get; private set; } = [];

    /// <summary>Cells at which objects that are brought down may appear.</summary>
    [Fresh] public bool[,] bringDownGenerator { get; private set; } = new bool[width, height];

    /// <summary>The bells that call the crackers down.</summary>
    [Fresh] public List<SceneObject> listCowBell { get; } = [];

    private static GoalTarget Target => MapData.main.target;

    /// <summary>The first board of the level.</summary>
    public void StartBoard()
    {
        CurrentMapIndex = 0;
        CreateBoard();
    }

    public void CreateBoard()
    {
        // The old slot group and table must go first, since GenerateSlots puts new ones in their
        // place.
        RemoveBoard();
        boardData = MapData.main.CurrentMapBoardData;
        boardData.InitForGamePlay();
        GameMain.ResetBoard();
        // The full reset belongs to the first map; going on to a later map of the level skips it.
        if (CurrentMapIndex == 0) GameMain.Reset();
        // Blocks, chips and powers find their cells through what this step stores.
        GenerateSlots();
        // Comes before the chips, because GenerateChips skips cells whose block leaves no room for
        // one.
        GenerateBlocks();
        SetYarnBlocks();
        RefreshTunnelWall();
        GenerateWalls();
        GenerateDropWalls();
        GenerateChips();
        // Comes after the chips, because a power made here takes the colour of the chip it
        // replaces.
        GeneratePowerups();
        SetRailSlot();
        ShowTeleports();
        if (Target == GoalTarget.Lanternway) GenerateLanternwayGate();
        if (Target == GoalTarget.Jelly) GenerateJelly();
        if (Target == GoalTarget.CollectCracker) GenerateMilkTileFirst();
        if (MapData.main.GetRescueGingerManCount() > 0) GenerateRescueGingerMan();
        DrawTutorialOutlineEffect();
        GameMain.main.Enabled = true;
        GameMain.main.EventCounter();
    }

    public void RemoveBoard()
    {
        AnimationAssistant.main.Release();
        RemoveTutorialOutlineEffect();
        listRailStartSlot.Clear();
        // Before the first board there is no group, and so nothing to give back.
        if (slotGroup != null)
        {
            // The pools take back their objects before the group is destroyed, so that none still
            // hanging below it is destroyed too.
            SpawnPool.Named(ChipPools.Effects).DespawnAll();
            SpawnPool.Named(ChipPools.Blocks).DespawnAll();
            // What its blocks still held is let go of before the next board begins to count.
            World.DestroyNow(slotGroup);
        }
        slotGroup = null;
        System.Array.Clear(slots);
        ObjRescueGingerMan.Clear();
    }

    private void GenerateSlots()
    {
        // The two dictionaries are copied on the next line, so adding or removing entries later
        // leaves the record alone; the entries themselves are shared with it.
        slotGroup = new("Slots", new Transform { LocalPosition = new(MiddleOffset(), 0, 0), LocalScale = FittedScale });
        (dicGeneratorDrop, dicGeneratorSpecialDrop) = (new(boardData.dicGeneratorDropBlock), new(boardData.dicGeneratorSpecialDropBlock));
        // The sum of the weights is worked out anew for each board: entries of 30 and 20 give 50.
        foreach (var special in dicGeneratorSpecialDrop.Values) special.totalProb = special.dropBlocks.Sum(static entry => entry.prob);
        bringDownGenerator = new bool[width, height];
        listCowBell.Clear();
        if (Target == GoalTarget.Digging) OpenDigWindow();
        for (var x = 0; x < width; x++)
        {
            for (var y = 0; y < height; y++)
            {
                // A Digging board has no holes: a missing slot is written into the record as
                // present with a DiggingBlank block, which GenerateBlocks then closes off.
                if (Target == GoalTarget.Digging && !boardData.slots[x, y]) (boardData.slots[x, y], boardData.blocks[x, y]) = (true, IBlockType.DiggingBlank);
                if (boardData.slots[x, y]) AddSlot(x, y);
            }
        }
        DrawBoardOutline();
        // Frames are drawn after the loop, since FrameArea asks GetSlot which cells and neighbours
        // exist.
        foreach (var area in boardData.listMovingSlot) DrawMovingSlotOutlineEffect(area);
        foreach (var area in boardData.listRotationSlot) DrawRotationSlotOutlineEffect(area);
        // Initialization waits until the whole table is filled, so a cell doesn't depend on being
        // created after its neighbours.
        foreach (var cell in Cells()) cell.Initialize();
    }

    /// <summary>Brings what is seen of the board to the middle when its empty columns differ by an odd number.</summary>
    private float MiddleOffset()
    {
        // With 1 empty column on the left and 2 on the right the difference is 1 and the board
        // shifts by half a cell; with 1 and 3 it stays. An odd difference below zero leaves -1,
        // hence the test against 0.
        var (left, right) = (EmptyColumns(fromRight: false), EmptyColumns(fromRight: true));
        return (right - left) % 2 == 0 ? 0 : slotoffset / 2;

        int EmptyColumns(bool fromRight)
        {
            // The limit of width stops the count on a board without slots before it reads outside
            // the record.
            var count = 0;
            while (count < width && Enumerable.Range(0, height).All(y => !boardData.slots[fromRight ? width - 1 - count : count, y])) count++;
            return count;
        }
    }

    private void AddSlot(int x, int y)
    {
        var cell = NewSlot(x, y, boardData.rail[x, y] ? "SlotEmptyRail" : "SlotEmpty");
        // Rail cells have their own template and get neither background nor rock candy.
        if (!boardData.rail[x, y])
        {
            // Neighbouring cells get 0 and 1 in turn, which makes a chequered pattern.
            cell.SetSlotBackground((x + y) % 2);
            cell.GenerateRockCandy(boardData.rockCandyTile[x, y]);
        }
        cell.DropDir = boardData.dropDirection[x, y];
        cell.DropLock = boardData.dropLock[x, y];
        cell.isSafeObs = boardData.safeObsSlot[x, y];
        bringDownGenerator[x, y] = boardData.bringDownGenerator[x, y];
        if (dicGeneratorDrop.ContainsKey(new(x, y)) || dicGeneratorSpecialDrop.ContainsKey(new(x, y))) cell.Add<SlotGenerator>();
        if (boardData.teleport[x, y] > 0) cell.Owner.Add(new SlotTeleport { targetID = boardData.teleport[x, y] });
        LayTracks(cell);
        // MarkWays reads the drop direction and bringDownGenerator, so both must be set above.
        MarkWays(cell);
    }

    /// <summary>An empty cell in its place.</summary>
    private Slot NewSlot(int x, int y, [Names<SceneObject>(ContentAssistant.Folder)] string template)
    {
        var item = ContentAssistant.main.GetItem(template, slotGroup!.Transform, PlaceOf(x, y));
        item.Name = $"Slot_{x}x{y}";
        var cell = item.Get<Slot>()!;
        (cell.x, cell.y) = (x, y);
        if (Target != GoalTarget.Digging) item.Add(CellTemplates.NewWindow());
        // The cell enters the table here, which is how later steps find it.
        return slots[KeyOf(x, y)] = cell;
    }

    /// <summary>Shows where objects that are brought down come from and where they go.</summary>
    private void MarkWays(Slot cell)
    {
        if (Target is not (GoalTarget.BringDown or GoalTarget.CollectCracker)) return;
        if (bringDownGenerator[cell.x, cell.y]) MarkWay(cell, "BringDownStartInfo", -1);
        if (!boardData.bringDownGoal[cell.x, cell.y]) return;
        cell.bringDownEndSlot = true;
        if (Target == GoalTarget.BringDown)
        {
            MarkWay(cell, "BringDownEndInfo", 1);
            return;
        }
        // Keeps the largest y among the goal cells.
        GameMain.main.targetCreamMilkHeight = int.Max(GameMain.main.targetCreamMilkHeight, cell.y);
        listCowBell.Add(ContentAssistant.main.GetItem("CowBell", cell.Transform, new(0, 23, 0)));
    }

    private static void MarkWay(Slot cell, [Names<SceneObject>(ContentAssistant.Folder)] string template, int downstream)
    {
        // For an entry, -1 makes the factor positive and the mark lies upstream of the cell; for
        // an exit, 1 puts it on the opposite side.
        var place = SlotGenerator.Upstream(cell.DropDir) * (-downstream * EntryHeight / slotoffset);
        var mark = ContentAssistant.main.GetItem(template, cell.Transform, place);
        // The picture is turned with the flow; a downward drop needs no turn.
        mark.Transform.LocalAngles = new(0, 0, cell.DropDir switch
        {
            DropDirection.Right => 90,
            DropDirection.Left => -90,
            DropDirection.Up => 180,
            _ => 0,
        });
    }
}
