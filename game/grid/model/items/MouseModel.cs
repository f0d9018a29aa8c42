namespace Velvet.GridCore;

/// <summary>A mouse that looks for another box to hide in.</summary>
public sealed class MouseModel(CollectionModel collection, CellModel from)
{
    public CollectionModel collectionModel { get; } = collection;
    public CellModel? toCell { get; set; }
    public CellModel fromCell { get; set; } = from;
    public bool isValid { get; set; } = true;

    public override string ToString() => $"[MouseModel] cm:{collectionModel.pos} from:{fromCell.pos}" + (toCell is null ? "" : $" to:{toCell.pos}");
}
