namespace Velvet.Players;

/// <summary>Which looks of one thing on the map the player may choose, owns and has chosen.</summary>
public sealed class SkinStatus(UserModel user, string skinId)
{
    private const int NotChosen = -1;

    private readonly HashSet<int> newUnlockSkins = [];
    private int currSkin = NotChosen;

    public string Id => skinId;
    public HashSet<int> OwnSkins { get; } = [];
    public HashSet<int> UnlockSkins { get; } = [];

    /// <summary>Some look has not been noticed yet.</summary>
    public bool HasNewSkins => newUnlockSkins.Count > 0;

    /// <summary>The thing stands: whoever builds it chooses how it looks.</summary>
    public bool HasChosen => currSkin != NotChosen;

    /// <summary>The chosen look; before any choice the first free one of the group, -1 without a group.</summary>
    public int CurrSkin
    {
        get => currSkin != NotChosen ? currSkin : Group is { } group ? group.UnlockSkins.DefaultIfEmpty(int.MaxValue).Min() : NotChosen;
        set
        {
            if (value < 0) return;
            currSkin = value;
            newUnlockSkins.Remove(value);
            user.MarkChanged();
        }
    }

    private SkinGroupStatus? Group => SkinConfig.Current.GetGroupIdBySkinId(skinId) is { } id ? user.GetSkinGroupStatus(id) : null;

    public bool IsOwnSkin(int index) => OwnSkins.Contains(index);
    public bool IsNewUnlockSkin(int index) => newUnlockSkins.Contains(index);
    public void RemoveNewUnlockSkin(int index) => newUnlockSkins.Remove(index);

    /// <summary>The player has not taken one of the free looks yet.</summary>
    public bool IsInitFree() => Group is { } group && !group.UnlockSkins.Overlaps(OwnSkins);

    /// <summary>Offers a look; true when it was not offered before.</summary>
    public bool UnlockSkin(int index, TrackGotSource source, bool newSkin)
    {
        if (!UnlockSkins.Add(index)) return false;
        if (newSkin) newUnlockSkins.Add(index);
        return true;
    }

    /// <summary>Gives the player a look; true when it is a new one.</summary>
    public bool GotSkin(int index, TrackGotSource source, bool newSkin)
    {
        UnlockSkin(index, source, newSkin);
        if (!SkinConfig.Current.CanEdit(skinId)) CurrSkin = index;
        return OwnSkins.Add(index);
    }

    public void Reset()
    {
        currSkin = NotChosen;
        OwnSkins.Clear();
        UnlockSkins.Clear();
        newUnlockSkins.Clear();
    }

    public override string ToString() => $"[SkinStatus: Id={skinId}, CurrSkin={CurrSkin}, OwnSkin = {Numbers(OwnSkins)}, UnlockSkins = {Numbers(UnlockSkins)}]";

    internal static string Numbers(IEnumerable<int> looks) => string.Concat(looks.Select(static look => $"{look};"));

    public JxJSONObject SerializeToJson(UserDataSerializeType type)
    {
        var json = JxJSONObject.CreateDict();
        json["ownSkins"] = JsonParts.From(OwnSkins);
        json["unlockedSkins"] = JsonParts.From(UnlockSkins);
        json["currSkin"] = currSkin;
        if (type == UserDataSerializeType.Local) json["newUnlockSkins"] = JsonParts.From(newUnlockSkins);
        return json;
    }

    public void DeserializeFromJson(JxJSONObject json, UserDataDeserializeType type)
    {
        Reset();
        currSkin = json.GetInt("currSkin", NotChosen);
        OwnSkins.UnionWith(json["ownSkins"].Numbers());
        UnlockSkins.UnionWith(json["unlockedSkins"].Numbers());
        UnlockSkins.UnionWith(OwnSkins);
        if (currSkin != NotChosen) UnlockSkins.Add(currSkin);
        if (type == UserDataDeserializeType.Local) newUnlockSkins.UnionWith(json["newUnlockSkins"].Numbers());
    }
}
