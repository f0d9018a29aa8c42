namespace Velvet.Activities;

/// <summary>Swings a little about the middle of its upper edge, as what hangs on a thread.</summary>
public sealed class Dangling : Component
{
    private const float Tilt = 2, Time = 1.3f;

    protected override void OnEnabled()
    {
        Transform.LocalAngles = new(0, 0, -Tilt);
        Tween.RotateLocal(Transform, Tilt, Time).Ease(Ease.InOutSine).Loop(-1, backAndForth: true);
    }

    protected override void OnDisabled() => Tween.KillOf(Transform);
}
