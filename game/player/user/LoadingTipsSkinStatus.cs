namespace Velvet.Players;

/// <summary>Which loading tip the player has seen last: the next one follows it, also after a restart.</summary>
public sealed class LoadingTipsSkinStatus
{
    /// <summary>-1 before the first one.</summary>
    public int SkinIndex { get; set; } = -1;
    public int SkinChangedTimes { get; set; }

    public void Reset() => (SkinIndex, SkinChangedTimes) = (-1, 0);

    /// <summary>Goes on to the next of so many tips, and after the last to the first.</summary>
    public int Change(int count)
    {
        SkinChangedTimes++;
        return SkinIndex = SkinIndex >= -1 && SkinIndex < count - 1 ? SkinIndex + 1 : 0;
    }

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
