namespace VelvetEngine;

/// <summary>Something on a rectangle that knows how large it would like to be. A negative number means that it has no wish.</summary>
public interface ISized
{
    Vector2 PreferredSize { get; }
}
