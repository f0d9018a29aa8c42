namespace Velvet.BoardCore;

/// <summary>Where new pieces come from: the top of a column, creators, and warps.</summary>
public sealed partial class Board
{
    /// <summary>What each creator makes when it is due, the first choice first; otherwise it makes an ordinary piece.</summary>
    private static readonly Dictionary<PanelType, ItemType[]> Creations = new()
    {
        [PanelType.Creator_Food] = [ItemType.Misson_Food1],
        [PanelType.Creator_Sprial] = [ItemType.Spiral],
        [PanelType.Creator_TimeBomb] = [ItemType.TimeBomb],
        [PanelType.Creator_Food_Sprial] = [ItemType.Misson_Food1, ItemType.Spiral],
        [PanelType.Creator_Food_TimeBomb] = [ItemType.Misson_Food1, ItemType.TimeBomb],
        [PanelType.Creator_Sprial_TimeBomb] = [ItemType.Spiral, ItemType.TimeBomb],
        [PanelType.Creator_Key] = [ItemType.Key],
        [PanelType.Creator_Key_Food] = [ItemType.Key, ItemType.Misson_Food1],
        [PanelType.Creator_Key_TimeBomb] = [ItemType.Key, ItemType.TimeBomb],
    };

    private static readonly ItemType[] TopCreations =
        [ItemType.Misson_Food1, ItemType.Spiral, ItemType.Donut, ItemType.TimeBomb, ItemType.Mystery, ItemType.Chameleon, ItemType.Key];

    /// <summary>New pieces take their colours from <see cref="List_Seed"/>, as a lesson needs them.</summary>
    public static bool isTutorialSeed;
    public static readonly List<ColorType> List_Seed = [];

    /// <summary>Makes a piece as the top of a column does; false where nothing comes in.</summary>
    public bool TopSpawnItem()
    {
        if (!m_CSD.defaultSpawnLine[X] || m_CSD.isUseGravity && !m_CSD.defaultSpawnLineY[Y]) return false;
        if (isTutorialSeed && List_Seed.Count > 0) GenItem(ItemType.Normal, NextSeed(), falling: true);
        else SpawnFirstDue(TopCreations, istop: true);
        ItemDropAnim(create: true, side: false);
        return true;
    }

    /// <summary>Takes a piece from a creator or a warp upstream; false when it is none or has nothing to give.</summary>
    public bool CreatorSpawnItem(Board top)
    {
        if (m_IsWarpOutBoard)
        {
            if (!top.IsNowItemDrop) return false;
            WarpOutItemCreate(top);
            WarpInItemDestroy(top);
            return true;
        }
        if (top.m_IsCreatorEmpty) return TopSpawnItem();
        if (top.m_Creator is not { } creator) return false;
        SpawnFirstDue(Creations[creator], istop: false);
        top.GetPanel(creator)?.AddAction();
        ItemDropAnim(create: true, side: false);
        return true;
    }

    private bool CreatorSpawnItemSide(Board? side) => side is { m_IsCreatorEmpty: true } && TopSpawnItem();

    private static ColorType NextSeed()
    {
        var color = List_Seed[0];
        List_Seed.RemoveAt(0);
        isTutorialSeed = List_Seed.Count > 0;
        return color;
    }

    private void SpawnFirstDue(ItemType[] kinds, bool istop)
    {
        foreach (var kind in kinds)
        {
            if (kind == ItemType.Misson_Food1)
            {
                // The goals choose which food it is and make it.
                if (MissionManager.Instance.CreatFoodItem(this, istop)) return;
            }
            else if (ItemMgr.IsCreate(kind, this, istop))
            {
                GenItem(kind, PieceTemplates.AnyColorOf(kind), falling: true);
                return;
            }
        }
        GenItem(ItemType.Normal, ColorType.Rnd, falling: true);
    }

    /// <summary>A copy slides in from behind the exit, at the speed that the piece had.</summary>
    private void WarpOutItemCreate(Board top)
    {
        var original = top.m_Item!;
        if (GenCopy(original) is not { } item) return;
        item.m_ItemDrop.Copy(original.m_ItemDrop);
        item.m_WarpPassCount = original.m_WarpPassCount + 1;
        item.Transform.Position = Transform.Position - GetWarpDropVector();
        m_DropAnim = true;
        StartRoutine(item.DropAnim(Transform.Position + new Vector3(0, 0, WarpDepth), false, false, this, ComeOut, Drop_Dir));

        void ComeOut()
        {
            m_MatchingCheck = true;
            m_DropAnim = false;
            item.Transform.Position = Transform.Position;
        }
    }

    /// <summary>The piece itself sinks into the entrance.</summary>
    private void WarpInItemDestroy(Board top)
    {
        var item = top.m_Item!;
        top.m_Item = null;
        item.Transform.Position = top.Transform.Position + new Vector3(0, 0, WarpDepth);
        StartRoutine(item.DropAnim(top.Transform.Position + top.GetWarpDropVector(), false, false, null, item.Destroy, Drop_Dir));
    }
}
