using Velvet.Activities;

namespace Velvet.GridCore;

/// <summary>What counts for an activity beside the level.</summary>
public sealed partial class EffectController
{
    /// <summary>The path of the effect, up to the number of the car.</summary>
    public const string CarEffect = Particles + "activity/activity_car_brick";

    private const float Farther = 0.2f;

    /// <summary>Marks a bomb that counts for the event with the balloons.</summary>
    public void ShowCollectBombEffetForActivity(Element view)
    {
        if (ActivityManager.Instance?.GetIsShowAwardsInLevel(ActivityType.DailyEvent_Balloon_A) != true) return;
        ShowEffectAndDestroy(Particles + "activity/activity_bomb", new Vector3(0, 0, -0.1f), 0, 1.5f, parent: view.Transform);
    }

    /// <summary>A jelly counts for the race of toy cars; many at once come one after the other.</summary>
    public void ShowCollectJellyEffectForToyCarActivity(Element view, [Names<SceneObject>] string effPath, float delayTime) => ShowEffectAndDestroy(
        effPath, view.Transform.LocalPosition - new Vector3(0, 0, 0.1f), delayTime > 0 ? delayTime : RandomSource.Range(0, Farther), 1.35f);
}
