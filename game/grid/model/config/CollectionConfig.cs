namespace Velvet.GridCore;

/// <summary>Something hidden on a board, as levels describe it: its lowest cell and its size.</summary>
public sealed class CollectionConfig
{
    private const int OwnPlace = -1;

    /// <summary>A record that lies in a cell takes the cell's place, others name their own.</summary>
    public CollectionConfig(JxJSONObject json, int row = OwnPlace, int col = OwnPlace)
    {
        type = (CollectionType)json.Number("type");
        dir = json.Step("direction");
        this.row = row == OwnPlace ? json.Number("row") : row;
        this.col = col == OwnPlace ? json.Number("col") : col;
        rowSpan = json.Number("rowSpan");
        colSpan = json.Number("colSpan");
        occurrence = (OccurrenceType)json.GetInt("occurrence");
    }

    public CollectionType type { get; }

    /// <summary>Which way it lies.</summary>
    public Vector2 dir { get; }
    public int row { get; }
    public int col { get; }
    public int rowSpan { get; }
    public int colSpan { get; }
    public OccurrenceType occurrence { get; }

    public JxJSONObject GetJsonData()
    {
        var json = JxJSONObject.CreateDict();
        (json["type"], json["direction"]) = ((int)type, DirectionUtil.v2ToInt(dir));
        (json["row"], json["col"], json["rowSpan"], json["colSpan"]) = (row, col, rowSpan, colSpan);
        json.SetAbove0("occurrence", (int)occurrence);
        return json;
    }
}
