/*
 * Turns the level's targets into mode types, and tells from those modes whether a range of cells
 * is finished. InitLevelMode starts a fresh modeInfo and fills it goal by goal; the range checks
 * read it, so their answers fit the goals only after it has run.
 */
namespace Velvet.GridCore;

/// <summary>What the level is about, and when an area of its board is done.</summary>
public sealed partial class LevelController
{
    private static readonly Dictionary<(ItemType_N, int), LevelModeType> ModesOfGoals = new()
    {
        [(ItemType_N.Collection, (int)CollectionType.Mice)] = LevelModeType.FindMice,
        [(ItemType_N.Collection, (int)CollectionType.Antique)] = LevelModeType.FindAntique,
        [(ItemType_N.Collection, (int)CollectionType.ToyUnicorn)] = LevelModeType.FindEnvelope,
        [(ItemType_N.Element, (int)ElementType.MusicNote)] = LevelModeType.ExitMusicNote,
        [(ItemType_N.Element, (int)ElementType.Door)] = LevelModeType.DoorAndKey,
        [(ItemType_N.Element, (int)ElementType.CuckooClock)] = LevelModeType.CollectCuckooClock,
        [(ItemType_N.Element, (int)ElementType.TrainCarriage)] = LevelModeType.ToyTrain,
        [(ItemType_N.Jam, 0)] = LevelModeType.SprawlJam,
    };

    /// <summary>Whether the camera can go on: all notes are out, all letters found, or jam lies everywhere.</summary>
    public bool TargetCompeleteCurrentScreen() => TargetCompeleteInRange(level.currGrid.activeRange);

    /// <summary>
    /// False when the level has none of the four modes below, however empty the range is. Otherwise
    /// each cell must satisfy all modes present: with notes and jam together, a jammed cell that
    /// still holds a note keeps the range open.
    /// </summary>
    public bool TargetCompeleteInRange(GridRange range)
    {
        LevelModeType[] modes =
        [
            .. new[] { LevelModeType.ExitMusicNote, LevelModeType.FindEnvelope, LevelModeType.SprawlJam, LevelModeType.FindTreasure }.Where(modeInfo.HasType),
        ];
        return modes.Length > 0 && level.currGrid.AllCells(range).All(cell => modes.All(mode => IsDone(cell, mode)));
    }

    /// <summary>
    /// A letter counts as found once its cell has lost either the collection or the addition over
    /// it. Cells that cannot take jam don't hold up a jam level.
    /// </summary>
    private static bool IsDone(CellModel cell, LevelModeType mode) => mode switch
    {
        LevelModeType.ExitMusicNote => cell.element is not { type: ElementType.MusicNote },
        LevelModeType.FindEnvelope => !(cell.HasCollection() && cell.HasAddition()),
        LevelModeType.SprawlJam => cell.hasJam || !cell.CanJam,
        LevelModeType.FindTreasure => cell.element is not { type: ElementType.Waffle, subType: 1 },
        _ => true,
    };

    private void InitLevelMode()
    {
        modeInfo = new();
        foreach (var goal in level.targets) AddModesOf(goal);
        foreach (var cell in level.currGrid.AllCells(level.currGrid.activeRange))
        {
            // Only ever raises the maximum: from 10, clocks of 8 and 12 leave 12.
            if (cell.element is { type: ElementType.Clock } clock && clock.subType > level.maxClockCountDownNumber)
                level.maxClockCountDownNumber = clock.subType;
        }
    }

    /// <summary>
    /// A goal in the table gets its own mode instead of CollectItems, while a red carpet gets both
    /// CollectItems and RedCarpet.
    /// </summary>
    private void AddModesOf(TargetModel goal)
    {
        if (ModesOfGoals.TryGetValue((goal.TypeN, goal.subType), out var mode)) modeInfo.AddType(mode);
        else if (goal.TypeN is ItemType_N.Element or ItemType_N.Addition) modeInfo.AddType(LevelModeType.CollectItems);
        if (goal is { TypeN: ItemType_N.Addition, subType: (int)AdditionType.RedCarpet }) modeInfo.AddType(LevelModeType.RedCarpet);
    }
}
