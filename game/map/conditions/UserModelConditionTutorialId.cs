namespace Velvet.HomeMap;

/// <summary>Looks whether a lesson has been learned.</summary>
public sealed class UserModelConditionTutorialId : UserModelCondition
{
    public int id;
    public bool completed;

    protected override bool Holds(UserModel user) => user.IsCompletedTutorialId(id) == completed;
}
