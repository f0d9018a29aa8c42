namespace Velvet.BoardCore;

/// <summary>
/// A piece. Its template says what it allows; the kinds say what happens when it bursts, combines or is taken.
/// Whoever bursts a piece hands in what to call when it is done.
/// </summary>
public abstract partial class Item : Component
{
    /// <summary>The size of a new piece.</summary>
    private const float Seed = 0.3f;

    private Tween growth;
    private List<SpriteRenderer> pictures = [];

    /// <summary>Shown when a match makes it.</summary>
    public int CreateScore;
    public int DestoryScore;
    public bool Match = true;
    public bool Switch = true;
    public bool Drop = true;
    public bool m_Brust = true;

    /// <summary>Bursts when a neighbour does.</summary>
    public bool ArountBrust;

    /// <summary>Becomes something of its own, so a match puts its special elsewhere.</summary>
    public bool HaveNextItem;

    [Fresh] public Board m_Board = null!;
    [Fresh] public ItemType m_ItemType;
    [Fresh] public ColorType m_Color;
    [Fresh] public int m_Value;

    /// <summary>The partner of the combination that burst it, none when it burst alone.</summary>
    [Fresh] public ItemType m_Conbinetype = ItemType.None;

    /// <summary>The latest partner that was a piece.</summary>
    [Fresh] public ItemType m_CombineType = ItemType.None;
    [Fresh] public bool m_BrustEffect = true;
    [Fresh] public bool m_BrustScore = true;

    /// <summary>Its burst is felt by the neighbours.</summary>
    [Fresh] public bool m_BrustArround = true;
    [Fresh] public bool m_BrustSound = true;

    /// <summary>Warps passed since the board was last at rest.</summary>
    [Fresh] public int m_WarpPassCount;

    /// <summary>Seconds from its burst until its cell is free.</summary>
    [Fresh] public float ItemDestoryTime;

    public ItemDrop m_ItemDrop { get; } = new();

    /// <summary>Its picture, which moves on its own below the piece.</summary>
    [Fresh] public BoardLook Look { get; private set; } = null!;

    protected static MatchManager m_MatchMgr => MatchManager.Instance;
    protected static EffectManager m_EffectMgr => EffectManager.Instance;
    protected static AbilityManager m_AbilityMgr => AbilityManager.Instance;

    public virtual int GetDestoryScore(bool combo) => DestoryScore;

    /// <summary>Begins a new life on a cell. <paramref name="copy"/> tells that it goes on where another piece ended.</summary>
    public virtual void Init(Board board, ItemType type, ColorType color, int val, bool copy)
    {
        SetVisible(true);
        (m_BrustEffect, m_BrustScore, m_BrustArround, m_BrustSound) = (true, true, true, true);
        (m_Board, m_ItemType, m_Value, m_Conbinetype, m_CombineType) = (board, type, val, ItemType.None, ItemType.None);
        (m_WarpPassCount, ItemDestoryTime) = (0, 0.25f);
        m_ItemDrop.Init();
        StayInside(false);
        Tween.KillOf(Transform);
        (Transform.LocalScale, Transform.LocalAngles) = (Vector3.One, Vector3.Zero);
        StopAllRoutines();
        if (color == ColorType.Rnd) SetColorRandom();
        else SetColor(color);
    }

    /// <summary>Plays its burst. <paramref name="type"/> is the special that hit it, none for a match.</summary>
    public virtual void Brust(Action Complete, ItemType type) { }

    /// <summary>Plays how it is delivered.</summary>
    public virtual void Take(Action Complete) { }

    /// <summary>The kinds that it goes off together with.</summary>
    protected virtual ItemType[] Partners => [];

    public bool CheckCombine(ItemType combinetype) => Array.IndexOf(Partners, combinetype) >= 0;

    /// <summary>Bursts it together with a partner; none removes it as the partner of another piece.</summary>
    public virtual void CombineBrust(ItemType combinetype, Action Complete)
    {
        m_Conbinetype = combinetype;
        if (combinetype != ItemType.None) m_CombineType = combinetype;
    }

    /// <summary>Counts towards the goals.</summary>
    public virtual void MissionApply() { }

    public virtual void Destroy() => ObjectPool.Instance.Restore(Owner);

    /// <summary>Shows one of its looks; a coloured piece has one for each colour.</summary>
    public virtual void SetSprite(int index)
    {
        if (!Look.Show(index)) JxDebug.LogError("이미지 갯수를 넘어가는 세팅 : " + m_ItemType);
    }

    /// <summary>Lets it grow to its size; a fall waits for that.</summary>
    public void Grow(float seconds)
    {
        Transform.LocalScale = new(Seed, Seed, Seed);
        growth = Tween.Scale(Transform, 1, seconds);
    }

    /// <summary>Hides what of it reaches beyond the floor, while it comes in from behind the frame.</summary>
    public virtual void StayInside(bool isHidden)
    {
        foreach (var picture in pictures) picture.MaskUse = isHidden ? MaskUse.Inside : MaskUse.None;
    }

    /// <summary>Shows or hides the picture; the piece itself stays.</summary>
    public void SetVisible(bool visible) => Look.Appear(visible);

    public void SetColor(ColorType color)
    {
        m_Color = color;
        if (color != ColorType.None) SetSprite((int)color - 1);
    }

    public void SetColorRandom() => SetColor(m_MatchMgr.GetColorRandom(includecrazycolor: true));

    /// <summary>Another colour of the level; with a single one it keeps its own.</summary>
    public void SetColorRandomOther() => SetColor(m_MatchMgr.GetColorRandomOther(m_Color));

    /// <summary>Whether a piece is on one of the four cells beside.</summary>
    public bool CheackNeighbor(Item item) => Array.Exists(Board.Sides, side => m_Board[side]?.m_Item == item);

    protected void Report(MissionType type, MissionKind kind) => MissionManager.Instance.MissionApply(Owner, type, kind, 1);
    protected static void Sound([Names<SoundClip>] string clip) => gemRound.SoundManager.PlayEffect(clip, false, 1);

    protected override void OnCreate()
    {
        Look = GetBelow<BoardLook>(inactiveToo: true)!;
        pictures = Look.GetAllBelow<SpriteRenderer>(inactiveToo: true);
    }

    protected override void OnDisabled()
    {
        StopDropAnimCheck();
        // A held piece that goes is held no longer.
        if (Swap_A == this) SwitchStart = false;
    }
}
