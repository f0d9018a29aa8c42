/*
 * Carries the id, name and level bounds of a zone, read from a JSON row or set field by field.
 */
namespace Velvet.Extras;

/// <summary>A stretch of levels.</summary>
public sealed class ZoneConfig
{
    public int id, startLevel, endLevel;
    public string name = "";

    public ZoneConfig() { }

    public ZoneConfig(JxJSONObject row)
    {
        (id, name) = (row.GetInt("id"), row.GetString("name", ""));
        (startLevel, endLevel) = (row.GetInt("start"), row.GetInt("end"));
    }
}
