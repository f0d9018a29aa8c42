/*
 * Sets a dark camera, drifting petals and a looping comet behind a screen that holds the
 * EffectShow. The comet is a particle effect with a trail added to it, and a tween moves its
 * transform, so both travel together.
 */
namespace Velvet.Desktop.Gallery;

/// <summary>Every particle effect in the dark, among falling petals, before a comet that flies in circles.</summary>
[GalleryPage(PageGroup.Content, "Effects", "icons/sparkles")]
internal static class EffectsScene
{
    public static void Build()
    {
        SceneSetup.AddCamera(new() { Background = Color.Hex("4A2A55") });
        ParticleEffect.Build("drift", tint: Color.Hex("FFC1D6"), picture: "effects/petal");
        AddComet();
        SceneSetup.AddScreen(new() { SortingOrder = 10 }).Add(new EffectShow(new("Effects"), 36));
    }

    private static void AddComet()
    {
        var comet = ParticleEffect.Build("comet", tint: Color.Hex("FFE08A"), picture: "effects/star");
        comet.Add(new TrailRenderer { StartWidth = 0.7f, Time = 0.45f, StartColor = Color.Hex("FFE08A"), EndColor = Color.Hex("FF8FB100"), SortingOrder = -1 });
        // The first and last points are the same, so the loop closes without a jump. The path
        // crosses (0, 3.5) twice, which makes a figure of eight: the upper round first, then the
        // lower one.
        Vector3[] round = [(-4, 6, 0), (0, 8, 0), (4, 6, 0), (0, 3.5f, 0), (-4, 0, 0), (0, -2, 0), (4, 0, 0), (0, 3.5f, 0), (-4, 6, 0)];
        Tween.Follow(comet.Transform, round, 5).Ease(Ease.Linear).Loop();
    }
}
