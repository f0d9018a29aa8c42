using Velvet.Skeletons;

namespace Velvet.Extras;

/// <summary>Gives everything below the environment of a map its drawing order, by what it is: for whoever builds a map.</summary>
public static class EditorMapEnvTools
{
    public const int orderUnderSkel = 20001, orderSkel = 20100, orderCommon = 20300, orderSkin = 20400;

    private const int FirstPicture = 30000;
    private const string CommonPictures = "zelenv_common", Root = "ZelEnv";

    /// <summary>The order of each picture, by its name. A picture keeps it once it has one.</summary>
    public static readonly Dictionary<string, int> picOrder = [];

    static EditorMapEnvTools() => World.OnReset(picOrder.Clear);

    public static void setEnvOrder(SceneObject root) => printOrder(root.Transform);

    /// <summary>An object first, then everything below it.</summary>
    public static void printOrder(Transform transform)
    {
        var item = transform.Owner;
        if (item.Get<MySkeletonAnimation>() is not null) Sort(item.Get<MeshRenderer>(), orderSkel);
        else if (item.Get<MeshRenderer>() is { } skin) Sort(skin, orderSkin);
        else if (item.Get<SortingGroup>() is { } group) Sort(group, orderUnderSkel);
        else if (item.Get<SpriteRenderer>() is { Sprite: { } sprite, SortingOrder: >= 0 } picture) Sort(item, picture, sprite.Texture.Name);
        foreach (var child in transform.Children.ToList()) printOrder(child);
    }

    /// <summary>Where something stands below the environment, with a name in it.</summary>
    public static string GetPath(Transform target, string name)
    {
        var path = name;
        for (var at = target; at is not null && at.Owner.Name != Root; at = at.Parent) path = $"{at.Owner.Name}/{path}";
        return path;
    }

    private static void Sort(Renderer? renderer, int order)
    {
        if (renderer is not null) renderer.SortingOrder = order;
    }

    /// <summary>What all rooms share is only a model, and is not shown.</summary>
    private static void Sort(SceneObject item, SpriteRenderer picture, string name)
    {
        if (name.Contains(CommonPictures, StringComparison.Ordinal))
        {
            picture.SortingOrder = orderCommon;
            item.Active = false;
            return;
        }
        if (!picOrder.TryGetValue(name, out var order)) picOrder[name] = order = FirstPicture + picOrder.Count;
        picture.SortingOrder = order;
    }
}
