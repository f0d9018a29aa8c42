using Velvet.BoardCore;

namespace Velvet.Developer;

/// <summary>A tile of the palette: what it is called, and its entries, which differ in strength or colour.</summary>
public sealed record CompRow(CompGroup Group, string Name, params Comp[] Entries)
{
    public TextKey Title => $"workshop.editor.name.{Name}";

    public bool IsCalled(string letters) => Texts.Of($"workshop.editor.name.{Name}").Contains(letters, StringComparison.CurrentCultureIgnoreCase);

    /// <summary>A line that tells how it is used; few need one.</summary>
    public TextKey? About { get; init; }

    /// <summary>Entries that other entries place beside them; nobody chooses them.</summary>
    public Comp[] Parts { get; init; } = [];

    /// <summary>Its entries are colours, of which the first is any.</summary>
    public bool IsColoured =>
        Entries is [ItemComp { m_ColorType: ColorType.Rnd }, _, ..] or [PanelComp { m_PanelType: PanelType.Cracker or PanelType.Ring }, ..];
}
