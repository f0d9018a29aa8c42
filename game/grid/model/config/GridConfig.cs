/*
 * Reads a board from its record and answers what lies at a place. The constructor takes the plain
 * values first, then the borders and the cells; ReadCell also gathers hidden things, nozzles and
 * camera points from the cells into the lists of the board. GetCell takes board coordinates, which
 * begin at startRow and startCol, while the array of cells begins at 0.
 */
using System.Globalization;

namespace Velvet.GridCore;

/// <summary>A board as levels describe it. Attempts read it and change nothing but what its camera points keep for them.</summary>
public sealed partial class GridConfig
{
    /// <summary>
    /// Both camera counts are named because missing ones would read as the usual sizes and not as
    /// 0.
    /// </summary>
    private const string Empty = """{"id": 0, "startRow": 0, "startCol": 0, "rowSpan": 0, "colSpan": 0, "cameraRowCount": 0, "cameraColCount": 0, "cells": []}""";

    /// <summary>
    /// Row first, then column. Null is a place without a record, for which GetCell makes a new
    /// disabled cell at each call.
    /// </summary>
    private CellConfig?[][] cells;

    public GridConfig() : this(ConfigJson.Of(Empty)) { }

    public GridConfig(JxJSONObject json)
    {
        id = json.Number("id");
        (startRow, startCol) = (json.Number("startRow"), json.Number("startCol"));
        (rowSpan, colSpan) = (json.Number("rowSpan"), json.Number("colSpan"));
        // These come before the things found in cells, which ReadCells adds to the same list.
        foreach (var entry in json["collections"].Entries()) collections.Add(new CollectionConfig(entry));
        maxActiveBubbleNum = json.GetInt("maxActiveBubbleNum");
        maxActiveFlyMobNum = json.GetInt("maxActiveFlyMobNum");
        maxHoneyNum = json.GetInt("maxHoneyNum");
        cameraRowCount = json.Number("cameraRowCount", GameConfig.DEFAULT_MAX_VISIBLE_ROWS);
        cameraColCount = json.Number("cameraColCount", GameConfig.DEFAULT_MAX_VISIBLE_COLS);
        cameraMoveSequenceLevelBegin = json.GetString("cameraMoveSequenceLevelBegin", "");
        cameraTrackType = (CameraTrackType)json.GetInt("cameraTrackType");
        backLines = json.GetInt("backLines");
        ReadBorders(json["borders"]);
        // Needs the id, the start and both spans, so it follows them.
        cells = ReadCells(json.Required("cells"));
        // Only after all cells are read is it known that none names a camera point. The key 0 is
        // free, as cells add only ids above 0.
        if (cameraTargets.Count == 0) cameraTargets.Add(0, GridCameraPointConfig.Centre(this));
    }

    public int id { get; }
    public int startRow { get; }
    public int startCol { get; }
    /// <summary>
    /// Changes only in ChangeSize, together with colSpan and the cells.
    /// </summary>
    public int rowSpan { get; private set; }
    public int colSpan { get; private set; }
    public List<CollectionConfig> collections { get; } = [];
    public List<OutBubbleNozzleConfig> outBubbleNozzles { get; } = [];
    public int maxActiveBubbleNum { get; }
    public int maxActiveFlyMobNum { get; }
    public int maxHoneyNum { get; }

    /// <summary>Rows and columns that the camera shows at once.</summary>
    public int cameraRowCount { get; }
    public int cameraColCount { get; }

    /// <summary>The camera points of a tour before the level, as text.</summary>
    public string cameraMoveSequenceLevelBegin { get; }
    public CameraTrackType cameraTrackType { get; }
    public int backLines { get; }

    /// <summary>Walls between cells, by doubled coordinates.</summary>
    public List<(int Key1, int Key2, BorderConfig Border)> borders { get; } = [];
    public Dictionary<int, GridCameraPointConfig> cameraTargets { get; } = [];

    /// <summary>A place without a record has one that is no part of the board. The first record belongs to the start row and column.</summary>
    public CellConfig GetCell(int row, int col) => cells.ElementAtOrDefault(row - startRow)?.ElementAtOrDefault(col - startCol) ?? new();

    private void ReadBorders(JxJSONObject? json)
    {
        // The outer key is the first coordinate, the inner one the second. A key that is no whole
        // number makes int.Parse throw.
        foreach (var (key1, inner) in json.Members())
            foreach (var (key2, border) in inner.Members())
                borders.Add((ToNumber(key1), ToNumber(key2), BorderConfig.Deserialize(border)));

        static int ToNumber(string key) => int.Parse(key, CultureInfo.InvariantCulture);
    }

    private CellConfig?[][] ReadCells(JxJSONObject json)
    {
        // A longer list is accepted, and what is beyond the spans is not read: a board of 9 by 9
        // uses the first 81 entries.
        if (json.count < rowSpan * colSpan) throw new FormatException($"board {id} has {json.count} cells instead of {rowSpan * colSpan}");
        var rows = new CellConfig?[rowSpan][];
        for (var row = 0; row < rowSpan; row++)
        {
            rows[row] = new CellConfig?[colSpan];
            // The list is flat, row by row: with 9 columns, row 2 and column 3 is entry 3 + 2 * 9
            // = 21. Null entries stay null in the array.
            for (var col = 0; col < colSpan; col++)
                if (json[col + row * colSpan] is { isNull: false } cell)
                    rows[row][col] = ReadCell(cell, row + startRow, col + startCol);
        }
        return rows;
    }

    /// <summary>
    /// Row and column are board coordinates here, with the start already added.
    /// </summary>
    private CellConfig ReadCell(JxJSONObject json, int row, int col)
    {
        var cell = new CellConfig(json);
        if (json["collection"] is { } hidden) collections.Add(new CollectionConfig(hidden, row, col));
        // The nozzle is listed at the neighbouring place that Beside works out, not at this cell.
        if (cell.nozzle is { } nozzle) outBubbleNozzles.Add(OutBubbleNozzleConfig.Beside(row, col, nozzle));
        if (cell.cameraTarget > 0) AddCameraTarget(new(cell.cameraTarget, row, col, cell.cameraTargetOffset, cell.cameraWaterLevel));
        return cell;
    }

    private void AddCameraTarget(GridCameraPointConfig point)
    {
        // The first cell in reading order keeps the id; a later one is logged and left out, and
        // reading goes on.
        if (!cameraTargets.TryAdd(point.predefinedId, point))
            JxDebug.LogError($"there is more than one cell have the same IdForCamera value:{point.predefinedId}");
    }
}
