namespace Velvet.Players;

/// <summary>How things on the map look for the player, and what they are called.</summary>
public sealed partial class UserModel
{
    private readonly Dictionary<string, SkinStatus> skins = [];
    private readonly Dictionary<string, SkinGroupStatus> skinGroups = [];
    private readonly Dictionary<string, string> objNames = [];

    public SkinStatus GetSkinStatus(string id) => skins.TryGetValue(id, out var skin) ? skin : skins[id] = new(this, id);

    public SkinGroupStatus? GetSkinGroupStatus(string id)
    {
        if (SkinConfig.Current.GetGroupItems(id) is null) return null;
        return skinGroups.TryGetValue(id, out var group) ? group : skinGroups[id] = new(id);
    }

    public bool IsLockSkin(string id, int index) => !GetSkinStatus(id).UnlockSkins.Contains(index) && !IsFreeInGroup(id, index);

    /// <summary>The looks of a thing that the player may choose, in the order of the table.</summary>
    public List<SkinItem> GetUnlockSkins(string id) => SkinConfig.Current.GetItems(id).FindAll(item => !IsLockSkin(id, item.index));

    /// <summary>What the other looks cost together that are for sale for the things that stand. Visitors bring the rest.</summary>
    public int PriceOfLooksLeft => skins.Values.Where(static thing => thing.HasChosen)
        .Sum(static thing => SkinConfig.Current.GetItems(thing.Id).Where(look => !look.CanUnlockByVisit() && !thing.IsOwnSkin(look.index)).Sum(static look => look.coinCost));

    public void GetSkin(string key, TrackGotSource trackSource, bool newSkin)
    {
        var (id, index) = SkinItem.GetIdAndIndex(key);
        GetSkinStatus(id).GotSkin(index, trackSource, newSkin);
    }

    private bool IsFreeInGroup(string id, int index) =>
        SkinConfig.Current.GetGroupIdBySkinId(id) is { } group && GetSkinGroupStatus(group)?.UnlockSkins.Contains(index) == true;
}
