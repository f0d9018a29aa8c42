/*
 * Replaces the mystery piece of a cell by a weighted random draw. MysteryChange picks the stage's
 * row of weights, Draw turns a random number into a kind, and Outcomes translates that kind into a
 * piece, a panel or both. The piece is settled first through GenItem or ItemDestroy, then GenPanel
 * adds the panel.
 */
namespace Velvet.BoardCore;

/// <summary>What comes out of a mystery piece.</summary>
public sealed partial class Board
{
    /// <summary>A piece, a panel over or in place of it, or both.</summary>
    private readonly record struct Outcome(ItemType Item, PanelType? Panel = null, int Defence = 1);

    /// <summary>
    /// Read by key, so a kind that can be drawn but has no entry here throws. Bread3, for example,
    /// leaves no piece and a panel of defence 3.
    /// </summary>
    private static readonly Dictionary<MysteryItemType, Outcome> Outcomes = new()
    {
        [MysteryItemType.Normal] = new(ItemType.Normal),
        [MysteryItemType.Line] = new(ItemType.Line_X),
        [MysteryItemType.Bomb] = new(ItemType.Bomb),
        [MysteryItemType.XLine] = new(ItemType.Line_X),
        [MysteryItemType.Rainbow] = new(ItemType.Rainbow),
        [MysteryItemType.Normal_Ice] = new(ItemType.Normal, PanelType.Ice_Cage),
        [MysteryItemType.Line_Ice] = new(ItemType.Line_X, PanelType.Ice_Cage),
        [MysteryItemType.Bomb_Ice] = new(ItemType.Bomb, PanelType.Ice_Cage),
        [MysteryItemType.XLine_Ice] = new(ItemType.Line_X, PanelType.Ice_Cage),
        [MysteryItemType.Rainbow_Ice] = new(ItemType.Rainbow, PanelType.Ice_Cage),
        [MysteryItemType.Bread1] = new(ItemType.None, PanelType.Bread_Block, 1),
        [MysteryItemType.Bread2] = new(ItemType.None, PanelType.Bread_Block, 2),
        [MysteryItemType.Bread3] = new(ItemType.None, PanelType.Bread_Block, 3),
        [MysteryItemType.Bread4] = new(ItemType.None, PanelType.Bread_Block, 4),
        [MysteryItemType.Bread5] = new(ItemType.None, PanelType.Bread_Block, 5),
        [MysteryItemType.IceCream] = new(ItemType.None, PanelType.IceCream_Block),
        [MysteryItemType.JellyBear] = new(ItemType.JellyBear),
        [MysteryItemType.Spiral] = new(ItemType.Spiral),
        [MysteryItemType.TimeBomb] = new(ItemType.TimeBomb),
        [MysteryItemType.Normal_Lolly] = new(ItemType.Normal, PanelType.Lolly_Cage),
        [MysteryItemType.Chameleon] = new(ItemType.Chameleon),
    };

    /// <summary>Turns the mystery piece of this cell into what the stage's table draws. Belts carry pieces only.</summary>
    private void MysteryChange(ColorType color)
    {
        var data = ItemMgr.m_MysteryData;
        var row = (int)m_CSD.Mystery_SettingType;
        // Each set of outcomes goes with its own total: the total of the full set would make
        // numbers come up that the weights of OnlyItems need not cover.
        var drawn = m_IsConveyerBeltBoard
            ? Draw(data.List_Prob[row], data.totalonlyItem[row], MysteryData.OnlyItems)
            : Draw(data.List_Prob[row], data.total[row], Enum.GetValues<MysteryItemType>());

        var outcome = Outcomes[drawn];
        // GenItem returns at once for None and would leave the mystery piece standing, so it is
        // removed here.
        if (outcome.Item == ItemType.None) ItemDestroy();
        else GenItem(WithRandomDirection(drawn, outcome.Item), outcome.Item is ItemType.Rainbow or ItemType.Spiral ? ColorType.None : color);
        // GenPanel appends to m_ListPanel, and hits look for their panel from the end of that
        // list, so this one takes them first.
        if (outcome.Panel is { } panel) GenPanel(panel, outcome.Defence, 0, null);
    }

    private static MysteryItemType Draw(int[] weights, int total, ReadOnlySpan<MysteryItemType> outcomes)
    {
        var left = RandomSource.Range(0, total);
        foreach (var outcome in outcomes)
        {
            if (outcome == MysteryItemType.Last) break;
            // With weights 3 and 2 and a total of 5, a 2 falls to -1 at the first outcome and
            // picks it; a 3 falls to 0, then to -2, and picks the second. A weight of 0 is never
            // picked.
            if ((left -= weights[(int)outcome]) < 0) return outcome;
        }
        // Reached when the weights passed add up to no more than the number drawn.
        return MysteryItemType.Normal;
    }

    /// <summary>
    /// Only the two Line kinds toss for a direction; the others keep the piece from the table.
    /// </summary>
    private static ItemType WithRandomDirection(MysteryItemType drawn, ItemType item) =>
        drawn is MysteryItemType.Line or MysteryItemType.Line_Ice && RandomSource.Range(0, 2) == 1 ? ItemType.Line_Y : item;
}
