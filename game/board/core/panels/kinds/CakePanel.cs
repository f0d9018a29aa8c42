namespace Velvet.BoardCore;

/// <summary>A quarter of a cake. All quarters count their hits on the upper left one; the eighth lets the cake explode.</summary>
public sealed class CakePanel : Panel
{
    /// <summary>The <see cref="Panel.Defence"/> of a quarter that takes no more hits and waits for the others.</summary>
    public const int UsedUp = -1;

    /// <summary>The <see cref="Panel.Defence"/> of a whole quarter.</summary>
    public const int FullDefence = 3;

    private const int MostHits = 8;

    private int cakeBrustCnt;

    static CakePanel() => World.OnReset(static () => IsCakeAbility = false);

    /// <summary>A cake is exploding, which spares the others.</summary>
    public static bool IsCakeAbility { get; set; }

    [Fresh] public CakePanel CakePanel_A { get; private set; } = null!;

    public override void Init(Board board, PanelType type, int def, int val, string? addInfo)
    {
        base.Init(board, type, def, val, addInfo);
        SetSprite(Defence);
        (cakeBrustCnt, IsCakeAbility) = (0, false);
        var anchor = type switch
        {
            PanelType.Cake_B => board.Left,
            PanelType.Cake_C => board.Top,
            PanelType.Cake_D => board.TopLeft,
            _ => null,
        };
        CakePanel_A = anchor?.GetPanel<CakePanel>() ?? this;
    }

    public override void Brust(Board? arroundRoot, Action<bool, Panel> Complete)
    {
        if (IsCakeAbility && arroundRoot is not null)
        {
            Complete(false, this);
            return;
        }
        Defence--;
        SetSprite(Defence);
        m_EffectMgr.CakeEffect(m_Board.GetBoardPos(), Defence);
        Complete(true, this);
        if (Defence == 1) Defence = UsedUp;
        CakePanel_A.CountHit();
    }

    private void CountHit()
    {
        cakeBrustCnt++;
        Sound(cakeBrustCnt >= MostHits ? "bigJewel_destroy2" : "bigJewel_destroy1");
        if (cakeBrustCnt == MostHits) AbilityManager.Instance.Ability_CakePanel(m_Board, Clear);
    }

    private void Clear()
    {
        foreach (var cell in new[] { m_Board, m_Board.Right, m_Board.Bottom, m_Board.BottomRight }) cell?.RemoveCake();
    }
}
