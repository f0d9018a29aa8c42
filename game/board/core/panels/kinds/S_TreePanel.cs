/*
 * Plays an effect for each hit and, when Defence reaches 0, generates a piece on its cell, drawn
 * by weight from the row of the tree table that the level's setting names.
 */
namespace Velvet.BoardCore;

/// <summary>Gives a piece when its last hit is taken.</summary>
public sealed class S_TreePanel : DamagePanel
{
    /// <summary>The pieces behind the columns of the tree table.</summary>
    private static readonly ItemType[] Fruits =
    [
        ItemType.Normal, ItemType.Line_X, ItemType.Line_Y, ItemType.Line_C, ItemType.Bomb, ItemType.Rainbow, ItemType.Donut, ItemType.Spiral,
        ItemType.JellyBear, ItemType.TimeBomb, ItemType.Mystery, ItemType.Chameleon, ItemType.JellyMon, ItemType.Ghost, ItemType.Key,
    ];

    protected override (MissionType, MissionKind)? Goal => (MissionType.OrderN, MissionKind.S_Tree);

    protected override void ShowHit()
    {
        m_EffectMgr.S_TreeEffect(m_Board.GetBoardPos());
        Sound("coinbox_destroy");
        if (Defence == 0) STreeItemCreate();
    }

    private void STreeItemCreate()
    {
        var fruit = Draw();
        m_Board.GenItem(fruit, PieceTemplates.AnyColorOf(fruit));
    }

    /// <summary>
    /// Takes weights off a random number until it falls below zero. With weights 5, 3, 2 and a draw
    /// of 6, 6 - 5 = 1, then 1 - 3 = -2, so the second kind wins. The order of Fruits must match
    /// the table's columns.
    /// </summary>
    private ItemType Draw()
    {
        var data = ItemManager.Instance.m_S_TreeData;
        var row = (int)m_Board.m_CSD.S_Tree_SettingType;
        var left = RandomSource.Range(0, data.total[row]);
        for (var i = 0; i < Fruits.Length; i++)
        {
            if ((left -= data.List_Prob[row][i]) < 0) return Fruits[i];
        }
        return ItemType.Normal;
    }
}
