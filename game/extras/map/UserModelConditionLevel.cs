using Velvet.HomeMap;

namespace Velvet.Extras;

/// <summary>Looks at the highest level that was won.</summary>
public sealed class UserModelConditionLevel : UserModelCondition
{
    public int level;
    public CompareType compareType;

    protected override bool Holds(UserModel user) => compareType.Holds(user.CurrMaxLevel, level);
}
