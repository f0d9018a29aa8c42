namespace Velvet.GridCore;

/// <summary>Jam on a cell.</summary>
public sealed class JamView : SkeletonPart
{
    [Fresh] public CellModel? model;
}
