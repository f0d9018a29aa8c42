/*
 * Holds the board of a level as plain data, empty or 0 where nothing is given. Nothing here
 * compares the lengths of the arrays, so code that reads several by one cell index relies on
 * whoever filled them.
 */
namespace Velvet.Developer;

public sealed partial class Level
{
    /// <summary>For each cell a value, row by row.</summary>
    public int[] panels { get; init; } = [];
    public int[] pieces { get; init; } = [];
    public int[] colors { get; init; } = [];
    public int[] strengths { get; init; } = [];
    public bool[] shaded { get; init; } = [];
    public int[] startPieces { get; init; } = [];
    public int[] portalIndices { get; init; } = [];
    public int[] portalTypes { get; init; } = [];
    public string[] panelInfos { get; init; } = [];

    /// <summary>
    /// Stored by themselves, not counted from the arrays above.
    /// </summary>
    public int CageCount { get; init; }
    public int CakeCount { get; init; }
    public int ChameleonCount { get; init; }
    public int IcingCount { get; init; }
    public int MysteryCount { get; init; }
    public int ShadeCount { get; init; }
    public int SnowCount { get; init; }
    public int SnowmanCount { get; init; }
    public int SpiralSnowCount { get; init; }
    public int TimeBombCount { get; init; }
}
