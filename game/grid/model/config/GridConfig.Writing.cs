/*
 * Resizes the board in place and writes it as a record. ChangeSize replaces the cells and then
 * both spans, so that GetJsonData, which writes from these fields, gives a list of cells as long
 * as ReadCells demands. The helpers for borders and cells build the nesting and the order that
 * their readers expect.
 */
using System.Globalization;

namespace Velvet.GridCore;

/// <summary>What editors of levels need: another size, and the board as it is read.</summary>
public sealed partial class GridConfig
{
    /// <summary>Cells that stay keep what they hold. What is hidden beyond the new edges goes.</summary>
    public void ChangeSize(int rows, int cols)
    {
        // Only the place counts, not the span: with startRow 0 and 5 rows, a thing at row 4 stays
        // and one at row 5 goes.
        collections.RemoveAll(hidden => hidden.row >= startRow + rows || hidden.col >= startCol + cols);
        // GetCell still looks into the old array here, and gives a disabled cell for each new
        // place, so no null is left afterwards.
        cells = [.. Enumerable.Range(startRow, rows).Select(row => Enumerable.Range(startCol, cols).Select(col => GetCell(row, col)).ToArray())];
        (rowSpan, colSpan) = (rows, cols);
    }

    public JxJSONObject GetJsonData()
    {
        var json = JxJSONObject.CreateDict();
        json["id"] = id;
        (json["startRow"], json["startCol"], json["rowSpan"], json["colSpan"]) = (startRow, startCol, rowSpan, colSpan);
        // Holds the things that were read from cells as well, now with their row and column.
        if (collections.Count > 0) json["collections"] = collections.Json(static hidden => hidden.GetJsonData());
        json.SetAbove0("maxActiveBubbleNum", maxActiveBubbleNum);
        json.SetAbove0("maxActiveFlyMobNum", maxActiveFlyMobNum);
        json.SetAbove0("maxHoneyNum", maxHoneyNum);
        WriteCamera(json);
        json.SetAbove0("backLines", backLines);
        if (borders.Count > 0) json["borders"] = WriteBorders();
        json["items"] = JxJSONObject.CreateList();
        json["cells"] = WriteCells();
        return json;
    }

    private void WriteCamera(JxJSONObject json)
    {
        if (cameraRowCount != GameConfig.DEFAULT_MAX_VISIBLE_ROWS) json.SetAbove0("cameraRowCount", cameraRowCount);
        if (cameraColCount != GameConfig.DEFAULT_MAX_VISIBLE_COLS) json.SetAbove0("cameraColCount", cameraColCount);
        if (cameraMoveSequenceLevelBegin != "") json["cameraMoveSequenceLevelBegin"] = cameraMoveSequenceLevelBegin;
        json.SetAbove0("cameraTrackType", (int)cameraTrackType);
    }

    private JxJSONObject WriteBorders()
    {
        var json = JxJSONObject.CreateDict();
        foreach (var (key1, key2, border) in borders)
        {
            var outer = key1.ToString(CultureInfo.InvariantCulture);
            // Borders with the same first key share one inner record: (3, 4) and (3, 6) become
            // {"3": {"4": ..., "6": ...}}.
            var inner = json[outer] ??= JxJSONObject.CreateDict();
            inner[key2.ToString(CultureInfo.InvariantCulture)] = border.GetJsonData();
        }
        return json;
    }

    private JxJSONObject WriteCells()
    {
        var list = JxJSONObject.CreateList();
        // Goes row by row, and passes null on for a place without a record, because ReadCells
        // finds a cell by its index.
        foreach (var cell in cells.SelectMany(static row => row)) list.Add(cell?.GetJsonData());
        return list;
    }
}
