namespace Velvet.BoardCore;

/// <summary>
/// A level as it is stored: its fields are the file, in this order and under these names. Lists of cells run row by row from the upper left.
/// A running level counts down in its own copy.
/// </summary>
public sealed class Stage
{
    /// <summary>For each cell the sides from which it receives pieces, the one that it begins with first.</summary>
    public List<DROP_DIR[]> DropDirs = [];

    /// <summary>The stage brings its own directions; without it everything falls down.</summary>
    public bool isUseGravity;
    public Pannels[] panels = Filled(MatchDefine.Cells, static () => new Pannels());
    public ItemType[] items = new ItemType[MatchDefine.Cells];
    public ColorType[] colors = new ColorType[MatchDefine.Cells];

    /// <summary>Cells whose pieces pulse when the player first gets control.</summary>
    public List<int> focus = [];

    // Columns whose top cells spawn pieces of a kind.
    public bool[] defaultSpawnLine = new bool[MatchDefine.MaxX];
    public bool[] foodSpawnLine = new bool[MatchDefine.MaxX];
    public bool[] SpiralSpawnLine = new bool[MatchDefine.MaxX];
    public bool[] DonutSpawnLine = new bool[MatchDefine.MaxX];
    public bool[] TimeBombSpawnLine = new bool[MatchDefine.MaxX];
    public bool[] MysterySpawnLine = new bool[MatchDefine.MaxX];
    public bool[] ChameleonSpawnLine = new bool[MatchDefine.MaxX];
    public bool[] KeySpawnLine = new bool[MatchDefine.MaxX];

    // The same for rows. The game reads only the first of these lists, and only when the stage has directions of its own.
    public bool[] defaultSpawnLineY = AllRows();
    public bool[] foodSpawnLineY = AllRows();
    public bool[] SpiralSpawnLineY = AllRows();
    public bool[] DonutSpawnLineY = AllRows();
    public bool[] TimeBombSpawnLineY = AllRows();
    public bool[] MysterySpawnLineY = AllRows();
    public bool[] ChameleonSpawnLineY = AllRows();
    public bool[] KeySpawnLineY = AllRows();

    /// <summary>Which colours are dealt, from red to orange.</summary>
    public bool[] appearColor = new bool[MatchDefine.MaxColor];
    public long scoreStar1;
    public long scoreStar2;
    public long scoreStar3;

    /// <summary>Moves left, before the player's reduction.</summary>
    public int limit_Move;
    public MissionType missionType;
    public bool isOrderNMission;
    public bool isOrderSMission;
    public bool isWaferMission;
    public bool isFoodMission;
    public bool isBearMission;
    public bool isIceCreamMission;
    public bool isJamMission;
    public bool isScoreMission;
    public List<MissionInfo> missionInfo = [];

    // Of a kind at most "MaxExist" live on the board, a wave comes "Interval" moves after the last one,
    // and once "MinExist" live it ends after "SpawnCnt" pieces.
    public int food_MaxExist;
    public int food_Interval;
    public int food_SpawnCnt;
    public int Spiral_MinExist;
    public int Spiral_MaxExist;
    public int Spiral_Interval;
    public int Spiral_SpawnCnt;
    public int Donut_MinExist;
    public int Donut_MaxExist;
    public int Donut_Interval;
    public int Donut_SpawnCnt;
    public int TimeBomb_MinExist;
    public int TimeBomb_MaxExist;
    public int TimeBomb_Interval;
    public int TimeBomb_SpawnCnt;

    /// <summary>What a new time bomb counts down from.</summary>
    public int TimeBomb_FirstCount = 15;
    public int Bear_MaxExist;
    public int Bear_Interval;
    public int IceCream_Interval = 1;
    public int IceCreamCreator_Interval = 1;
    public MysterySettingType Mystery_SettingType;
    public int Mystery_MinExist;
    public int Mystery_MaxExist;
    public int Mystery_Interval;
    public int Mystery_SpawnCnt;
    public int Chameleon_MinExist;
    public int Chameleon_MaxExist;
    public int Chameleon_Interval;
    public int Chameleon_SpawnCnt;
    public int Key_MinExist;
    public int Key_MaxExist;
    public int Key_Interval;
    public int Key_SpawnCnt;
    public S_TreeSettingType S_Tree_SettingType;

    /// <summary>What a tree of four cells throws onto the board.</summary>
    public ItemType[] JewelTreeItem = Filled(4, static () => ItemType.Line_X);
    public ColorType[] JewelTreeItemColor = Filled(4, static () => ColorType.Rnd);

    /// <summary>Moves that the player sees and has.</summary>
    public int LimitMove => limit_Move - (PlayerData.current?.giam_limitmove ?? 0);

    /// <summary>Lets everything fall down.</summary>
    public void CreateGravity() => DropDirs = [.. Filled(MatchDefine.Cells, static () => new[] { DROP_DIR.U })];

    /// <summary>Stages that let everything fall down are written without rows, which means all of them.</summary>
    public void FillRows()
    {
        defaultSpawnLineY ??= AllRows();
        foodSpawnLineY ??= AllRows();
        SpiralSpawnLineY ??= AllRows();
        DonutSpawnLineY ??= AllRows();
        TimeBombSpawnLineY ??= AllRows();
        MysterySpawnLineY ??= AllRows();
        ChameleonSpawnLineY ??= AllRows();
        KeySpawnLineY ??= AllRows();
    }

    /// <summary>Leaves out what <see cref="FillRows"/> brings back.</summary>
    public void DropRows()
    {
        defaultSpawnLineY = foodSpawnLineY = SpiralSpawnLineY = DonutSpawnLineY = null!;
        TimeBombSpawnLineY = MysterySpawnLineY = ChameleonSpawnLineY = KeySpawnLineY = null!;
    }

    private static bool[] AllRows() => Filled(MatchDefine.MaxY, static () => true);

    private static T[] Filled<T>(int count, Func<T> make) => [.. Enumerable.Range(0, count).Select(_ => make())];
}
