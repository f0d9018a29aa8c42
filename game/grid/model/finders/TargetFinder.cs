namespace Velvet.GridCore;

/// <summary>Rates cells for fish and fireworks, which fly to the best ones.</summary>
public class TargetFinder
{
    public const int FORCED_TARGET = 1000;
    public const int COLLECT_TARGET = 900;
    public const int SPRAW_JAM = 900;
    public const int FIND_TOYS = 900;
    public const int OBSTALCES_OVER_MUSICNOTE = 900;
    public const int CELL_TOWARDS_MUSICNOTE_EXIT = 900;
    public const int REACH_LOLLIPOP = 900;
    public const int DOOR_KEY = 900;
    public const int TRAIN_TICKET = 900;
    public const int LAWNMOWER_JELLY = 900;
    public const int DEFAULT_CERTAIN_ITEMS = 500;
    public const int DEFAULT_TARGET = 400;

    /// <summary>The answer for a cell that it does not want.</summary>
    protected const int NoTarget = -1;

    public int Priority { get; set; }

    /// <summary>Called before cells are rated: here it counts what it needs of the board.</summary>
    public virtual void Setup() { }

    /// <summary>The rating of a cell; <paramref name="fishCell"/> is where the fish starts, none for fireworks.</summary>
    public virtual int GetCellPriority(CellModel cell, CellModel? fishCell)
    {
        JxDebug.LogError("should not be here!!");
        return NoTarget;
    }
}
