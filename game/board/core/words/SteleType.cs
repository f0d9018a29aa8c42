namespace Velvet.BoardCore;

/// <summary>The shape of a stele: columns by rows.</summary>
public enum SteleType
{
    Stele_2X1 = 1,
    Stele_1X2,
    Stele_2X2,
    Stele_3X2,
    Stele_2X3,
}
