namespace Velvet.GridCore;

/// <summary>A layer as levels describe it.</summary>
public sealed record AdditionConfig(AdditionType type, int hp = 1, int rowSpan = 1, int colSpan = 1)
{
    public AdditionConfig(JxJSONObject json) :
        this((AdditionType)json.Required("type").i, json.GetInt("hp", 1), json.GetInt("rowSpan", 1), json.GetInt("colSpan", 1))
    { }
}
