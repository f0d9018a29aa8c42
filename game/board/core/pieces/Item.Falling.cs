using System.Collections;

namespace Velvet.BoardCore;

/// <summary>How a piece falls into its cell.</summary>
public abstract partial class Item
{
    /// <summary>Further away than any cell: it moves the wrong way.</summary>
    private const float Lost = 10;

    /// <summary>Close enough for a piece that vanishes in a warp.</summary>
    private const float Gone = 0.2f;

    /// <summary>For so many frames a piece may rest between two side drops of one streak.</summary>
    private const int StreakPause = 2;

    private bool isDropAnimCheck;
    private int permissibleFrame;

    /// <summary>
    /// Brings the piece to a place and tells when it is there. <paramref name="bd"/> is the cell that receives it, none in a warp;
    /// <paramref name="drop_Dir"/> the side from which that cell receives.
    /// </summary>
    public IEnumerator DropAnim(Vector3 des, bool Create, bool side, Board? bd, Action? onComplete, DROP_DIR drop_Dir)
    {
        while (!growth.IsDone) yield return null;
        if (side) StartDropAnimCheck();
        else StopDropAnimCheck();
        if (Owner.ActiveInScene)
        {
            StartRoutine(Fall(des, Create, side, bd, onComplete, drop_Dir));
            yield break;
        }
        // A piece that is not shown arrives at once.
        Transform.Position = des;
        onComplete?.Invoke();
    }

    /// <summary>Squashes it as it lands.</summary>
    public void Animation_Bound() => Look.Land();

    private IEnumerator Fall(Vector3 des, bool create, bool side, Board? bd, Action? onComplete, DROP_DIR drop_Dir)
    {
        m_ItemDrop.Begin(create, side);
        var direction = (des - Transform.Position).Normalized;
        while (true)
        {
            Transform.Position += direction * (Clock.Delta * m_ItemDrop.Speed());
            var distance = Vector3.Distance(Transform.Position, des);
            if (HasArrived(drop_Dir, des) || bd is null && distance <= Gone) break;
            if (distance > Lost)
            {
                JxDebug.LogError("블록이 위로 이동 중이네...? " + drop_Dir);
                break;
            }
            yield return null;
        }
        StayInside(false);
        // A rainbow floats in front of the others.
        Transform.Position = m_ItemType == ItemType.Rainbow ? new(des.X, des.Y, Transform.Position.Z) : des;
        Land(side, bd);
        onComplete?.Invoke();
    }

    private void Land(bool side, Board? bd)
    {
        if (bd is null)
        {
            m_ItemDrop.Init();
        }
        else if (bd.CheckLastDrop())
        {
            bd.m_Item?.Animation_Bound();
            m_ItemDrop.Init();
        }
        else if (side)
        {
            m_ItemDrop.Init_Side();
        }
        else
        {
            m_ItemDrop.FirstBoardDrop = false;
            if (m_ItemDrop.CreateDrop && bd.HasPieceDownstream()) m_ItemDrop.Init();
        }
    }

    private bool HasArrived(DROP_DIR from, Vector3 des) => from switch
    {
        DROP_DIR.U => des.Y >= Transform.Position.Y,
        DROP_DIR.D => des.Y <= Transform.Position.Y,
        DROP_DIR.L => des.X <= Transform.Position.X,
        DROP_DIR.R => des.X >= Transform.Position.X,
        _ => false,
    };

    private void StartDropAnimCheck()
    {
        m_ItemDrop.consecutively++;
        permissibleFrame = StreakPause;
        if (!isDropAnimCheck) StartRoutine(DropAnimCheck());
    }

    private void StopDropAnimCheck()
    {
        if (!isDropAnimCheck) return;
        StopAllRoutines();
        EndStreak();
    }

    private IEnumerator DropAnimCheck()
    {
        isDropAnimCheck = true;
        while (permissibleFrame >= 0)
        {
            yield return Wait.EndOfFrame;
            if (!m_Board.m_DropAnim) permissibleFrame--;
        }
        EndStreak();
    }

    private void EndStreak() => (isDropAnimCheck, m_ItemDrop.consecutively) = (false, 0);
}
