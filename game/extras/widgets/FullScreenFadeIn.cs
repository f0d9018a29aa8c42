using Velvet.Sessions;

namespace Velvet.Extras;

/// <summary>Covers the first scene of the game and lets it appear; later scenes come without it.</summary>
public sealed class FullScreenFadeIn : Component
{
    private float passedTime;

    public float changeTime { get; set; } = 0.8f;

    /// <summary>How opaque it is over time.</summary>
    public Curve? curve { get; set; }

    protected override void OnCreate()
    {
        if (GameManager_N.Instance?.LastSceneType is not (null or SceneType.None)) World.Destroy(Owner);
    }

    protected override void OnFrame()
    {
        passedTime += Clock.Delta;
        var image = Get<Image>()!;
        image.Color = image.Color.WithA(curve?.At(passedTime) ?? 1 - passedTime / changeTime);
        if (passedTime >= changeTime) World.Destroy(Owner);
    }
}
