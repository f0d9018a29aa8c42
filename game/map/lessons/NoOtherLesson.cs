namespace Velvet.HomeMap;

/// <summary>No other lesson runs: one thing at a time.</summary>
internal sealed class NoOtherLesson : UserModelCondition
{
    protected override bool Holds(UserModel user) => TutorialManager_N.Current?.TutorialN == null;
}
