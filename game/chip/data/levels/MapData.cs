namespace Velvet.ChipCore;

/// <summary>
/// A level in play: its goals, moves, options and boards. The static side holds the level tables. The level's table entry is parsed
/// whenever one is made, so a level can be changed by its play.
/// </summary>
public sealed partial class MapData
{
    public const int MaxWidth = 9;
    public const int MaxHeight = 9;
    public const int MaxBlockColor = 6;

    /// <summary>Goals of a level.</summary>
    public const int MaxCollect = 4;

    /// <summary>Chips that a generator drops in turn.</summary>
    public const int MaxDropList = 7;

    /// <summary>Chips that a special generator draws from.</summary>
    public const int MaxDropProbList = 27;

    public const int MaxKindOfBringDown = 3;
    public const int MaxBossThrowBlockCount = 6;

    private static MapData? current;

    /// <summary>What the opponent of a duel throws onto the board, and how often.</summary>
    public IBlockType[] bossThrowObsLists =
    [
        IBlockType.ChocolateJail, IBlockType.Crunky_HP1, IBlockType.Crunky_HP2, IBlockType.Crunky_HP3, IBlockType.Crow, IBlockType.MagicalCrow,
    ];

    public int[] bossThrowObsProbs = new int[MaxBossThrowBlockCount];

    public MapDataCollectBlock[] collectBlocks = NewGoals();

    /// <summary>The board in play, and how many lines were dug on it.</summary>
    public int currentBoardDataIndex;

    public int currentLineDataIndex;

    /// <summary>How often each kind of thing to bring down comes.</summary>
    public int[] dropBringDownProb = [33, 33, 34];

    /// <summary>The same as a list to draw from, made when a board is prepared.</summary>
    public List<int> dropRandomBringDown = [];

    public int gid = 1;

    /// <summary>No level table was there when the level was made.</summary>
    public bool isNewLevel;

    /// <summary>Things to bring down that lie on the board at once.</summary>
    public int keepShowBringDownObjectCount = 3;

    public int levelMode;
    public List<MapBoardData> listBoardData = [new()];
    public int moveCount = 30;
    public int orgMoveCount = 30;
    public int reducingMoveCount;
    public GoalTarget target = GoalTarget.Score;

    /// <summary>How many layers most pieces of a goal have when the level begins, once somebody has asked.</summary>
    public readonly Dictionary<CollectBlockType, int> usualLayers = [];

    static MapData() => World.OnReset(() =>
    {
        current = null;
        dicServerGameData = [];
        dicArrayServerMapData = [];
    });

    /// <summary>A blank level.</summary>
    public MapData() { }

    /// <summary>The level in play; a blank one before any was chosen.</summary>
    public static MapData main
    {
        get => current ??= new();
        set => current = value;
    }

    public int SubMapCount => listBoardData.Count;

    /// <summary>The board in play. A level never lacks one.</summary>
    public MapBoardData CurrentMapBoardData
    {
        get
        {
            if (listBoardData.Count == 0) listBoardData.Add(new() { isNewMap = true });
            return currentBoardDataIndex < listBoardData.Count ? listBoardData[currentBoardDataIndex] : listBoardData[0];
        }
    }

    /// <summary>Makes it a blank level again.</summary>
    public void Reset()
    {
        moveCount = orgMoveCount = 30;
        reducingMoveCount = 0;
        target = GoalTarget.Score;
        dropBringDownProb = [33, 33, 34];
        collectBlocks = NewGoals();
        listBoardData = [new()];
        usualLayers.Clear();
        currentBoardDataIndex = currentLineDataIndex = 0;
    }

    /// <summary>How many gingermen are to be freed.</summary>
    public int GetRescueGingerManCount() => collectBlocks.FirstOrDefault(static goal => goal.blockType == "RB")?.count ?? 0;

    private static MapDataCollectBlock[] NewGoals() => [new(), new(), new(), new()];
}
