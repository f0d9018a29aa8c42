namespace Velvet.GridCore;

/// <summary>A piece of a conveyor belt as levels describe it.</summary>
/// <param name="teleInId">Above 0: the belt goes on at the exit of this portal.</param>
public sealed record ConveyorConfig(Vector2 outDirection = default, Vector2 inDirection = default, int teleInId = 0, int teleOutId = 0)
{
    public ConveyorConfig(JxJSONObject json) :
        this(json.Step("outDirection"), json.Step("inDirection"), json.GetInt("teleInId"), json.GetInt("teleOutId"))
    { }

    public JxJSONObject GetJsonData()
    {
        var json = JxJSONObject.CreateDict();
        json["outDirection"] = DirectionUtil.v2ToInt(outDirection);
        json["inDirection"] = DirectionUtil.v2ToInt(inDirection);
        json.SetAbove0("teleInId", teleInId);
        json.SetAbove0("teleOutId", teleOutId);
        return json;
    }
}
