using Velvet.BoardCore;

namespace Velvet.Developer;

/// <summary>Finds entries of the palette by what they paint.</summary>
public static class CompManager
{
    public static readonly Comp[] All = [.. CompTable.Rows.SelectMany(static row => row.Entries.Concat(row.Parts))];

    /// <summary>A jelly of any colour, with which free cells are filled.</summary>
    public static ItemComp AnyJelly { get; } = GetItemComp(ItemType.Normal, ColorType.Rnd)!;
    public static PanelComp Full { get; } = GetPanelComp(PanelType.Default_Full, -1)!;
    public static PanelComp Empty { get; } = GetPanelComp(PanelType.Default_Empty, -1)!;

    public static ItemComp? GetItemComp(ItemType _type, ColorType _color) =>
        Find<ItemComp>(comp => comp.m_ItemType == _type && comp.m_ColorType == _color);

    /// <summary>Kinds with a single entry have no strength that could differ.</summary>
    public static PanelComp? GetPanelComp(PanelType _type, int _def)
    {
        var found = All.OfType<PanelComp>().Where(comp => comp.m_PanelType == _type).ToArray();
        return found is [var only] ? only : Array.Find(found, comp => comp.Defence == _def);
    }

    public static EtcComp? GetEtcComp(EtcType _type) => Find<EtcComp>(comp => comp.m_EtcType == _type);
    public static DropComp? GetDropComp(DROP_DIR _dir) => Find<DropComp>(comp => comp.m_DropDir == _dir);

    /// <summary>The tile that an entry belongs to.</summary>
    public static CompRow RowOf(Comp comp) => Array.Find(CompTable.Rows, row => row.Entries.Contains(comp) || row.Parts.Contains(comp))!;

    private static T? Find<T>(Predicate<T> fits) where T : Comp => Array.Find([.. All.OfType<T>()], fits);
}
