/*
 * Nests the plain builds of its parts, so a part's own Sound, Ready and Place have no effect here.
 */
namespace Velvet.Assets;

/// <summary>Several templates in one object.</summary>
public sealed class PooledGroup(string path, params PooledTemplate[] parts) : PooledTemplate(path)
{
    public override SceneObject Build()
    {
        var item = new SceneObject(Name);
        foreach (var part in parts) item.Add(part.Build());
        return item;
    }
}
