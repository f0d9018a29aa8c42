using VelvetEngine;

namespace Velvet.Ui;

/// <summary>Lets its object turn slowly, once a minute.</summary>
public sealed class Turning : Component
{
    private const float Turn = 60;

    protected override void OnEnabled() => Tween.RotateLocal(Transform, 360, Turn).Ease(Ease.Linear).Loop(-1);

    protected override void OnDisabled() => Tween.KillOf(Transform);
}
