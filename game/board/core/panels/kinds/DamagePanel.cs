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
        if (Defence > 0) Look?.Play("hit");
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
