/*
 * Turns the recorded attempt into a JSON object with `GetJSONData` and fills the recorder again
 * from one with `ParseJSONData`. Both directions go through helpers that must agree on key names
 * and order: `Write` with `ReadState` and `ReadOperation`, the two `Numbered`, and `ToText` with
 * `ToCells`. They work on the same board and operation lists that recording fills, so reading
 * replaces an attempt held in memory.
 */
using Velvet.Sessions;

namespace Velvet.GridCore;

/// <summary>An attempt as a text, and back.</summary>
public sealed partial class GamePlayTracker
{
    /// <summary>Which bits of a cell each of its bytes holds.</summary>
    private static readonly int[] ByteShifts = [24, 16, 8, 0, 32, 40, 48, 56];

    /// <summary>An attempt that is to be read, as the text "snapshot" of its first entry.</summary>
    public JxJSONObject? ReplayDataJObj { get; set; }

    /// <summary>
    /// The outcome comes from the argument, not from `Result`. Key `r` is the outcome at this
    /// level, but the round number inside boards and operations.
    /// </summary>
    public JxJSONObject GetJSONData(GameResult result)
    {
        var json = JxJSONObject.CreateDict();
        json.Add("row", GridRangeRow);
        json.Add("col", GridRangeCol);
        json.Add("r", (int)result);
        json.Add("g", groudId);
        json.Add("s", seedId);
        json.Add("gridStateDict", Numbered("gridState", gridStateList.Select(Write)));
        json.Add("operationDict", Numbered("operation", operationList.Select(Write)));
        return json;
    }

    /// <summary>Takes the place of what was written down.</summary>
    public void ParseJSONData()
    {
        if (ReplayDataJObj is null) return;
        gridStateList.Clear();
        operationList.Clear();
        // The lists are already empty here, so a missing text leaves no boards or operations,
        // while sizes, result and ids keep their former values.
        if (ReplayDataJObj[0]?.GetString("snapshot") is not { } text || JxJSON.Deserialize(text) is not { } json) return;
        (GridRangeRow, GridRangeCol, Result) = (json.GetInt("row"), json.GetInt("col"), (GameResult)json.GetInt("r"));
        (groudId, seedId) = (json.GetInt("g", groudId), json.GetInt("s", seedId));
        gridStateList.AddRange(Numbered(json["gridStateDict"], "gridState").Select(ReadState));
        operationList.AddRange(Numbered(json["operationDict"], "operation").Select(ReadOperation));
    }

    private static JxJSONObject Numbered(string name, IEnumerable<JxJSONObject> items)
    {
        var all = JxJSONObject.CreateDict();
        foreach (var (index, item) in items.Index()) all.Add($"{name}{index}", item);
        return all;
    }

    /// <summary>
    /// Counts up from 0 and stops at the first missing key: with `operation0` and `operation2`
    /// present, only the first is read. A null object gives nothing.
    /// </summary>
    private static IEnumerable<JxJSONObject> Numbered(JxJSONObject? all, string name)
    {
        for (var i = 0; all?[$"{name}{i}"] is { } item; i++) yield return item;
    }

    private static JxJSONObject Write(GridStateItem state)
    {
        var json = Row(("r", state.roundId), ("t", state.time), ("state", ToText(state.State)));
        foreach (var (i, toy) in state.collection.Index())
            json.Add($"collect{i}", Row(("r", toy.row), ("c", toy.col), ("rs", toy.rowSpan), ("cs", toy.colSpan), ("t", toy.type)));
        foreach (var (i, goal) in state.targets.Index())
            json.Add($"ta{i}", Row(("t", (int)goal.typeN), ("st", goal.subType), ("c", (int)goal.color), ("nr", goal.numReq), ("ne", goal.numElim)));
        // Counts cells, not swaps: one swap is two entries and so four numbers in `swData`, column
        // before row. Entry 1 is read back from positions 2 and 3.
        json.Add("swNum", state.swapable.Count);
        var places = JxJSONObject.CreateList();
        foreach (var (column, row) in state.swapable)
        {
            places.Add((JxJSONObject)column);
            places.Add((JxJSONObject)row);
        }
        json.Add("swData", places);
        return json;
    }

    private static GridStateItem ReadState(JxJSONObject json)
    {
        var state = new GridStateItem { roundId = json.GetInt("r"), time = json.GetLong("t") };
        ToCells(json.GetString("state", ""), state.State);
        state.collection.AddRange(Numbered(json, "collect").Select(static toy =>
            new CollectionItem(toy.GetInt("r"), toy.GetInt("c"), toy.GetInt("rs"), toy.GetInt("cs"), toy.GetInt("t"))));
        state.targets.AddRange(Numbered(json, "ta").Select(static goal =>
            new TargetItem((ItemType_N)goal.GetInt("t"), goal.GetInt("st"), (ElementColor)goal.GetInt("c"), goal.GetInt("nr"), goal.GetInt("ne"))));
        for (var i = 0; i < json.GetInt("swNum"); i++) state.swapable.Add((json["swData"]?[2 * i]?.i ?? 0, json["swData"]?[2 * i + 1]?.i ?? 0));
        return state;
    }

    private static JxJSONObject Write(OperationItem done) => Row(
        ("OperType", done.OperType), ("r1", done.r1), ("c1", done.c1), ("r2", done.r2), ("c2", done.c2),
        ("success", done.success), ("r", done.roundId), ("p", (int)done.propIdx), ("t", done.time));

    private static OperationItem ReadOperation(JxJSONObject json) => new(json.GetInt("OperType"), json.GetInt("r"), json.GetLong("t"))
    {
        r1 = json.GetInt("r1"),
        c1 = json.GetInt("c1"),
        r2 = json.GetInt("r2"),
        c2 = json.GetInt("c2"),
        success = json.GetBool("success"),
        propIdx = (PropsType)json.GetInt("p"),
    };

    private static JxJSONObject Row(params (string Key, JxJSONObject Value)[] members)
    {
        var row = JxJSONObject.CreateDict();
        foreach (var (key, value) in members) row.Add(key, value);
        return row;
    }

    /// <summary>
    /// Eight bytes for each cell, in the order of `ByteShifts`: a cell with only its lowest bit set
    /// becomes 0, 0, 0, 1, 0, 0, 0, 0.
    /// </summary>
    private static string ToText(CellWord[] cells) =>
        Convert.ToBase64String([.. cells.SelectMany(static cell => ByteShifts.Select(shift => (byte)(cell.Bits >> shift)))]);

    private static void ToCells(string text, CellWord[] cells)
    {
        var bytes = Convert.FromBase64String(text);
        // Byte 11 belongs to cell 1 (11 / 8) and goes in at shift 0 (11 % 8 = 3). Bits are or-ed
        // in, so the cells must start at zero; a short text leaves the rest empty and surplus
        // bytes are dropped.
        for (var i = 0; i < bytes.Length && i / ByteShifts.Length < cells.Length; i++)
            cells[i / ByteShifts.Length] = new(cells[i / ByteShifts.Length].Bits | (ulong)bytes[i] << ByteShifts[i % ByteShifts.Length]);
    }
}
