namespace Velvet.Players;

/// <summary>Which loading tip the player has chosen.</summary>
public sealed class LoadingTipsSkinStatus
{
    /// <summary>-1 while none is chosen.</summary>
    public int SkinIndex { get; set; } = -1;
    public int SkinChangedTimes { get; set; }

    public void Reset() => (SkinIndex, SkinChangedTimes) = (-1, 0);

    public JxJSONObject SerializeToJson()
    {
        var json = JxJSONObject.CreateDict();
        json["loadingSkinIndex"] = SkinIndex;
        json["loadingSkinIndexChangedTimes"] = SkinChangedTimes;
        return json;
    }

    public void DeserializeFromJson(JxJSONObject json)
    {
        SkinIndex = json.GetInt("loadingSkinIndex", SkinIndex);
        SkinChangedTimes = json.GetInt("loadingSkinIndexChangedTimes", SkinChangedTimes);
    }
}
