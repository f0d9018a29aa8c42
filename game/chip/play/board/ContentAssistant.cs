namespace Velvet.ChipCore;

/// <summary>Makes what a board is built of, by name. Unlike pieces these are no pooled objects: they go with their board.</summary>
public sealed class ContentAssistant : Component
{
    /// <summary>Where the templates are registered.</summary>
    public const string Folder = "Chip/Content/";

    static ContentAssistant() => World.OnReset(static () => main = null!);

    public static ContentAssistant main { get; private set; } = null!;

    public SceneObject? GetItem([Names<SceneObject>(Folder)] string name) => Templates.Copy(Folder + name);

    public SceneObject? GetItem([Names<SceneObject>(Folder)] string name, Vector3 position)
    {
        var item = GetItem(name);
        if (item != null) item.Transform.Position = position;
        return item;
    }

    /// <summary>Makes it a part of something else, at a place within that.</summary>
    public SceneObject GetItem([Names<SceneObject>(Folder)] string name, Transform parent, Vector3 place = default)
    {
        var item = GetItem(name)!;
        item.Transform.HangIn(parent, place);
        return item;
    }

    protected override void OnCreate() => main = this;
}
