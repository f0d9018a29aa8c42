/*
 * Gates pieces by one mode and two lock counts. A piece may come in only while the mode is
 * Allowable and no receive lock is held. The reset on a resting board overwrites even Waiting but
 * leaves the locks, so whoever adds a lock must also take it off.
 */
namespace Velvet.GridCore;

/// <summary>Whether pieces may fall in and out.</summary>
public sealed partial class CellModel
{
    private int receiveLocks;
    private int dropLocks;

    public CellReceiveMode mode { get; private set; }

    public bool isAllowReceive => mode is CellReceiveMode.Allowable && !isReciveLocked;
    public bool isWaitReceive => mode is CellReceiveMode.Waiting;
    public bool isForbidReceive => mode is CellReceiveMode.Forbidden;

    public bool isReciveLocked => receiveLocks > 0;

    /// <summary>Its piece may not fall out.</summary>
    public bool isDropLocked => dropLocks > 0;

    public void ForbidToReceive() => mode = CellReceiveMode.Forbidden;
    public void AllowToReceive() => mode = CellReceiveMode.Allowable;
    public void WaitToReceive() => mode = CellReceiveMode.Waiting;

    /// <summary>Once the board rests, only empty cells take a piece.</summary>
    public void ResetCellReceiveModeOnStable() => mode = HasElement() || HasObstacle() ? CellReceiveMode.Forbidden : CellReceiveMode.Allowable;

    public void AddOneRecieveLocker() => receiveLocks++;
    /// <summary>
    /// Pairs with an earlier add: after two adds, one removal still leaves the cell locked.
    /// </summary>
    public void RemoveOneRecieveLocker() => receiveLocks--;
    public void AddOneDropLocker() => dropLocks++;
    public void RemoveOneDropLocker() => dropLocks--;
}
