namespace VelvetEngine;

/// <summary>The parts of a value that a tween writes; it leaves the others to whoever moves them.</summary>
[Flags]
internal enum Axes
{
    X = 1,
    Y = 2,
    Z = 4,
    W = 8,
    All = X | Y | Z | W,
}
