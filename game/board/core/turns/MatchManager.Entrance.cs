namespace Velvet.BoardCore;

/// <summary>How the board comes before the player: it drops onto its place, and the pieces rain in column by column.</summary>
public sealed partial class MatchManager
{
    private const float FieldDrop = 0.26f;
    private const float FieldDropTime = 0.45f;
    private const float ColumnPause = 0.03f;
    private const float RowPause = 0.02f;

    /// <summary>After it every piece has landed.</summary>
    private const float RainTime = 0.75f;

    /// <summary>Where the board stands.</summary>
    private Vector3 fieldPlace;

    /// <summary>Lifts the board and keeps its pieces out of sight.</summary>
    private void PrepareEntrance()
    {
        if (fieldPlace == Vector3.Zero) fieldPlace = GameField.Transform.Position;
        GameField.Transform.Position = fieldPlace + new Vector3(0, FieldDrop, 0);
        foreach (var cell in m_ListBoard) cell.m_Item?.Look.DropIn(float.PositiveInfinity);
    }

    /// <summary>Over when the board stands still.</summary>
    private Tween EnterBoard()
    {
        foreach (var cell in m_ListBoard)
        {
            if (cell.m_Item is not { } item) continue;
            item.Look.DropIn(cell.X * ColumnPause + (MatchDefine.MaxY - cell.Y) * RowPause);
            item.StayInside(true);
        }
        CallLater(LetPiecesOut, RainTime);
        return Tween.Move(GameField.Transform, fieldPlace, FieldDropTime).Ease(Ease.OutBack);
    }

    /// <summary>Pieces that rained in may reach over the frame again; those that fall meanwhile see to it themselves.</summary>
    private void LetPiecesOut()
    {
        foreach (var cell in m_ListBoard)
            if (!cell.m_DropAnim) cell.m_Item?.StayInside(false);
    }
}
