namespace VelvetEngine;

/// <summary>The coarse drawing order, back to front.</summary>
public static class SortingLayers
{
    private static readonly string[] Names = ["Default", "Grid", "AboveGrid", "GameEffect", "Tutor", "Tutorial", "UILoading"];

    /// <summary>The number of a layer; -1 for an unknown name.</summary>
    public static int Find(string name) => Array.IndexOf(Names, name);

    public static string NameOf(int layer) => layer >= 0 && layer < Names.Length ? Names[layer] : "";
}
