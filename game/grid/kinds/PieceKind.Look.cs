/*
 * Gives each kind of piece its look, found by type.
 */
namespace Velvet.GridCore;

public sealed partial record PieceKind
{
    /// <summary>
    /// Fetched once, at construction; a copy made using "with" keeps it, even if Type changes.
    /// </summary>
    public PieceLook Look { get; } = PieceLooks.Of(Type);
}
