namespace Velvet.HomeMap;

/// <summary>Holds when all conditions on its object hold for a player.</summary>
public class ConditionListener : Component
{
    private List<UserModelCondition> userConditions = [];

    public bool IsSatisfy(UserModel? user) => userConditions.TrueForAll(condition => condition.IsSatisfy(user));

    protected override void OnCreate() => userConditions = Owner.GetAll<UserModelCondition>();
}
