namespace Velvet.GridCore;

/// <summary>Colour bombs of one round stay off each other's colours, and off those that the level wants to be collected.</summary>
internal static class ColorBombChoice
{
    private static readonly List<ElementColor> Taken = [];

    static ColorBombChoice() => World.OnReset(Reset);

    public static int Running { get; set; }

    public static void Reset()
    {
        Taken.Clear();
        Running = 0;
    }

    /// <summary>The colour that most jellies have, a taken one only when there is no other.</summary>
    public static ElementColor Take(LevelModel level, Engine engine, bool isOtherComplex)
    {
        Taken.AddRange(level.targets.Where(static goal => goal.TypeN == ItemType_N.Element && goal.color != ElementColor.None).Select(static goal => goal.color));
        var color = engine.GetMajorColor(Taken, isOtherComplex);
        if (color == ElementColor.None) return engine.GetMajorColor(null, isOtherComplex);
        Taken.Add(color);
        return color;
    }

    public static void GiveBack(ElementColor color) => Taken.Remove(color);
}
