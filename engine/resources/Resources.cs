using System;
using System.Collections.Generic;

namespace VelvetEngine;

/// <summary>
/// Packaged content by path without ending and by type: <c>Resources.Load&lt;Sprite&gt;("kit/card")</c>. Names are compared exactly.
/// What is missing gives none and a line in the log.
/// </summary>
public static class Resources
{
    public static T? Load<T>(string path) where T : class => throw new NotImplementedException();

    /// <summary>All assets of a type below a path, "" meaning everything, in a fixed order.</summary>
    public static IReadOnlyList<T> LoadAll<T>(string path) where T : class => throw new NotImplementedException();

    /// <summary>Teaches the loader a type: how an asset is made of the file at a path. None when there is no such file.</summary>
    public static void AddLoader<T>(Func<string, T?> load) where T : class => throw new NotImplementedException();
}
