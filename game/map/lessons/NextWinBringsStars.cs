namespace Velvet.HomeMap;

/// <summary>The next win brings stars, and there is something left to build: only then does a lesson send the player to play for them.</summary>
internal sealed class NextWinBringsStars : UserModelCondition
{
    protected override bool Holds(UserModel user) => AddStarBox.BringsStars(PlayerData.GetLevel()) && user.GetTasks(TaskStatus.Active, TaskStatus.Build).Count > 0;
}
