using System;

namespace VelvetEngine;

/// <summary>Operations of components that are called after scaled seconds, once or again and again.</summary>
internal static class DelayedCalls
{
    public static void Add(Component owner, Action operation, float seconds, float? interval) => throw new NotImplementedException();
    public static void Cancel(Component owner, Action? operation) { }
    public static void Run() { }
}
