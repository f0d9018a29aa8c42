using Velvet.HomeMap;

namespace Velvet.Extras;

/// <summary>What a look is to a player.</summary>
public enum SkinStatusType
{
    Lock,
    Unlock,
    Own,
    Current,
}

/// <summary>Looks at what a player has of a look of a thing on the map.</summary>
public sealed class UserModelConditionSkin : UserModelCondition
{
    public string id = "";
    public int index;
    public SkinStatusType status;

    protected override bool Holds(UserModel user) => status switch
    {
        SkinStatusType.Own => user.GetSkinStatus(id).IsOwnSkin(index),
        SkinStatusType.Current => user.GetSkinStatus(id).CurrSkin == index,
        SkinStatusType.Unlock => !user.IsLockSkin(id, index),
        _ => user.IsLockSkin(id, index),
    };
}
