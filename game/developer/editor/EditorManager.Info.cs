/*
 * Tallies the special pieces and the panels of the edited cells into two dictionaries, which hold
 * the result of the latest call to TextInfoUpdate; a type that lies nowhere has no entry rather
 * than a zero.
 */
using Velvet.BoardCore;

namespace Velvet.Developer;

/// <summary>How often everything lies on the board.</summary>
public sealed partial class EditorManager
{
    [Fresh] public Dictionary<ItemType, int> Dic_TextInfo_Item { get; } = [];
    [Fresh] public Dictionary<PanelType, int> Dic_TextInfo_Panel { get; } = [];

    /// <summary>Counts anew, without ordinary jellies and floors.</summary>
    public void TextInfoUpdate()
    {
        Dic_TextInfo_Item.Clear();
        Dic_TextInfo_Panel.Clear();
        foreach (var cell in m_ListEBoard)
        {
            if (cell.Item_Comp is { m_ItemType: not ItemType.Normal } piece) Add(Dic_TextInfo_Item, piece.m_ItemType);
            // Steps through the sorts by their numeric order in PanelSort, so reordering that enum
            // changes what is counted.
            for (var sort = PanelSort.Bottom; sort <= PanelSort.Top; sort++)
                if (cell[sort] is { } panel) Add(Dic_TextInfo_Panel, panel.m_PanelType);
        }

        static void Add<T>(Dictionary<T, int> counts, T type) where T : notnull => counts[type] = counts.GetValueOrDefault(type) + 1;
    }
}
