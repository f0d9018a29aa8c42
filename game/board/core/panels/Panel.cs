namespace Velvet.BoardCore;

/// <summary>
/// Everything on a cell that is no piece: floors, blocks, cages, goals and what moves or makes pieces. Its template says what it lets pieces do
/// and whether bursts reach it; the kinds say what a hit does.
/// </summary>
public abstract class Panel : Component, IPressHandler
{
    /// <summary>Scored by each hit.</summary>
    public int DestoryScore;

    /// <summary>A piece may stand here.</summary>
    public bool ItemExist = true;

    /// <summary>Pieces may fall from here and through here.</summary>
    public bool ItemDrop = true;
    public bool ItemMatch = true;
    public bool ItemSwitch = true;
    public bool ItemBrust = true;

    /// <summary>Hit when its cell bursts.</summary>
    public bool PanelBrust = true;

    /// <summary>Can be removed by play.</summary>
    public bool PanelDestroy = true;

    /// <summary>Hit when a cell beside bursts.</summary>
    public bool ArountBrust = true;

    /// <summary>Does not keep jam away.</summary>
    public bool TogetherMission = true;

    [Fresh] public Board m_Board = null!;
    [Fresh] public PanelType m_PanelType;

    /// <summary>Hits left; some kinds keep a colour or a shape here.</summary>
    [Fresh] public int Defence = 1;
    [Fresh] public int Value;

    /// <summary>Seconds from a hit until its goal counts and an empty panel goes.</summary>
    [Fresh] public float PanelDestoryTime = 0.25f;

    /// <summary>Its picture; some panels have none.</summary>
    [Fresh] public BoardLook? Look { get; private set; }

    protected static MatchManager m_MatchMgr => MatchManager.Instance;
    protected static EffectManager m_EffectMgr => EffectManager.Instance;

    public virtual void Init(Board board, PanelType type, int def, int val, string? addInfo)
    {
        SetVisible(true);
        (Transform.LocalScale, Transform.LocalAngles) = (Vector3.One, Vector3.Zero);
        (m_Board, m_PanelType, Defence, Value, PanelDestoryTime) = (board, type, def, val, 0.25f);
    }

    /// <summary>
    /// Takes a hit, from a neighbour or, without one, from its own cell, and tells once whether it counted.
    /// What stands at 0 then is removed.
    /// </summary>
    public virtual void Brust(Board? arroundRoot, Action<bool, Panel> Complete) => Complete(false, this);

    /// <summary>The colour that its number stands for; <see cref="ColorType.Rnd"/> draws one of the level's.</summary>
    protected static ColorType ColorOf(int def)
    {
        var colors = m_MatchMgr.m_AppearColor;
        return def == (int)ColorType.Rnd ? colors[RandomSource.Range(0, colors.Count)] : (ColorType)def;
    }

    /// <summary>Plays how it comes onto a running board.</summary>
    public virtual void Create() { }

    /// <summary>Counts a hit towards the goals.</summary>
    public virtual void MissionApply() { }

    /// <summary>Plays how it makes a piece.</summary>
    public virtual void AddAction() { }

    /// <summary>Shows how much of it is left; nothing changes for a number that it has no look for.</summary>
    public virtual void SetSprite(int def)
    {
        if (def >= 1) Look?.Show(def - 1);
    }

    public void SetVisible(bool visible) => Look?.Appear(visible);

    public void OnPress(PointerEvent e)
    {
        if (!m_MatchMgr.TakesTouches) return;
        if (m_MatchMgr.m_TouchState == TouchState.CashItemUse) UIGamePlay.Instance.CashItemUse(m_Board);
        else if (!ItemExist && Look is { } look)
        {
            look.Play("hit");
            Sounds.Play("select");
        }
    }

    protected void Report(MissionType type, MissionKind kind) => MissionManager.Instance.MissionApply(Owner, type, kind, 1);
    protected static void Sound([Names<SoundClip>] string clip) => gemRound.SoundManager.PlayEffect(clip, false, 1);

    protected override void OnCreate() => Look = GetBelow<BoardLook>(inactiveToo: true);
}
