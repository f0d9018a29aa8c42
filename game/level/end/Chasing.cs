namespace Velvet.Levels;

/// <summary>One light of a row. Each brightens a little after the one before it, so that the brightest place wanders along the row.</summary>
public sealed class Chasing : Component
{
    private const float Time = 0.45f, Interval = 0.15f;
    private const int Period = 6;

    public int Place { get; set; }

    protected override void OnEnabled()
    {
        var light = Owner.GetOrAdd<FadeGroup>();
        light.Alpha = 0.1f;
        Tween.Fade(light, 0.9f, Time).Ease(Ease.InOutSine).Delay(Place % Period * Interval).Loop(-1, backAndForth: true);
    }

    protected override void OnDisabled()
    {
        if (Get<FadeGroup>() is { } light) Tween.KillOf(light);
    }
}
