/*
 * Ties the balloon to levels and to the map's Play button. Two module initializers register it
 * when the assembly loads, so nothing has to call them. Their lambdas run later and ask the
 * activity manager each time, while the decoration only gives its base class a place, a type and
 * an asset.
 */
using System.Runtime.CompilerServices;
using Velvet.Home;

namespace Velvet.Activities;

/// <summary>Balloons tied to the map's Play button. No event of the calendar brings them.</summary>
public sealed class BalloonActivityLvBtnDeco : ActivityMapPlayBtnDeco
{
    protected override RectTransform Place => new() { Anchor = new(1, 1), Pivot = new(0.5f, 0), Size = new(120, 164), AnchoredPosition = new(-285, -26) };

    [ModuleInitializer]
    internal static void TellStakes() => LevelStakes.Add("events/icon-balloon", static () =>
        ActivityManager.Instance?.GetIsShowAwardsInLevel(ActivityType.DailyEvent_Balloon_A) is true ? BalloonCollectPromptAddFive.BombsOfLevel : 0);

    [ModuleInitializer]
    internal static void Register() => ActivityFace.Add(new(ActivityType.DailyEvent_Balloon_A, "events/icon-balloon", IsLeft: false, Place: 1)
    {
        OnPlay = static () => new BalloonActivityLvBtnDeco(),
        AsksToStay = static request =>
        {
            // Comparing with true also covers a missing manager, where the result is null. True is
            // returned only after the prompt was shown with the request.
            if (ActivityManager.Instance?.GetIsShowAwardsInLevel(ActivityType.DailyEvent_Balloon_A) != true) return false;
            PopupPanelManager.Show<BalloonCollectPromptAddFive>(request);
            return true;
        },
    });

    public override ActivityType GetActivityType() => ActivityType.DailyEvent_Balloon_A;
    public override string GetAssetPath() => "events/play-balloon";
}
