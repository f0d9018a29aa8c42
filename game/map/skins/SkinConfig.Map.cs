using Velvet.HomeMap;

namespace Velvet.Players;

/// <summary>Where on the map the looks are.</summary>
public sealed partial class SkinConfig
{
    /// <summary>The look that visitors leave on a map; none when there is no such.</summary>
    public SkinItem? GetPresentOfVisitors(string map) => items.Values.SelectMany(static looks => looks)
        .FirstOrDefault(look => look.CanUnlockByVisit() && AreaConfig.Current.GetItem(MapObjectConfig.Current.GetItem(look.id)?.areaId ?? "")?.MapType == map);

    /// <summary>Everything that has these looks is built.</summary>
    public bool IsActive(string skinId, UserModel user) =>
        GetItems(skinId) is [var first, ..] && first.objs.All(id => MapObjectConfig.Current.GetItem(id)?.IsActive(user) == true);
}
