namespace Velvet.Shop;

/// <summary>Lets its object grow and shrink a little, like somebody who waits.</summary>
public sealed class Breathing : Component
{
    private const float Largest = 1.03f, Time = 0.9f;

    private Tween breath;

    protected override void OnEnabled() => breath = Tween.Scale(Transform, Largest, Time).Ease(Ease.InOutSine).Loop(-1, backAndForth: true);
    protected override void OnDisabled() => breath.Undo();
}
