namespace Velvet.GridCore;

/// <summary>A bubble nozzle that blows into its cell from the neighbour on one side.</summary>
public readonly record struct NozzleConfig(Direction position, Direction direction)
{
    /// <summary>None for a record that names neither value.</summary>
    public static NozzleConfig? Read(JxJSONObject? json) =>
        json != null && (json["position"] != null || json["direction"] != null)
            ? new(DirectionUtil.intToDir(json.GetInt("position")), DirectionUtil.intToDir(json.GetInt("direction")))
            : null;

    public JxJSONObject GetJsonData()
    {
        var json = JxJSONObject.CreateDict();
        json["position"] = (int)position;
        json.SetAbove0("direction", (int)direction);
        return json;
    }
}
