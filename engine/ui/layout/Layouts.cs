namespace VelvetEngine;

/// <summary>Fits canvases to their cameras and lays out what stands in them, once a step or on demand.</summary>
public static class Layouts
{
    private static readonly List<LayoutRule> Rules = [];
    private static int treeVersion;
    private static int fontsVersion;
    private static bool isStale;

    static Layouts() => World.OnReset(() =>
    {
        Rules.Clear();
        isStale = true;
    });

    /// <summary>Lays out now what has changed in this step, so that places and sizes can be read at once.</summary>
    public static void Update()
    {
        for (var i = 0; i < Canvas.All.Count; i++) Canvas.All[i].Fit();
        if (Rules.Count == 0 || !isStale && (treeVersion, fontsVersion) == (World.TreeVersion, Fonts.Version)) return;
        Sort();
        for (var i = 0; i < Rules.Count; i++) Rules[i].Apply(across: true);
        for (var i = 0; i < Rules.Count; i++) Rules[i].Apply(across: false);
        isStale = false;
        (treeVersion, fontsVersion) = (World.TreeVersion, Fonts.Version);
    }

    /// <summary>Something changed that layout depends on.</summary>
    public static void MarkStale() => isStale = true;

    internal static void Enter(LayoutRule rule)
    {
        Rules.Add(rule);
        isStale = true;
    }

    internal static void Leave(LayoutRule rule) => Rules.Remove(rule);

    private static void Sort()
    {
        if (treeVersion != World.TreeVersion) foreach (var rule in Rules) rule.FindDepth();
        for (var i = 1; i < Rules.Count; i++)
            for (var j = i; j > 0 && Rules[j].Depth < Rules[j - 1].Depth; j--) (Rules[j], Rules[j - 1]) = (Rules[j - 1], Rules[j]);
    }
}
