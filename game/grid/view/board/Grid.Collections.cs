/*
 * Keeps the views of hidden things in a dictionary whose keys come from row and column.
 * BuildCollection fills it, and MoveCollection moves entries while other things may still stand on
 * the target cells. After a round of moves RefreshMovedCollections has to run, or the newcomers
 * keep their waiting keys.
 */
using Velvet.Assets;

namespace Velvet.GridCore;

/// <summary>What is hidden on the board, by its cell. A thing that comes to a cell whose own is about to leave waits under a key of its own.</summary>
public sealed partial class Grid
{
    /// <summary>
    /// KeyOf ends in a number, so no plain key can be taken for a waiting one.
    /// </summary>
    private const string Waiting = "_temp";

    private readonly Dictionary<string, Collection> collections = [];

    /// <summary>
    /// Searches by the model's row and column only. The waiting view goes first, as the other one
    /// is about to leave the cell.
    /// </summary>
    public Collection? GetCollection(CollectionModel? model)
    {
        if (model is null) return null;
        var key = KeyOf(model.row, model.col);
        return collections.GetValueOrDefault(key + Waiting) ?? collections.GetValueOrDefault(key);
    }

    public void RemoveCollection(string key) => collections.Remove(key);

    public void TryRemoveMouseCollection(CollectionModel model)
    {
        var key = KeyOf(model.row, model.col);
        if (!collections.Remove(key + Waiting)) collections.Remove(key);
    }

    public void MoveCollection(CollectionModel model, int originRow, int originCol, int replaceRow, int replaceCol)
    {
        // Looks only under the plain key; if nothing is there, the model keeps its old place too.
        if (!collections.Remove(KeyOf(originRow, originCol), out var moved)) return;
        var to = KeyOf(replaceRow, replaceCol);
        // With A on 1_1 and B on 1_2, moving A first stores it as "1_2_temp"; B can then still be
        // found under 1_2 and move on.
        if (collections.ContainsKey(to)) to += Waiting;
        (model.row, model.col) = (replaceRow, replaceCol);
        Store(to, moved);
    }

    /// <summary>All have arrived: those that waited take their cells.</summary>
    public void RefreshMovedCollections()
    {
        // The keys are gathered first because Store adds entries, which would break a running loop
        // over the dictionary.
        var arrived = new List<string>();
        foreach (var key in collections.Keys)
            if (key.EndsWith(Waiting, StringComparison.Ordinal)) arrived.Add(key);
        foreach (var key in arrived)
        {
            collections.Remove(key, out var moved);
            Store(key[..^Waiting.Length], moved!);
        }
    }

    internal static string KeyOf(int row, int col) => $"{row}_{col}";

    private void Store(string key, Collection view)
    {
        // Reads the view's model, so that must be set before; the object's name follows its key on
        // each move.
        view.Owner.Name = $"{view.model?.GetResource()}.{key}";
        collections[key] = view;
    }

    private void BuildCollection(CollectionModel hidden)
    {
        var look = CollectionLook.Of(hidden);
        if (AssetUtility.CreateCollection(look.Path) is not { } item) return;
        var place = item.Transform;
        place.SetParent(GetHolder(GridHolderType.Conveyors), keepWorld: false);
        place.LocalScale = look.Scale;
        place.LocalAngles = new(0, 0, look.Turn);
        // Row and column name the lowest, leftmost cell: column 2 with a span of 3 gives 2 + 1.5 -
        // 0.5 = 3, the middle of columns 2 to 4.
        place.LocalPosition = new(hidden.col + hidden.colSpan / 2f - 0.5f, hidden.row + hidden.rowSpan / 2f - 0.5f, look.Depth);
        var view = new Collection { model = hidden };
        item.Add(view);
        Store(KeyOf(hidden.row, hidden.col), view);
        item.Active = !look.IsHidden;
    }
}
