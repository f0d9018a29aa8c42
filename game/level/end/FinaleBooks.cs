namespace Velvet.Levels;

/// <summary>Saves the pieces and hearts that a finale brings as it bursts them. All that comes within a second is one save.</summary>
internal sealed class FinaleBooks : Component
{
    private const float Pause = 1;

    /// <summary>Something has burst that no save knows yet.</summary>
    public static void Note()
    {
        if (World.First<FinaleBooks>() is null) _ = new SceneObject("Finale's books") { new FinaleBooks() };
    }

    protected override void OnCreate() => CallLater(() => World.Destroy(Owner), Pause);
    protected override void OnDestroyed() => PlayerFiles.Save();
}
