namespace Velvet.HomeMap;

/// <summary>Lets its object drift away and back.</summary>
public sealed class Drifting : Component
{
    private Tween drift;

    public Vector2 Way { get; set; }

    /// <summary>Seconds from one end to the other.</summary>
    public float Time { get; set; } = 20;

    protected override void OnEnabled() => drift = Tween.MoveLocal(Transform, Transform.LocalPosition + Way, Time).Ease(Ease.InOutSine).Loop(-1, backAndForth: true);
    protected override void OnDisabled() => drift.Undo();
}
