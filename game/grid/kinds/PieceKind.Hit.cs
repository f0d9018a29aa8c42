namespace Velvet.GridCore;

/// <summary>What a hit does.</summary>
public sealed partial record PieceKind
{
    internal PieceHit Hit => PieceHits.Of(Type);
}
