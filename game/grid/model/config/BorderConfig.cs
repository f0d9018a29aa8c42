namespace Velvet.GridCore;

/// <summary>A wall between two cells as levels describe it. A steady one never breaks.</summary>
public sealed record BorderConfig(bool isSteady = true, int hp = 0)
{
    public static BorderConfig Deserialize(JxJSONObject json) => new(json.GetBool("isSteady", true), json.GetInt("hp"));

    public JxJSONObject GetJsonData()
    {
        var json = JxJSONObject.CreateDict();
        if (!isSteady) json["isSteady"] = false;
        json.SetAbove0("hp", hp);
        return json;
    }
}
