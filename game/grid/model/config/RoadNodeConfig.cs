/*
 * Carries the two sides of a piece of road to and from its record as enum numbers; reading demands
 * neither key, and both are written through SetAbove0.
 */
namespace Velvet.GridCore;

/// <summary>A piece of road as levels describe it.</summary>
public sealed record RoadNodeConfig(NextRoadNodeDirection entrySide, NextRoadNodeDirection exitSide)
{
    public RoadNodeConfig(JxJSONObject json) :
        this((NextRoadNodeDirection)json.GetInt("entrySide"), (NextRoadNodeDirection)json.GetInt("exitSide"))
    { }

    public JxJSONObject GetJsonData()
    {
        var json = JxJSONObject.CreateDict();
        json.SetAbove0("exitSide", (int)exitSide);
        json.SetAbove0("entrySide", (int)entrySide);
        return json;
    }
}
