namespace Velvet.Desktop.Gallery;

/// <summary>Every particle effect, beside the rest of the gallery.</summary>
[GalleryPage(PageGroup.Content, "Particles", "icons/confetti")]
internal static class ParticlesPage
{
    public static SceneObject Build(GalleryStage stage) => new EffectShow(stage.Things, 190) { Changed = { stage.Say } };
}
