using System.Collections.Generic;
using Velvet.Ui;
using VelvetEngine;

namespace Velvet.Desktop.Gallery;

/// <summary>A column of the board. Where a piece is taken those above follow one after another, and a new one comes from under the frame.</summary>
internal sealed class LevelColumn(float cellSize)
{
    private const float Ripple = 0.04f;
    private const float FallTime = 0.28f;

    private static readonly string[] NewPieces = ["strawberry", "orange", "lemon", "pear", "gem", "grapes"];

    /// <summary>From the top; none where the board has no cell.</summary>
    private readonly List<(Icon Piece, Icon? Ice)?> cells = [];

    public void Add(Icon piece, Icon? ice) => cells.Add((piece, ice));

    public void AddGap() => cells.Add(null);

    /// <summary>Pieces in ice stay where they are, and others fall past them.</summary>
    public void Fill(Icon taken)
    {
        var (to, moved) = (cells.FindIndex(cell => cell?.Piece == taken), 0);
        for (var from = to - 1; from >= 0; from--)
        {
            if (cells[from] is not { } above || above.Ice is { } ice && ice.Item != null) continue;
            Fall(cells[to]!.Value.Piece, above.Piece.Image.Sprite!, to - from, moved++);
            to = from;
        }
        Fall(cells[to]!.Value.Piece, Resources.Picture("pieces/" + NewPieces[RandomSource.Range(0, NewPieces.Length)]), to + 1, moved);
    }

    private void Fall(Icon piece, Sprite picture, int rows, int order)
    {
        Tween.KillOf(piece.Rect);
        piece.Image.Sprite = picture;
        piece.Rect.LocalScale = Vector3.One;
        piece.Rect.AnchoredPosition = new(0, rows * cellSize);
        Tween.MoveAnchored(piece.Rect, Vector2.Zero, FallTime + 0.05f * rows).Ease(Ease.OutBounce).Delay(order * Ripple);
    }
}
