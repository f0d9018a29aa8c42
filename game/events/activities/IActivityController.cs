namespace Velvet.Activities;

/// <summary>Runs one kind of activity.</summary>
public interface IActivityController
{
    ActivityConfig GetConfig();
    ActivityUserModel GetUserModel();

    /// <summary>What it gives can be seen while a level is played.</summary>
    bool IsShowAwardsInLevel => false;
}
