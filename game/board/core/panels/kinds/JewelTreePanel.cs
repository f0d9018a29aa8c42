/*
 * Grows one jewel for each hit it accepts, and with the fourth throws pieces onto the board. Brust
 * starts CoJewelProcess, which shows the next jewel and, once all are out, runs Throw before it
 * reports back. The counter jewelCnt and the flag isCoJewel carry the state between hits, and
 * JewelInit empties the tree for the next round.
 */
using System.Collections;

namespace Velvet.BoardCore;

/// <summary>A tree of four cells. Each hit grows a jewel, and four of them fly onto the board as pieces.</summary>
public sealed class JewelTreePanel : Panel
{
    private const int Jewels = 4;

    private int jewelCnt;
    private bool isCoJewel;

    /// <summary>Where the jewels hang.</summary>
    public List<SpriteRenderer> m_ListJewel { get; } = [];

    public override void Init(Board board, PanelType type, int def, int val, string? addInfo)
    {
        base.Init(board, type, def, val, addInfo);
        SetSprite(Defence);
        // In the middle of its four cells.
        if (Look is { } look) look.Transform.LocalPosition = new(MatchDefine.BoardWidth / 2, -MatchDefine.BoardHeight / 2, 0);
        isCoJewel = false;
        JewelInit();
    }

    public override void Brust(Board? arroundRoot, Action<bool, Panel> Complete)
    {
        // A hit that comes while a jewel still grows, or while the pieces fly, is answered at once
        // and grows nothing.
        if (isCoJewel) Complete(false, this);
        else AbilityManager.Instance.Await(StartRoutine(CoJewelProcess(Complete)));
    }

    private void JewelInit()
    {
        jewelCnt = 0;
        foreach (var jewel in m_ListJewel) jewel.Transform.Parent!.Owner.Active = false;
    }

    private IEnumerator CoJewelProcess(Action<bool, Panel> Complete)
    {
        isCoJewel = true;
        // The fourth hit takes index 3 and leaves the count at 4, which starts Throw; JewelInit
        // must then zero it, or the next hit would reach past the jewels.
        var jewel = m_ListJewel[jewelCnt++].Transform.Parent!;
        jewel.Owner.Active = true;
        jewel.LocalScale = Vector3.Zero;
        Tween.Scale(jewel, 1, 0.3f).Ease(Ease.Linear);
        m_EffectMgr.JewelTreeEffect(jewel.Position);
        yield return Wait.Seconds(0.2f);
        Sound("cre_candy2");
        // Together 0.5 s have passed, so the 0.3 s growth is over before the throw or the answer.
        yield return Wait.Seconds(0.3f);
        if (jewelCnt == Jewels) yield return Throw();
        isCoJewel = false;
        Complete(false, this);
    }

    private IEnumerator Throw()
    {
        var fruits = new List<Item>();
        for (var i = 0; i < Jewels; i++)
        {
            // A piece that can't be made is skipped, so fruits may hold fewer than four and its
            // indexes need not match the jewels.
            if (m_Board.CreateItem(m_Board.m_CSD.JewelTreeItem[i], m_Board.m_CSD.JewelTreeItemColor[i]) is not { } fruit) continue;
            fruit.Transform.Position = m_ListJewel[i].Transform.Position + new Vector3(0, 0, -1);
            m_EffectMgr.ItemChangeEffect(fruit.Transform.Position);
            fruits.Add(fruit);
        }
        JewelInit();
        Sound("tm");
        yield return Wait.Seconds(0.5f);

        Sound("blockchange");
        // Target i belongs to fruit i. With fewer targets than fruits, the rest don't fly and are
        // only destroyed at the end.
        var targets = m_MatchMgr.GetNormalItemBoards(fruits.Count);
        var flights = new List<Tween>();
        for (var i = 0; i < targets.Count; i++)
        {
            (targets[i].m_ItemBrusting, targets[i].m_DropAnim) = (true, true);
            var fruit = fruits[i].Transform;
            flights.Add(Tween.Sequence()
                .Insert(0, Tween.Scale(fruit, 2, 0.4f).Ease(Ease.OutCubic))
                .Insert(0.4f, Tween.Scale(fruit, 1, 0.4f).Ease(Ease.InCubic))
                .Insert(0, Tween.Move(fruit, targets[i].GetBoardPos() + new Vector3(0, 0, -1), 0.8f).Ease(Ease.Linear)));
        }
        while (flights.Exists(static flight => !flight.IsDone)) yield return null;
        for (var i = 0; i < targets.Count; i++)
        {
            (targets[i].m_ItemBrusting, targets[i].m_DropAnim) = (false, false);
            // The flown piece only carries type and colour: the cell generates its own, and the
            // carriers are destroyed below.
            targets[i].GenItem(fruits[i].m_ItemType, fruits[i].m_Color);
            m_EffectMgr.ItemChangeEffect(targets[i].GetBoardPos());
            targets[i].m_MatchingCheck = true;
        }
        Sound("tm");
        foreach (var fruit in fruits) fruit.Destroy();
        m_MatchMgr.MatchAgain();
    }
}
