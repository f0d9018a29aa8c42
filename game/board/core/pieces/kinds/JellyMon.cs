using System.Collections;
using gemRound;

namespace Velvet.BoardCore;

/// <summary>Eats the pieces that it matches with; once full it can be picked up and dropped where it bursts the most.</summary>
public sealed class JellyMon : Item
{
    private const int MaxEatCnt = 11;

    /// <summary>The first stage with monsters: its lesson is about the first full one.</summary>
    public const int LessonStage = 59;
    public const int LessonPage = 11;

    private ParticleSystem? touchEffect;

    static JellyMon() => World.OnReset(static () => (m_BrustJellyMon, firstFullJellyMon, JellyMon_Fly) = (null, true, false));

    /// <summary>The one that the player has picked up.</summary>
    public static JellyMon? m_BrustJellyMon { get; private set; }
    public static bool firstFullJellyMon { get; set; } = true;
    public static bool JellyMon_Fly { get; private set; }

    public int m_EatCnt { get; private set; }
    public bool IsFull => m_EatCnt >= MaxEatCnt;

    public override void Init(Board board, ItemType type, ColorType color, int val, bool copy)
    {
        m_EatCnt = 0;
        base.Init(board, type, color, val, copy);
        m_BrustJellyMon = null;
        ShowLight(false);
    }

    /// <summary>It is never meant to burst; whatever does it all the same must not wait for ever.</summary>
    public override void Brust(Action Complete, ItemType type) => Complete();

    /// <summary>The second half of its looks is round and full.</summary>
    public override void SetSprite(int index) => base.SetSprite(IsFull ? index + MatchDefine.MaxColor : index);

    public void Eat() => m_EatCnt++;

    public void Animation_Eat()
    {
        Sound("jellymon_eat");
        var time = Look.Play("eat");
        if (IsFull) CallLater(LookFull, time);
    }

    /// <summary>Goes on where a belt or a warp has brought it.</summary>
    public void CopyJellyMon(int eatcnt)
    {
        m_EatCnt = eatcnt;
        if (IsFull) LookFull();
    }

    public override void OnRelease(PointerEvent e)
    {
        // A touch that slips a little still picks it up.
        if (IsFull && e.Under == Owner) SwitchStart = false;
        base.OnRelease(e);
        if (!m_MatchMgr.TakesTouches || SwitchingTouch || !IsFull) return;
        switch (m_MatchMgr.m_TouchState)
        {
            case TouchState.Switching: PickUp(); break;
            case TouchState.JellyMonDrop: m_MatchMgr.SetTouchState(TouchState.Switching); break;
        }
    }

    /// <summary>The next touched cell is where it jumps.</summary>
    public void PickUp()
    {
        m_BrustJellyMon = this;
        Look.Hold(true);
        m_MatchMgr.SetTouchState(TouchState.JellyMonDrop);
        if (KanvuiTutorialManager.Instance.inTutorial) KanvuiTutorialManager.Instance.Tutorial_End();
    }

    /// <summary>Touches mean something else again: none is picked up, and none is under way.</summary>
    public static void PutDown()
    {
        m_BrustJellyMon?.Look.Hold(false);
        (m_BrustJellyMon, JellyMon_Fly) = (null, false);
    }

    /// <summary>Lets the picked one jump onto a cell.</summary>
    public static void JellyMonDrop(Board bd)
    {
        if (SwitchingTouch || JellyMon_Fly || bd.m_Item is null or JellyMon || m_BrustJellyMon is not { } monster) return;
        JellyMon_Fly = true;
        monster.ShowLight(false);
        Sound("jellymon_jump");
        monster.Transform.Position -= new Vector3(0, 0, 1);
        Tween.Sequence()
            .Insert(0, Tween.Scale(monster.Transform, 2, 0.5f).Ease(Ease.OutCubic))
            .Insert(0.5f, Tween.Scale(monster.Transform, 1, 0.5f).Ease(Ease.InCubic))
            .Insert(0, Tween.Move(monster.Transform, bd.GetBoardPos() - new Vector3(0, 0, 1), 1).Ease(Ease.Linear))
            .On(monster).Then(() => monster.Land(bd));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        touchEffect = GetBelow<ParticleSystem>(inactiveToo: true);
    }

    private void Land(Board bd)
    {
        m_MatchMgr.SetTouchState(TouchState.Switching);
        if (m_Board.m_IsJamBoard) bd.JamPanelCreate();
        var color = m_MatchMgr.GetColorRandom(includecrazycolor: false);
        m_EatCnt = 0;
        SetColor(color);
        var home = m_Board;
        m_AbilityMgr.Ability_JellyMon(bd, 1, () =>
        {
            home.ItemDestroy();
            bd.GenItem(ItemType.JellyMon, color);
        });
    }

    private void LookFull()
    {
        // It may have jumped meanwhile.
        if (!IsFull) return;
        SetColor(m_Color);
        ShowLight(true);
        if (!firstFullJellyMon || m_MatchMgr.m_StageIndex != LessonStage || KanvuiTutorialManager.HasTaught(LessonStage)) return;
        firstFullJellyMon = false;
        StartRoutine(Teach());
    }

    private IEnumerator Teach()
    {
        while (m_MatchMgr.m_StepType != StepType.Wait)
        {
            if (m_MatchMgr.m_StepType is StepType.Clear or StepType.Fail) yield break;
            yield return null;
        }
        if (KanvuiTutorialManager.Instance.GetTutorialInfo(LessonStage, LessonPage) is not { List_MaskBoard: [var cell, ..] }) yield break;
        cell.coordinate = new(m_Board.X, m_Board.Y);
        KanvuiTutorialManager.Instance.Tutorial_Start(LessonStage, LessonPage, LessonPage);
    }

    private void ShowLight(bool on)
    {
        if (touchEffect is { } light) light.Owner.Active = on;
    }
}
