/*
 * Settles its colour in Init and checks it in Brust against the piece of the neighbour that burst.
 * A hit from its own cell has no neighbour and skips that check.
 */
namespace Velvet.BoardCore;

/// <summary>Breaks at once, but beside it only for its own colour.</summary>
public sealed class CrackerPanel : Panel
{
    private ColorType color;

    public override void Init(Board board, PanelType type, int def, int val, string? addInfo)
    {
        base.Init(board, type, def, val, addInfo);
        // The drawn colour is kept, so picture, check and effect agree even when def is Rnd.
        color = ColorOf(def);
        SetSprite((int)color);
    }

    public override void Brust(Board? arroundRoot, Action<bool, Panel> Complete)
    {
        if (arroundRoot is { m_Item: null }) JxDebug.LogError("아이템은 무조껀 있을꺼라고 예상했는데 어떻게 타는거지??");
        if (arroundRoot is not null && arroundRoot.m_Item?.m_Color != color)
        {
            Complete(false, this);
            return;
        }
        // Set before Complete, since a panel at 0 is removed.
        Defence = 0;
        m_EffectMgr.CrackerEffect(m_Board.GetBoardPos(), color);
        Sound("spiral_destroy");
        Complete(true, this);
    }

    public override void MissionApply() => Report(MissionType.OrderN, MissionKind.Cracker);
}
