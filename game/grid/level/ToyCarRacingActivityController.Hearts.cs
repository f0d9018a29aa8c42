namespace Velvet.Activities;

/// <summary>Where the race of toy cars gets its hearts.</summary>
public sealed partial class ToyCarRacingActivityController
{
    public static partial int HeartsOfLevel => GridCore.LevelController.current?.levelLog.redElementCountForCarEvent ?? 0;
}
