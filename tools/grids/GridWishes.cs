namespace Velvet.Tools.Grids;

/// <summary>The percentage of games that a sensible player should win on each written level of the third board.</summary>
public static class GridWishes
{
    /// <summary>Among each ten levels, three are hard and bring nothing new. The third of them is the hardest, and an easier one follows it.</summary>
    public static readonly int[] House =
    [
        97, 97, 97, 97, 97, 97, 97, 97, 82, 82, 82, 64, 82, 58, 82, 50, 88, 82, 82, 82,
        82, 64, 82, 58, 82, 50, 88, 82, 82, 82, 82, 64, 82, 58, 82, 50, 88, 82, 82, 82,
        82, 64, 82, 58, 82, 50, 88, 82, 82, 82, 82, 64, 82, 58, 82, 50, 88, 82, 82, 60,
    ];

    /// <summary>The six extra levels, and number 47, which comes evening after evening once the road has ended. None is written in between.</summary>
    public static readonly int[] Afterwards = [74, 66, 70, 64, 72, 50, .. Enumerable.Repeat(75, 41)];

    /// <summary>Three stages of eight, each harder than the one before: three lost games begin a stage again, and the party should last for some evenings.</summary>
    public static readonly int[] Beach =
    [
        92, 88, 84, 80, 86, 76, 72, 66,
        82, 76, 72, 64, 76, 62, 56, 50,
        76, 68, 64, 56, 70, 54, 50, 44,
    ];
}
