using Velvet.BoardCore;

namespace Velvet.Developer;

/// <summary>An entry of the editor's palette, and what it looks like on a cell.</summary>
public abstract record Comp([property: Names<Sprite>] string m_Image)
{
    public abstract CompType m_CompType { get; }
}

/// <summary>A piece of one kind and colour.</summary>
public sealed record ItemComp(ItemType m_ItemType, ColorType m_ColorType, string m_Image) : Comp(m_Image)
{
    public override CompType m_CompType => CompType.Item;
}

/// <summary>A panel of one strength; some kinds have a colour or a shape there.</summary>
public sealed record PanelComp(PanelType m_PanelType, int Defence, string m_Image) : Comp(m_Image)
{
    public override CompType m_CompType => CompType.Panel;
    public PanelSort m_PanelSort => SortOf(m_PanelType);

    /// <summary>Where panels of a kind lie on their cell: their numbers run from the ground to the front.</summary>
    public static PanelSort SortOf(PanelType type) => type switch
    {
        >= PanelType.Creator_Empty => PanelSort.Default,
        PanelType.Stele => PanelSort.Bottom,
        >= PanelType.Jam => PanelSort.Floor,
        >= PanelType.Fixed_Block => PanelSort.Under,
        > PanelType.Warp_In => PanelSort.Upper,
        _ => PanelSort.Top,
    };
}

/// <summary>A side from which a cell receives pieces.</summary>
public sealed record DropComp(DROP_DIR m_DropDir, string m_Image) : Comp(m_Image)
{
    public override CompType m_CompType => CompType.Drop;
}

/// <summary>A mark.</summary>
public sealed record EtcComp(EtcType m_EtcType, string m_Image) : Comp(m_Image)
{
    public override CompType m_CompType => CompType.Etc;
}
