namespace Velvet.HomeMap;

/// <summary>Looks at the stars that can be spent.</summary>
public sealed class UserModelConditionStar : UserModelCondition
{
    public int num;
    public CompareType compareType;

    protected override bool Holds(UserModel user) => compareType.Holds(user.StarInfo.Star, num);
}
