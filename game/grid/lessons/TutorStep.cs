namespace Velvet.GridCore;

/// <summary>A step of a lesson as its table tells it: when its turn comes, what is lit, who says what, and what ends it.</summary>
public sealed class TutorStep
{
    /// <summary>Its turn comes when the board rests after so many moves; any other trigger waits for the first one only.</summary>
    public const int AfterMoves = 5;

    public TutorStep(JxJSONObject row)
    {
        (id, tutoIndex, nextIndex, resetIndex) = (Need("id").i, Need("tutoIndex").i, Need("nextIndex").i, Need("resetIndex").i);
        (actLv, actScene, tutoType) = (Need("actLv").i, Need("actScene").s, Need("tutoType").i);
        (trigger, tiggermove) = (row.GetInt("trigger"), row.GetInt("tiggermove"));
        (actNext, delayActive, delayShow, touchDelay) = (row.GetInt("actNext"), row.GetFloat("delayActive"), row.GetFloat("delayShow"), row.GetFloat("touchDelay"));
        (isBlock, isMask, useProp) = (row.GetInt("isBlock") != 0, row.GetInt("isMask") != 0, row.GetInt("useProp") == 1);
        (hightCells, ctrlCells) = (Cells("hightCells"), Cells("ctrlCells"));
        gameObjNames = [.. row["gameObjNames"].Entries().Select(static name => name.s)];
        (introPos, introOffest, arrowDir) = (row.GetInt("introPos"), row.GetFloat("introOffest"), row.GetInt("arrowDir"));
        (showCenterBox, img) = (row.GetInt("showCenterBox") != 0, row.GetString("img", "")!);
        (desc, npc) = (row.GetString("desc", "")!, row.GetInt("npc"));

        JxJSONObject Need(string key) => row[key] ?? throw new KeyNotFoundException($"it has no \"{key}\"");
        GridPosition[] Cells(string key) => [.. row[key].Entries().Select(static cell => new GridPosition(cell[0]!.i, cell[1]!.i))];
    }

    public int id { get; }

    /// <summary>The number of the step. Those of a lesson share their hundred.</summary>
    public int tutoIndex { get; }
    public int nextIndex { get; private set; }

    /// <summary>Where the lesson begins again when it was left.</summary>
    public int resetIndex { get; }

    /// <summary>The number of its level, counted from zero.</summary>
    public int actLv { get; }

    /// <summary>Which things can be lit: those of "level" or "start".</summary>
    public string actScene { get; }
    public int tutoType { get; }
    public int trigger { get; }
    public int tiggermove { get; }

    /// <summary>At 1, the next step follows at once.</summary>
    public int actNext { get; }
    public float delayActive { get; }
    public float delayShow { get; }

    /// <summary>Seconds until a touch goes on; below zero none does.</summary>
    public float touchDelay { get; }
    public bool isBlock { get; }
    public bool isMask { get; }
    public bool useProp { get; }
    public IReadOnlyList<GridPosition> hightCells { get; private set; }

    /// <summary>The only cells that can be moved.</summary>
    public IReadOnlyList<GridPosition> ctrlCells { get; private set; }
    public IReadOnlyList<string> gameObjNames { get; }
    public int introPos { get; }
    public float introOffest { get; }
    public int arrowDir { get; }
    public bool showCenterBox { get; }
    [Names<SceneObject>("Tutorial/")]
    public string img { get; }

    /// <summary>The key of what is said.</summary>
    [NamesText]
    public string desc { get; }

    /// <summary>Who says it, counted from 1.</summary>
    public int npc { get; }

    /// <summary>The number of its level as the player knows it.</summary>
    public int Level => actLv + 1;

    /// <summary>The last step of its lesson.</summary>
    public bool IsLast => tutoIndex / 100 != nextIndex / 100;

    /// <summary>The same step on other cells, wherever its level may be.</summary>
    public TutorStep On(IReadOnlyList<GridPosition> cells, bool isLast)
    {
        var moved = (TutorStep)MemberwiseClone();
        moved.hightCells = moved.ctrlCells = cells;
        if (isLast) moved.nextIndex = tutoIndex + 100;
        return moved;
    }
}
