using System.Collections;

namespace VelvetEngine;

/// <summary>Runs the timed routines of all components in order of starting.</summary>
internal static class Routines
{
    public static Routine? Start(Component owner, IEnumerator body) => throw new System.NotImplementedException();
    public static void StopAll(Component owner) { }
    public static void Run() { }
    public static void RunEndOfFrame() { }
    public static void RunFixedInterval() { }
}
