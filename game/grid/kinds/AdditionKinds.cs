/*
 * Holds the fixed table of floor layers and looks a layer's kind up by its type.
 */
using static Velvet.GridCore.ItemTraits;

namespace Velvet.GridCore;

/// <summary>All kinds of layers under the pieces, a row each.</summary>
public static class AdditionKinds
{
    private static readonly AdditionKind[] Rows =
    [
        new(AdditionType.None),
        new(AdditionType.IceLayer, ElimOnUpDead, IsConvey: true) { MostHits = 2, Crumbs = "ice_layer/ice_layer_break" },
        new(AdditionType.Honey) { Crumbs = "honey/honey_break" },
        new(AdditionType.Cloud) { MostHits = 3, Crumbs = "cloud/cloud_break" },
        new(AdditionType.Tiles, ElimOnUpDead, IsConvey: true) { MostHits = 3, Crumbs = "Floor/Floor_eliminate" },
        new(AdditionType.RedCarpet, ElimOnUpDead),
    ];

    /// <summary>
    /// Searches the rows in order and never gives null: a type without a row gets the first one, so
    /// the row for None has to stay on top.
    /// </summary>
    public static AdditionKind Of(AdditionType type) => Array.Find(Rows, row => row.Type == type) ?? Rows[0];
}
