namespace Velvet.Activities;

/// <summary>Runs one kind of activity.</summary>
public interface IActivityController
{
    ActivityConfig GetConfig();
    ActivityUserModel GetUserModel();
}
