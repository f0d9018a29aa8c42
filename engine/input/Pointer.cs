using System;
using System.Collections.Generic;

namespace VelvetEngine;

/// <summary>What fingers, mouse and keys do in this step.</summary>
public static class Pointer
{
    /// <summary>The touches of this step.</summary>
    public static IReadOnlyList<Touch> Touches => throw new NotImplementedException();

    /// <summary>The mouse on the virtual screen.</summary>
    public static Vector2 Position => throw new NotImplementedException();

    public static bool WentDown => throw new NotImplementedException();
    public static bool IsDown => throw new NotImplementedException();
    public static bool WentUp => throw new NotImplementedException();

    /// <summary>The key went down in this step.</summary>
    public static bool Pressed(Key key) => throw new NotImplementedException();
}
