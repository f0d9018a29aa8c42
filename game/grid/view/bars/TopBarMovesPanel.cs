using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>The counter of moves.</summary>
public sealed class TopBarMovesPanel : Component
{
    public void SetMoves(int moves) { }
    public void StartUpdateMovesAnim(int actualMoves) { }
}
