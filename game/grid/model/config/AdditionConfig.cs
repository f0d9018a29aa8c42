/*
 * Carries a layer's type, hp and spans between level JSON and the factory of AdditionModel,
 * leaving out on writing what the reading constructor fills in by itself.
 */
namespace Velvet.GridCore;

/// <summary>A layer as levels describe it.</summary>
public sealed record AdditionConfig(AdditionType type, int hp = 1, int rowSpan = 1, int colSpan = 1)
{
    public AdditionConfig() : this(AdditionType.None, hp: 0) { }

    public AdditionConfig(JxJSONObject json) :
        this((AdditionType)json.Number("type"), json.Number("hp", 1), json.Number("rowSpan", 1), json.Number("colSpan", 1))
    { }

    public JxJSONObject GetJsonData()
    {
        var json = JxJSONObject.CreateDict();
        json["type"] = (int)type;
        // Skips 1, the default used on reading; an hp of 0 is written, so it comes back as 0.
        if (hp != 1) json["hp"] = hp;
        if (rowSpan != 1) json["rowSpan"] = rowSpan;
        if (colSpan != 1) json["colSpan"] = colSpan;
        return json;
    }
}
