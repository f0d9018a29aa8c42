namespace Velvet.HomeMap;

/// <summary>Holds when all conditions on its object hold for a player.</summary>
public class ConditionListener : Component
{
    private List<UserModelCondition> _userConditions = [];

    public bool IsSatisfy(UserModel? user) => _userConditions.TrueForAll(condition => condition.IsSatisfy(user));

    protected override void OnCreate() => _userConditions = Owner.GetAll<UserModelCondition>();
}
