using Velvet.HomeMap;

namespace Velvet.Extras;

/// <summary>Looks at how many boosters of a kind there are to take along into a level.</summary>
public sealed class UserModelConditionStartProp : UserModelCondition
{
    public StartPropType type;
    public int num;
    public CompareType compareType;

    protected override bool Holds(UserModel user) => compareType.Holds(user.GetStartProp(type, correct: true), num);
}
