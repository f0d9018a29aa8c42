namespace VelvetEngine;

/// <summary>Whatever the player can move below the pointer, with all that it holds.</summary>
public interface IScrolled
{
    /// <summary>It moves, or did just now, because the player has moved it.</summary>
    bool IsScrolled { get; }
}
