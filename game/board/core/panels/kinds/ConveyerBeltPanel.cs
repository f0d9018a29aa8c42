using System.Collections;

namespace Velvet.BoardCore;

/// <summary>
/// A cell of a belt. What leaves the board at a belt's end comes in again at its start, as a copy, so both ends can be seen at once.
/// </summary>
public sealed class ConveyerBeltPanel : Panel
{
    private const float ConveyerBeltSpeed = 1.2f;
    private const float MoveTime = MatchDefine.BoardWidth / ConveyerBeltSpeed;

    /// <summary>So far from the middle of the last cell, in cells, pieces are gone: there is the dark of the gate.</summary>
    private const float GateDepth = 0.62f;

    private const float SparkleDepth = -0.5f;

    /// <summary>Shown while the belt moves.</summary>
    public SceneObject? Arrow { get; init; }

    /// <summary>The gate beside the cell through which pieces come and go; only ends have one.</summary>
    public SceneObject? m_Mask { get; init; }

    /// <summary>Sparkles where pieces come and go; only ends have some.</summary>
    public SceneObject? m_Particle { get; init; }

    [Fresh] public ConveyerBeltInfo m_ConveyerBeltInfo { get; private set; } = new();

    /// <summary>For a start: the cell where its belt ends.</summary>
    [Fresh] public Board? EndBoard { get; set; }

    private Board? Upstream => Neighbour(m_ConveyerBeltInfo.Dir_In);

    public override void Init(Board board, PanelType type, int def, int val, string? addInfo)
    {
        base.Init(board, type, def, val, addInfo);
        m_ConveyerBeltInfo = DataManager.Deserialize<ConveyerBeltInfo>(addInfo ?? "") ?? new();
        EndBoard = null;
        ShowShape();
        SetArrow(false);
    }

    public void SetArrow(bool onoff)
    {
        if (Arrow is { } arrow) arrow.Active = onoff;
    }

    /// <summary>Lifts the cell's piece.</summary>
    public void ConveyerBeltInItSetting()
    {
        (m_Board.CoveyerItem, m_Board.m_Item) = (m_Board.m_Item, null);
        SetArrow(true);
    }

    public IEnumerator ConveyerBeltMove() => m_ConveyerBeltInfo.Type switch
    {
        ConveyerBeltType.Start => ComeIn(),
        ConveyerBeltType.End => GoOut(),
        _ => TakeOver(Vector3.Zero),
    };

    private IEnumerator ComeIn()
    {
        if (EndBoard?.CoveyerItem is not { } original) yield break;
        if (m_Board.GenCopy(original) is not { } copy) yield break;
        copy.Transform.Position = m_Board.GetBoardPos() + OutOf(m_ConveyerBeltInfo.Dir_In) * GateDepth;
        copy.Grow(MoveTime);
        yield return Carry(copy, DepthOf(m_ConveyerBeltInfo.Dir_In));
    }

    private IEnumerator GoOut()
    {
        var depth = DepthOf(m_ConveyerBeltInfo.Dir_Out);
        var arrival = StartRoutine(TakeOver(depth));
        if (m_Board.CoveyerItem is { } leaving)
        {
            Tween.Scale(leaving.Transform, 0, MoveTime).Ease(Ease.InQuad);
            yield return Tween.Move(leaving.Transform, m_Board.GetBoardPos() + OutOf(m_ConveyerBeltInfo.Dir_Out) * GateDepth, MoveTime).Ease(Ease.InOutQuad);
            leaving.Destroy();
        }
        yield return arrival;
    }

    private IEnumerator TakeOver(Vector3 depth)
    {
        if (Upstream?.CoveyerItem is not { } item) yield break;
        (m_Board.m_Item, item.m_Board) = (item, m_Board);
        yield return Carry(item, depth);
    }

    private IEnumerator Carry(Item item, Vector3 depth)
    {
        yield return Tween.Move(item.Transform, m_Board.GetBoardPos() + depth, MoveTime).Ease(Ease.InOutQuad);
        item.Transform.Position = m_Board.GetBoardPos();
        m_Board.m_MatchingCheck = true;
    }

    private void ShowShape()
    {
        var (from, to) = ((int)m_ConveyerBeltInfo.Dir_In, (int)m_ConveyerBeltInfo.Dir_Out);
        var isStraight = (from + 2) % 4 == to;
        Look?.Show(isStraight ? 0 : 1);
        if (Look is { } look) look.Transform.LocalAngles = isStraight || (to + 1) % 4 == from ? new(0, 0, from * -90) : new(180, 0, from * 90);
        if (m_Mask is not { } mask || m_Particle is not { } sparkles) return;
        mask.Active = sparkles.Active = m_ConveyerBeltInfo.Type != ConveyerBeltType.Mid;
        var open = m_ConveyerBeltInfo.Type == ConveyerBeltType.Start ? m_ConveyerBeltInfo.Dir_In : m_ConveyerBeltInfo.Dir_Out;
        mask.Transform.LocalPosition = OutOf(open);
        mask.Transform.LocalAngles = new(0, 0, 180 - 90 * (int)open);
        // At the edge of the cell and in front of its piece; they fly inwards.
        sparkles.Transform.LocalPosition = (OutOf(open) / 2).WithZ(SparkleDepth);
        sparkles.Transform.LocalAngles = new(0, 0, -90 * (int)open);
    }

    private Board? Neighbour(ConveyerBeltDir side) => side switch
    {
        ConveyerBeltDir.Left => m_Board.Left,
        ConveyerBeltDir.Top => m_Board.Top,
        ConveyerBeltDir.Right => m_Board.Right,
        _ => m_Board.Bottom,
    };

    /// <summary>The way to the next cell on a side, a little further back than pieces at rest.</summary>
    private static Vector3 OutOf(ConveyerBeltDir side) => DepthOf(side) + side switch
    {
        ConveyerBeltDir.Left => new(-MatchDefine.BoardWidth, 0, 0),
        ConveyerBeltDir.Top => new(0, MatchDefine.BoardHeight, 0),
        ConveyerBeltDir.Right => new(MatchDefine.BoardWidth, 0, 0),
        _ => new(0, -MatchDefine.BoardHeight, 0),
    };

    private static Vector3 DepthOf(ConveyerBeltDir side) => new(0, 0, side is ConveyerBeltDir.Left or ConveyerBeltDir.Top ? 0.06f : 0.11f);
}
