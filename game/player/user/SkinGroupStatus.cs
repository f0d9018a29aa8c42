namespace Velvet.Players;

/// <summary>The looks that are free for all things of a group. They are drawn once.</summary>
public sealed class SkinGroupStatus
{
    public SkinGroupStatus(string groupId)
    {
        Id = groupId;
        CheckUnlockSkins();
    }

    public string Id { get; }
    public HashSet<int> UnlockSkins { get; } = [];

    /// <summary>Draws the free looks unless there are already enough.</summary>
    public void CheckUnlockSkins()
    {
        if (UnlockSkins.Count != GameConfig.SKINGROUP_INIT_COUNT) SkinConfig.Current.GetGroupItems(Id)?.RandomIndexGroups(UnlockSkins);
    }

    public override string ToString() => $"[SkinGroupStatus: Id={Id}, UnlockSkins={SkinStatus.Numbers(UnlockSkins)}]";

    public JxJSONObject SerializeToJson()
    {
        var json = JxJSONObject.CreateDict();
        json["unlockedSkins"] = JsonParts.From(UnlockSkins);
        return json;
    }

    public void DeserializeFromJson(JxJSONObject json)
    {
        UnlockSkins.Clear();
        UnlockSkins.UnionWith(json["unlockedSkins"].Numbers().Take(GameConfig.SKINGROUP_INIT_COUNT));
        CheckUnlockSkins();
    }
}
