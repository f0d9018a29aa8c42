using System.Collections;

namespace Velvet.BoardCore;

/// <summary>How a piece bursts: it plays its own part and tells when it is over, then the cell counts, clears and hands back to the matching.</summary>
public sealed partial class Board
{
    private static readonly SQR_DIR[] AroundOrder = [SQR_DIR.TOP, SQR_DIR.BOTTOM, SQR_DIR.LEFT, SQR_DIR.RIGHT];

    /// <summary>Seconds from the burst of a mystery piece until it becomes something else.</summary>
    private const float MysteryTime = 0.2f;

    /// <summary>
    /// Bursts the cell, now or later. With <paramref name="rangebrust"/> it stays free until the delay has passed, otherwise it is taken at once.
    /// <paramref name="type"/> is the special whose effect it is.
    /// </summary>
    public void Brust(bool rangebrust, float delay, bool sound, bool comboscore, ItemType type)
    {
        if (!Owner.ActiveInScene) return;
        if (m_Item is { m_ItemType: ItemType.Normal } item) PlayerData.current?.collectorData.CollectItem(item.m_Color);
        StartRoutine(delay > 0 && rangebrust ? CoBrustLater(delay, sound, comboscore, type) : CoBrust(delay, sound, comboscore, type));
    }

    public void CombineBrust(ItemType combinetype) => StartRoutine(Co_CombineBrust(combinetype));

    /// <summary>Bursts the piece as part of a combination.</summary>
    public IEnumerator Co_CombineBrust(ItemType combinetype)
    {
        if (m_ItemBrusting || m_Item is not { } item) yield break;
        BeginItemBurst();
        item.CombineBrust(combinetype, () => EndItemBurst(item, comboscore: false));
    }

    /// <summary>Takes away food that has arrived.</summary>
    public void Take()
    {
        if (m_ItemBrusting || m_Item is not { } item) return;
        m_ItemBrusting = true;
        item.Take(() => StartRoutine(CoTakeComplete(item)));
    }

    private IEnumerator CoBrustLater(float delay, bool sound, bool comboscore, ItemType type)
    {
        yield return AwaitHit(delay);
        yield return CoBrust(0, sound, comboscore, type);
    }

    private IEnumerator CoBrust(float delay, bool sound, bool comboscore, ItemType type)
    {
        if (!IsNowItemBrust)
        {
            if (delay > 0) yield return AwaitHit(delay);
            PanelBrust(null);
            yield break;
        }
        BeginItemBurst();
        if (delay > 0) yield return Wait.Seconds(delay);
        if (m_Item is not { } item)
        {
            (m_ItemBrusting, itemScoreDelay) = (false, false);
            yield break;
        }
        item.m_BrustSound = sound;
        item.Brust(() => EndItemBurst(item, comboscore), type);
    }

    /// <summary>Lets the board wait for a hit that is on its way.</summary>
    private IEnumerator AwaitHit(float delay)
    {
        awaitedHits++;
        yield return Wait.Seconds(delay);
        awaitedHits--;
    }

    private void BeginItemBurst()
    {
        m_ItemBrusting = true;
        itemScoreDelay = true;
        ShowSore_Init(this, m_Item!.m_Color);
    }

    private void EndItemBurst(Item item, bool comboscore, bool hitsPanels = true)
    {
        if (!Owner.ActiveInScene) return;
        brustScore += item.GetDestoryScore(comboscore);
        itemScoreDelay = false;
        if (hitsPanels) PanelBrust(null);
        StartRoutine(CoItemBrustComplete(item));
    }

    private IEnumerator CoItemBrustComplete(Item item)
    {
        if (item.m_BrustArround && !item.ArountBrust) AroundBrust();
        if (item.m_ItemType == ItemType.Mystery && m_NextItemType == ItemType.None)
        {
            yield return Wait.Seconds(MysteryTime);
            MysteryChange(item.m_Color);
            m_MatchingCheck = true;
        }
        else
        {
            item.SetVisible(false);
            yield return Wait.Seconds(item.ItemDestoryTime);
            // When another piece has taken its place meanwhile, that one stays, and this one has been counted already.
            if (m_Item == item)
            {
                item.MissionApply();
                Replace(item);
            }
        }
        m_NextItemType = ItemType.None;
        MatchMgr.MatchAgain();
        m_ItemBrusting = false;
    }

    /// <summary>Puts the special that a match has made in the place of a piece, or nothing.</summary>
    private void Replace(Item item)
    {
        switch (m_NextItemType)
        {
            case ItemType.None:
                ItemDestroy();
                break;
            case ItemType.Rainbow:
                GenItem(ItemType.Rainbow, ColorType.None, score: true);
                break;
            case >= ItemType.Normal and <= ItemType.Bomb:
                GenItem(m_NextItemType, item.m_Color, score: true);
                m_MatchingCheck = true;
                break;
        }
    }

    private IEnumerator CoTakeComplete(Item item)
    {
        item.SetVisible(false);
        item.MissionApply();
        MatchMgr.ScoreTextShow(item.GetDestoryScore(false), this, item.m_Color);
        yield return Wait.Seconds(item.ItemDestoryTime);
        ItemDestroy();
        m_ItemBrusting = false;
    }

    /// <summary>Lets the four neighbours feel the burst: pieces that burst along, or panels that are hit from beside.</summary>
    private void AroundBrust()
    {
        foreach (var side in AroundOrder)
        {
            if (this[side] is not { } cell) continue;
            if (cell is { IsNowItemBrust: true, IsItemArountBrust: true })
            {
                var item = cell.m_Item!;
                cell.BeginItemBurst();
                item.Brust(() => cell.EndItemBurst(item, comboscore: false, hitsPanels: false), ItemType.None);
            }
            else if (cell.IsPanelArountBrust)
            {
                cell.PanelBrust(this);
            }
        }
    }
}
