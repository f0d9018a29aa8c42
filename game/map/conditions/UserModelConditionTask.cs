namespace Velvet.HomeMap;

/// <summary>Looks at how far a decoration task has come.</summary>
public sealed class UserModelConditionTask : UserModelCondition
{
    public string task = "";
    public TaskStatus status;

    protected override bool Holds(UserModel user) => user.GetTaskInfo(task).Status == status;
}
