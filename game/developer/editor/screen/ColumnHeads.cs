/*
 * Puts a tile above each column with small pictures of the spawn rows that are set for it,
 * followed by an arrow. Build makes a fixed set of parts per column, in column order; Show fills
 * them from SpawnCard.Rows and Manager.LineOf, hides the pictures not needed and centres the rest.
 */
using Velvet.BoardCore;
using static Velvet.Developer.EditorLook;

namespace Velvet.Developer;

/// <summary>Above each column of the board stands what comes into it.</summary>
internal sealed class ColumnHeads : EditorPart
{
    private const int Most = 3;
    private const float Width = EditorBoard.Cell - 8, PictureSize = 21, WaySize = 16;

    private readonly List<(Plate Head, Icon[] Pictures, Icon Way)> heads = [];

    public static SceneObject Build()
    {
        var columns = new ColumnHeads();
        var row = new SceneObject("Heads", From(EditorBoard.Corner.X, 92, EditorBoard.Cell * MatchDefine.MaxX, 36)) { columns };
        for (var i = 0; i < MatchDefine.MaxX; i++)
        {
            var head = NewTile($"Head {i + 1}", From(i * EditorBoard.Cell + 4, 0, Width, 34), 2);
            Icon[] pictures = [.. Enumerable.Range(0, Most).Select(static _ => new Icon("Picture", "kit/pixel", From(0, 6, PictureSize, PictureSize)))];
            var way = NewMark("Way", "down", From(0, 8, WaySize, WaySize), Lilac);
            foreach (var picture in pictures) head.Add(picture);
            head.Add(way);
            columns.heads.Add((head, pictures, way));
            row.Add(head);
        }
        return row;
    }

    protected override void Show()
    {
        foreach (var (column, (head, pictures, way)) in heads.Index())
        {
            // LineOf is read by column index; a row counts here when its flag for this column is
            // set.
            var coming = SpawnCard.Rows.Where(row => Manager.LineOf(row.Type, areColumns: true)[column]).Select(static row => row.Picture).ToArray();
            head.Image.Color = Color.White.WithA(coming.Length > 0 ? 1 : 0.6f);
            // Together they stand in the middle.
            var x = (Width - Math.Min(coming.Length, Most) * PictureSize - WaySize) / 2;
            // The left edge x runs along. Two pictures and the arrow take 2 * 21 + 16 = 58, so
            // they begin at (Width - 58) / 2 and the arrow follows 42 further on. With nothing
            // coming the arrow stands alone; entries past Most are not shown.
            for (var i = 0; i < Most; i++)
            {
                pictures[i].Item.Active = i < coming.Length;
                if (i >= coming.Length) continue;
                pictures[i].Image.Sprite = Resources.Picture(coming[i]);
                pictures[i].Rect.AnchoredPosition = pictures[i].Rect.AnchoredPosition.WithX(x);
                x += PictureSize;
            }
            way.Rect.AnchoredPosition = way.Rect.AnchoredPosition.WithX(x);
        }
    }
}
