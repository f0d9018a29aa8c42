/*
 * Build lays out one head for each column with empty picture places, and Show fills them whenever
 * the editor's version changes. The kinds, their order and their pictures come from
 * SpawnCard.Rows, so both displays agree.
 */
using static Velvet.BoardCore.EditorLook;

namespace Velvet.BoardCore;

/// <summary>Above each column of the board stands what comes into it.</summary>
internal sealed class ColumnHeads : EditorPart
{
    private const int Most = 3;
    private const float PictureSize = 17;

    private readonly List<(Plate Head, Icon[] Pictures)> heads = [];

    public static SceneObject Build()
    {
        var columns = new ColumnHeads();
        // The component sits in the row it builds; there its frame hook runs and calls Show.
        var row = new SceneObject("Heads", From(EditorBoard.Corner.X, 92, EditorBoard.Cell * MatchDefine.MaxX, 36)) { columns };
        for (var i = 0; i < MatchDefine.MaxX; i++)
        {
            var head = NewTile($"Head {i + 1}", From(i * EditorBoard.Cell + 4, 0, EditorBoard.Cell - 8, 34), 2);
            // All three places are made once; Show only switches them on or off.
            Icon[] pictures =
                [.. Enumerable.Range(0, Most).Select(static at => new Icon("Picture", "kit/pixel", From(4 + at * (PictureSize + 1), 8, PictureSize, PictureSize)))];
            foreach (var picture in pictures) head.Add(picture);
            head.Add(NewMark("Way", "down", From(EditorBoard.Cell - 30, 8, 18, 18), Lilac));
            columns.heads.Add((head, pictures));
            row.Add(head);
        }
        return row;
    }

    protected override void Show()
    {
        foreach (var (column, (head, pictures)) in heads.Index())
        {
            // Asks for columns explicitly, whichever side the spawn card is showing.
            var coming = SpawnCard.Rows.Where(row => Manager.LineOf(row.Type, areColumns: true)[column]).Select(static row => row.Picture).ToArray();
            head.Image.Color = Color.White.WithA(coming.Length > 0 ? 1 : 0.6f);
            // Only the first three kinds in the order of Rows find room: with jellies, treats,
            // donuts and keys coming in, the keys are not pictured.
            for (var i = 0; i < Most; i++)
            {
                pictures[i].Item.Active = i < coming.Length;
                if (i < coming.Length) pictures[i].Image.Sprite = Resources.Picture(coming[i]);
            }
        }
    }
}
