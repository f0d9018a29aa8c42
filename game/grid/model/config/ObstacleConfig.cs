/*
 * Carries an obstacle's type, hp and colour to and from its record, of which only the type has to
 * be said.
 */
namespace Velvet.GridCore;

/// <summary>An obstacle as levels describe it.</summary>
public sealed record ObstacleConfig(ObstacleType type, int hp = 1, ElementColor color = ElementColor.None)
{
    public ObstacleConfig() : this(ObstacleType.None, hp: 0) { }

    public ObstacleConfig(JxJSONObject json) :
        this((ObstacleType)json.Number("type"), json.Number("hp", 1), (ElementColor)json.GetInt("color"))
    { }

    public JxJSONObject GetJsonData()
    {
        var json = JxJSONObject.CreateDict();
        json["type"] = (int)type;
        // Left out at 1, which a missing hp reads as; 0 is written.
        if (hp != 1) json["hp"] = hp;
        json.SetAbove0("color", (int)color);
        return json;
    }
}
