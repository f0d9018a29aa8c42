/*
 * Turns the block kinds of a board record into block objects on cells. CompatibleCreateBlock finds
 * the row whose run holds the kind, makes the object with NewBlock, lets the row's Prepare set it
 * up, and then initializes it and gives it to the cell. Prepare also enters blocks in the lists
 * and the count of friends that this class keeps. GenerateBlocks does this for the whole board and
 * needs the slots to exist already.
 */
namespace Velvet.ChipCore;

/// <summary>Makes the blocks of a board: a row tells for a run of kinds which template they are and what they need.</summary>
public sealed partial class BoardManager
{
    /// <summary><paramref name="Template"/> and <paramref name="Prepare"/> are told the kind's place in its run.</summary>
    private sealed record BlockRow(
        IBlockType First, IBlockType Last, string Name, Func<int, string> Template, Action<BoardManager, Slot, BlockInterface, int>? Prepare = null);

    /// <summary>
    /// A run covers the enum values from First to Last inclusive, so the enum's order is part of
    /// this table: a value inserted inside a run shifts the index of those after it. In runs of
    /// threes, i / 3 gives the group and i % 3 the stage. For the Digging bombs, index 4 gives
    /// "Obstacle_D_Question_b2_lv2"; for SpriteDrink, index 7 gives colour 2 and stage 1.
    /// </summary>
    private static readonly BlockRow[] BlockRows =
    [
        new(IBlockType.ChocolateJail, IBlockType.ChocolateJail, "ChocolateJail_", static _ => "ChocolateJail"),
        new(
            IBlockType.CandyFactory_1,
            IBlockType.CandyFactory_6,
            "JamBottle_",
            static i => "Eff_jam_" + ChipColours.Letters[i],
            static (board, _, block, _) => board.listCandyFactory.Add((CandyFactory)block)),
        new(IBlockType.Crunky_HP1, IBlockType.Crunky_HP3, "Block_", static i => $"Obstacle_Crunky_lv{i + 1}"),
        new(
            IBlockType.RescueFriend,
            IBlockType.RescueFriend,
            "RescueFriend",
            static _ => "Obstacle_gingerman_idle",
            static (board, _, _, _) => board.remainRescueFriendInBoard++),
        new(IBlockType.Crow, IBlockType.Crow, "Block_", static _ => "Eff_Crow_idle", AddCrow),
        new(IBlockType.MagicalCrow, IBlockType.MagicalCrow, "Block_", static _ => "Eff_MC_idle", AddCrow),
        new(IBlockType.PastryBag, IBlockType.PastryBag, "PastryBag_", static _ => "Obstacle_pastrybag_idle", AddPastryBag),
        new(IBlockType.Digging_HP1, IBlockType.Digging_HP3, "Block_", static i => $"Obstacle_D_normal_lv{i + 1}"),
        new(IBlockType.Digging_HP1_Collect, IBlockType.Digging_HP3_Collect, "Block_", static i => $"Obstacle_D_normal_Candy_lv{i + 1}"),
        new(IBlockType.Digging_HP1_Bomb1, IBlockType.Digging_HP3_Bomb3, "Block_", static i => $"Obstacle_D_Question_b{i / 3 + 1}_lv{i % 3 + 1}"),
        new(
            IBlockType.GreenSlime,
            IBlockType.GreenSlime,
            "Slime_",
            static _ => "Obstacle_Slime_body_idle",
            static (board, _, block, _) => board.listSlime.Add((GreenSlimeParent)block)),
        new(IBlockType.DiggingBlank, IBlockType.DiggingBlank, "DigBlank_", static _ => "Obstacle_D_Blank", CloseCell),
        new(
            IBlockType.MilkCarton,
            IBlockType.MilkCarton,
            "MilkCorton_",
            static _ => "Obstacle_MilkCarton",
            static (board, _, block, _) => board.listMilkCarton.Add((MilkCarton)block)),
        new(IBlockType.Pocket, IBlockType.Pocket, "Pocket_", static _ => "Obstacle_Pocket"),
        new(
            IBlockType.Digging_HP1_Treasure_G1,
            IBlockType.Digging_HP3_Treasure_G3,
            "Block_",
            static i => $"Obstacle_D_normal_Treasure_G{i / 3 + 1}_lv{i % 3 + 1}",
            static (_, _, block, i) => block.blockType = IBlockType.Digging_HP1_Treasure_G1 + i),
        new(
            IBlockType.SpriteDrink_1_HP1,
            IBlockType.SpriteDrink_6_HP3,
            "SpriteDrink_",
            static i => "Obstacle_Sprite_Drink_" + ChipColours.Letters[i / 3],
            static (_, _, block, i) => ((SpriteDrink)block).Initialize(i / 3, i % 3)),
        new(IBlockType.NumberChocolate, IBlockType.NumberChocolate_6, "NumberChocolate_", static _ => "Obstacle_Number_Chocolate", AddNumberChocolate),
    ];

    /// <summary>
    /// This list and those below are filled by the rows' Prepare steps as blocks are made, and
    /// emptied together in ForgetBlocks.
    /// </summary>
    [Fresh] public List<CandyFactory> listCandyFactory { get; } = [];

    /// <summary>Magical ones too.</summary>
    [Fresh] public List<Crow> listCrowBlock { get; } = [];
    [Fresh] public List<PastryBag> listPastryBag { get; } = [];
    [Fresh] public List<GreenSlimeParent> listSlime { get; } = [];
    [Fresh] public List<MilkCarton> listMilkCarton { get; } = [];
    [Fresh] public List<NumberChocolateBlock> listNumberChocolate { get; } = [];
    /// <summary>
    /// Goes up by one for each RescueFriend block made, and starts from zero in GenerateBlocks.
    /// </summary>
    [Fresh] public int remainRescueFriendInBoard { get; set; }

    /// <summary>
    /// A new list of blocks must be cleared here too, or blocks of the former board would stay in
    /// it. The count of friends is not touched.
    /// </summary>
    private void ForgetBlocks()
    {
        listCandyFactory.Clear();
        listCrowBlock.Clear();
        listPastryBag.Clear();
        listSlime.Clear();
        listMilkCarton.Clear();
        listNumberChocolate.Clear();
    }

    private void GenerateBlocks()
    {
        // Comes before the loop because Prepare adds to the lists and the count.
        ForgetBlocks();
        remainRescueFriendInBoard = 0;
        foreach (var cell in Cells()) CompatibleCreateBlock(cell.x, cell.y, boardData.blocks[cell.x, cell.y]);
        // Runs once, after the last block stands, and not after each one.
        SlotGravity.Reshading();
    }

    /// <summary>Puts a block of this kind on a cell. Kinds without a row come from elsewhere.</summary>
    public void CompatibleCreateBlock(int x, int y, IBlockType type)
    {
        // The first row that fits wins. A kind without a row, or a place without a cell, ends the
        // call with nothing made.
        if (Array.Find(BlockRows, row => type >= row.First && type <= row.Last) is not { } row || GetSlot(x, y) is not { } cell) return;
        var index = type - row.First;
        var block = NewBlock<BlockInterface>(row.Template(index), row.Name, cell);
        // Prepare runs before Initialize, so a block has its colour, counts or kind from the
        // record by the time it initializes itself. The cell learns of it last.
        row.Prepare?.Invoke(this, cell, block, index);
        block.Initialize();
        cell.SetBlock(block);
    }

    /// <summary>A block that stands in a cell and still has to be set up and told to the cell.</summary>
    public static T NewBlock<T>([Names<SceneObject>(ContentAssistant.Folder)] string template, string name, Slot cell) where T : BlockInterface
    {
        var item = ContentAssistant.main.GetItem(template, cell.Transform);
        item.Name = $"{name}{cell.x}x{cell.y}";
        // The template must carry a component of type T; the next line uses it without a test.
        var block = item.Get<T>()!;
        block.slot = cell;
        return block;
    }

    /// <summary>A cord from one cell to another, for the line that joins boxes of fruits.</summary>
    public SceneObject GetNewFruitBoxDragLine(Vector3 from, Vector3 to)
    {
        // The cord is placed at the midpoint, so turning and stretching it about its own place
        // lets it reach equally far towards both ends.
        var (line, way) = (ContentAssistant.main.GetItem("FruitsBoxLine", (from + to) / 2)!, to - from);
        // It becomes a child of the slot group without leaving its place, and so is destroyed with
        // the board.
        line.Transform.SetParent(slotGroup!.Transform, keepWorld: true);
        line.Transform.LocalAngles = new(0, 0, MathF.Atan2(way.Y, way.X) * 180 / MathF.PI);
        // The length is measured in cells: a way of twice slotoffset gives a scale of 2.
        line.Transform.LocalScale = new(way.Length / slotoffset, 1, 1);
        return line;
    }

    /// <summary>
    /// Serves the rows of both Crow and MagicalCrow, so the template of either must hold a Crow or
    /// a type derived from it.
    /// </summary>
    private static void AddCrow(BoardManager board, Slot cell, BlockInterface block, int index) => board.listCrowBlock.Add((Crow)block);

    private static void AddPastryBag(BoardManager board, Slot cell, BlockInterface block, int index)
    {
        // The bag's two counts are read from param1 and param2 of the record at this cell.
        var bag = (PastryBag)block;
        (bag.makeTurnCount, bag.makeChocolateCount) = (board.boardData.param1[cell.x, cell.y], board.boardData.param2[cell.x, cell.y]);
        board.listPastryBag.Add(bag);
    }

    private static void AddNumberChocolate(BoardManager board, Slot cell, BlockInterface block, int index)
    {
        var chocolate = (NumberChocolateBlock)block;
        // Index 0 is the kind without a colour of its own and draws a random one. The others are
        // shifted by one, so index 3 gets colour 2. The plain Initialize of CompatibleCreateBlock
        // still follows.
        chocolate.Initialize(index == 0 ? board.boardData.GetRandomChip() : index - 1, board.boardData.inOrder[cell.x, cell.y]);
        board.listNumberChocolate.Add(chocolate);
    }

    /// <summary>Nothing gets in or out.</summary>
    private static void CloseCell(BoardManager board, Slot cell, BlockInterface block, int index)
    {
        // Both flags go off and walls close the straight sides. On Digging boards this is what
        // becomes of the holes that GenerateSlots fills with DiggingBlank.
        cell.canBeCrush = cell.canBeControl = false;
        foreach (var side in Utils.straightSides) cell.SetWall(side);
    }
}
