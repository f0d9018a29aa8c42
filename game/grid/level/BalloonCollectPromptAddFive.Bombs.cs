namespace Velvet.Activities;

/// <summary>Where the balloons get their bombs.</summary>
public sealed partial class BalloonCollectPromptAddFive
{
    public static partial int BombsOfLevel => GridCore.LevelController.current?.levelLog.bombGenerateCountForEventC ?? 0;
}
