using System.Collections.Generic;

namespace VelvetEngine;

/// <summary>Fits canvases to their cameras and lays out what stands in them, once a step or on demand.</summary>
public static class Layouts
{
    private static readonly List<LayoutRule> rules = [];
    private static int treeVersion;
    private static bool isStale;

    static Layouts() => World.OnReset(() =>
    {
        rules.Clear();
        isStale = true;
    });

    /// <summary>Lays out now what has changed in this step, so that places and sizes can be read at once.</summary>
    public static void Update()
    {
        for (var i = 0; i < Canvas.All.Count; i++) Canvas.All[i].Fit();
        if (rules.Count == 0 || !isStale && treeVersion == World.TreeVersion) return;
        Sort();
        for (var i = 0; i < rules.Count; i++) rules[i].Apply(across: true);
        for (var i = 0; i < rules.Count; i++) rules[i].Apply(across: false);
        isStale = false;
        treeVersion = World.TreeVersion;
    }

    /// <summary>Something changed that layout depends on.</summary>
    public static void MarkStale() => isStale = true;

    internal static void Enter(LayoutRule rule)
    {
        rules.Add(rule);
        isStale = true;
    }

    internal static void Leave(LayoutRule rule) => rules.Remove(rule);

    private static void Sort()
    {
        if (treeVersion != World.TreeVersion) foreach (var rule in rules) rule.FindDepth();
        for (var i = 1; i < rules.Count; i++)
            for (var j = i; j > 0 && rules[j].Depth < rules[j - 1].Depth; j--) (rules[j], rules[j - 1]) = (rules[j - 1], rules[j]);
    }
}
