/*
 * Serves as a dictionary key for two pieces in either order, with equality and hash code agreeing
 * on that.
 */
namespace Velvet.ChipCore;

/// <summary>Two kinds of pieces, whichever comes first.</summary>
public readonly struct BombPair(ChipType a, ChipType b) : IEquatable<BombPair>
{
    public readonly ChipType a = a;
    public readonly ChipType b = b;

    public bool CompareTo(ChipType a, ChipType b) => this.a == a && this.b == b || this.a == b && this.b == a;
    public bool CompareTo(BombPair other) => CompareTo(other.a, other.b);

    public bool Equals(BombPair other) => CompareTo(other);
    public override bool Equals(object? other) => other is BombPair pair && CompareTo(pair);
    /// <summary>
    /// The sum is the same for (HBomb, VBomb) and (VBomb, HBomb), as equal keys need the same hash.
    /// </summary>
    public override int GetHashCode() => a.GetHashCode() + b.GetHashCode();
}
