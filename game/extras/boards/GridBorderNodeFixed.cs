using Velvet.GridCore;

namespace Velvet.Extras;

/// <summary>A tile of a frame that stays. Its code says which of the four cells around it there are, as with <see cref="GridBorderNode"/>.</summary>
public sealed class GridBorderNodeFixed
{
    private static readonly Dictionary<int, Stack<GridBorderNodeFixed>> Free = [];

    static GridBorderNodeFixed() => World.OnReset(ClearPool);

    private GridBorderNodeFixed(int assetId)
    {
        this.assetId = assetId;
        Owner = new SceneObject { new SpriteRenderer { Sprite = Resources.Picture("grid/rim-" + assetId), Height = GridBorderNode.Width } };
    }

    public int assetId { get; }
    public SceneObject Owner { get; }

    /// <summary>One that is free, or a new one.</summary>
    public static GridBorderNodeFixed GetNode(int assetId) => Free.GetValueOrDefault(assetId) is { Count: > 0 } spare ? spare.Pop() : new(assetId);

    public static void PutNode(GridBorderNodeFixed node)
    {
        node.Owner.Active = false;
        if (!Free.TryGetValue(node.assetId, out var stack)) Free[node.assetId] = stack = [];
        stack.Push(node);
    }

    public static void ClearPool() => Free.Clear();
}
