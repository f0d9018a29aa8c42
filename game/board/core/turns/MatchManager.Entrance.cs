using VelvetEngine;

namespace Velvet.BoardCore;

/// <summary>How the board comes before the player: it drops onto its place, and the pieces rain in column by column.</summary>
public sealed partial class MatchManager
{
    private const float FieldDrop = 0.26f;
    private const float FieldDropTime = 0.45f;
    private const float ColumnPause = 0.03f;
    private const float RowPause = 0.02f;

    private void HidePieces()
    {
        foreach (var cell in m_ListBoard) cell.m_Item?.Look.DropIn(float.PositiveInfinity);
    }

    private void EnterBoard()
    {
        var field = GameField.Transform;
        var place = field.Position;
        field.Position = place + new Vector3(0, FieldDrop, 0);
        Tween.Move(field, place, FieldDropTime).Ease(Ease.OutBack);
        foreach (var cell in m_ListBoard) cell.m_Item?.Look.DropIn(FieldDropTime / 2 + cell.X * ColumnPause + (MatchDefine.MaxY - cell.Y) * RowPause);
    }
}
