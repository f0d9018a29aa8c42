using System.Collections;

namespace Velvet.Developer;

/// <summary>A floor that grows from its corner, one square around the other: A lays it anew, B colours it in the order in which it was laid.</summary>
public sealed class testFloorAnim : Component
{
    private static readonly Color Coloured = new(1, 0, 0);

    /// <summary>What the blocks are copies of; it stands in the corner.</summary>
    public required SpriteRenderer FloorBlock { get; init; }
    public int RowNum { get; init; }
    public int LineNum { get; init; }

    public Vector2 blockSize { get; private set; }
    public List<SpriteRenderer> floorBlocks { get; } = [];

    public void Lay()
    {
        foreach (var block in floorBlocks.Where(static block => block != null)) World.Destroy(block.Owner);
        floorBlocks.Clear();
        blockSize = FloorBlock.Sprite!.Size;
        for (var shell = 0; shell < Math.Max(RowNum, LineNum); shell++)
        {
            for (var column = 0; column <= shell && column < RowNum; column++) Add(shell, column);
            for (var row = shell - 1; row >= 0 && shell < RowNum; row--) Add(row, shell);
        }
        Log.Info("  aa  " + floorBlocks.Count);
    }

    protected override void OnFrame()
    {
        if (Pointer.Pressed(Key.A)) Lay();
        if (Pointer.Pressed(Key.B)) StartRoutine(Colour());
    }

    private void Add(int row, int column)
    {
        var block = Templates.Copy(FloorBlock.Owner, FloorBlock.Transform.Parent);
        block.Transform.LocalPosition = FloorBlock.Transform.LocalPosition + new Vector3(blockSize.X * column, blockSize.Y * row, 0);
        floorBlocks.Add(block.Get<SpriteRenderer>()!);
    }

    private IEnumerator Colour()
    {
        foreach (var block in floorBlocks.ToArray())
        {
            if (block != null) block.Color = Coloured;
            yield return Wait.Seconds(0.1f);
        }
    }
}
