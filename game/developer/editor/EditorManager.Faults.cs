using Velvet.BoardCore;

namespace Velvet.Developer;

/// <summary>What keeps the stage from being played, and what was refused.</summary>
public sealed partial class EditorManager
{
    private List<EBoard>? cut;
    private EBoard? refused, beltStart;

    [Fresh] public List<StageFault> Faults { get; } = [];

    /// <summary>The designer has closed what tells of the latest fault.</summary>
    [Fresh] public bool IsFaultLeft { get; private set; }

    /// <summary>Where the latest belt begins.</summary>
    public EBoard? BeltStart => beltStart is { HasBelt: true } ? beltStart : null;

    /// <summary>Where a large thing was refused, since it would have stuck out of the board.</summary>
    public EBoard? Refused => refused;

    /// <summary>The cell to which a fault of the list has led.</summary>
    [Fresh] public EBoard? Sought { get; private set; }

    /// <summary>Where a belt cuts a corner: the cells before and after it, and the one that is missing.</summary>
    public (EBoard From, EBoard To, EBoard Missing)? Cut
    {
        get
        {
            for (var i = 1; i < cut?.Count; i++)
                if (!EBoard.IsArroundBoard(cut[i - 1].INDEX, cut[i].INDEX)) return (cut[i - 1], cut[i], MissingBetween(cut, i));
            return null;
        }
    }

    /// <summary>The cells of the belt that was drawn last, as far as they still belong to it.</summary>
    public List<EBoard> LatestBelt =>
        beltStart is { HasBelt: true, m_ConveyerBeltInfo.WaropIndex: var belt }
            ? m_ListEBoard.FindAll(cell => cell.HasBelt && cell.m_ConveyerBeltInfo.WaropIndex == belt)
            : [];

    public void Refuse(EBoard cell)
    {
        refused = cell;
        Sounds.PlayLimited("error");
    }

    /// <summary>Shows where a fault of the list lies; the whole stage has no place.</summary>
    public void Seek(StageFault fault)
    {
        Sought = fault.Cell is { } cell ? m_ListEBoard[cell] : null;
        Version++;
    }

    /// <summary>Completes the belt that cuts a corner.</summary>
    public void AddMissing()
    {
        if (cut is not { } path || Cut is not var (_, to, missing)) return;
        path.Insert(path.IndexOf(to), missing);
        missing.SetPanel((PanelComp)SelectComp, save: true);
        LayBelt(path);
        Commit();
    }

    /// <summary>Closes what tells of a fault; the fault stays.</summary>
    public void LeaveFault()
    {
        (IsFaultLeft, refused) = (true, null);
        Version++;
    }

    /// <summary>Leads back to what is wrong with the latest belt.</summary>
    public void ShowBeltFault()
    {
        IsFaultLeft = false;
        if (Cut is null && FaultOf(LatestBelt) is { } fault) Seek(fault);
        Version++;
    }

    public StageFault? FaultOf(List<EBoard> belt)
    {
        foreach (var fault in Faults)
            if (belt.Exists(cell => cell.INDEX == fault.Cell)) return fault;
        return null;
    }

    private void LayBelt(List<EBoard> path)
    {
        (cut, IsFaultLeft) = (path, false);
        if (TurnsBelts && Cut is null) path.Reverse();
        EBoard.ConveyerBeltSetting(path, ClosesBelts);
        beltStart = GetEBoard(path[0].m_ConveyerBeltInfo.WaropIndex);
        if (Cut is null) cut = null;
    }

    /// <summary>Of the two corners between slanting cells the one that the belt does not use yet.</summary>
    private EBoard MissingBetween(List<EBoard> path, int at)
    {
        var (from, to) = (path[at - 1], path[at]);
        var corner = m_ListEBoard[to.X + from.Y * MatchDefine.MaxX];
        return path.Contains(corner) ? m_ListEBoard[from.X + to.Y * MatchDefine.MaxX] : corner;
    }

    private void Judge()
    {
        Faults.Clear();
        Faults.AddRange([.. StageCheck.FindFaults(CSD), .. StageGoals.FaultsOf(CSD).Select(static fault => new StageFault(null, fault))]);
    }
}
