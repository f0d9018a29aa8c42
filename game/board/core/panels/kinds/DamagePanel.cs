using System;

namespace Velvet.BoardCore;

/// <summary>A panel that loses one of its hits with every burst that reaches it.</summary>
public abstract class DamagePanel : Panel
{
    /// <summary>The goal that each hit counts towards; none for some.</summary>
    protected virtual (MissionType Type, MissionKind Kind)? Goal => null;

    public override void Init(Board board, PanelType type, int def, int val, string? addInfo)
    {
        base.Init(board, type, def, val, addInfo);
        SetSprite(Defence);
    }

    public override void Brust(Board? arroundRoot, Action<bool, Panel> Complete)
    {
        Defence--;
        SetSprite(Defence);
        ShowHit();
        Complete(true, this);
    }

    public override void MissionApply()
    {
        if (Goal is var (type, kind)) Report(type, kind);
    }

    /// <summary>What is seen and heard of a hit, and what else follows from it; <see cref="Panel.Defence"/> tells what is left.</summary>
    protected abstract void ShowHit();
}

public sealed class BreadPanel : DamagePanel
{
    protected override (MissionType, MissionKind)? Goal => (MissionType.OrderN, MissionKind.Bread);

    protected override void ShowHit()
    {
        if (Defence == 0) m_EffectMgr.BreadEffect(m_Board.GetBoardPos(), 0);
        else m_EffectMgr.BreadEffect2(m_Board.GetBoardPos(), 0);
        Sound(Defence == 0 ? "defense_destroy2" : "defense_destroy");
    }
}

public sealed class WaferPanel : DamagePanel
{
    protected override (MissionType, MissionKind)? Goal => (MissionType.Wafer, MissionKind.Wafer);

    protected override void ShowHit()
    {
        if (Defence < 2) m_EffectMgr.WaferEffect(m_Board.GetBoardPos(), Defence);
        else m_EffectMgr.WaferEffect2(m_Board.GetBoardPos(), 0);
        Sound("w_crush");
    }
}

public sealed class LollyCagePanel : DamagePanel
{
    protected override (MissionType, MissionKind)? Goal => (MissionType.OrderN, MissionKind.LollyCage);

    protected override void ShowHit()
    {
        m_EffectMgr.LollyCageEffect(m_Board.GetBoardPos(), Defence == 0 ? 1 : 0);
        if (Defence == 2) m_EffectMgr.LollyCageEffect2(m_Board.GetBoardPos(), 2);
        Sound("cage_destroy");
    }
}

public sealed class IceCagePanel : DamagePanel
{
    protected override (MissionType, MissionKind)? Goal => (MissionType.OrderN, MissionKind.IceCage);

    protected override void ShowHit()
    {
        m_EffectMgr.IceCageEffect(m_Board.GetBoardPos(), Defence);
        Sound("ice_crush");
    }
}

/// <summary>Covers a stele and uncovers it with its last hit.</summary>
public sealed class SteleHidePanel : DamagePanel
{
    protected override void ShowHit()
    {
        m_EffectMgr.SteleHideEffect(m_Board.GetBoardPos(), Defence);
        Sound("w_crush");
        if (Defence == 0) m_Board.GetPanel<StelePanel>()?.CheckSteleClear();
    }
}
