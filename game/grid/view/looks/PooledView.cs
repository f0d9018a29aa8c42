using Velvet.Assets;

namespace Velvet.GridCore;

/// <summary>A thing on the board that is put together of parts, some with a view of its own.</summary>
internal sealed class PooledView(string path, Func<SceneObject> build) : PooledTemplate(path)
{
    public override SceneObject Build()
    {
        var item = build();
        item.Name = Name;
        return item;
    }
}
