using MySkel;
using Velvet.Skeletons;

namespace Dressup;

/// <summary>Clothes without her, as large as the place that holds them. It stands on the same object as its skeleton, after it.</summary>
public sealed class ClothesPicture : Component
{
    /// <summary>What is nothing without the face that it belongs to.</summary>
    private static readonly string[] Worn = ["hair-", "makeup-", "earring-"];

    /// <summary>Skeletons are drawn a hundred times larger in the interface.</summary>
    private const float UnitsPerBone = 100;

    /// <summary>Hats flatten the hair below them with a speck that nobody sees.</summary>
    private const float Speck = 0.1f;

    /// <summary>Names of skins.</summary>
    public required IReadOnlyList<string> Clothes { get; init; }

    public static bool CanShow(IReadOnlyList<string> clothes) => clothes.Count > 0 && !clothes.Any(static name => Worn.Any(name.StartsWith));

    protected override void OnCreate()
    {
        if (Owner.Get<MySkeletonGraphic>()?.Skeleton is not { } skeleton) return;
        DressedFigure.Dress(skeleton, Clothes);
        var shown = skeleton.skin!.Attachments.Values.ToHashSet();
        foreach (var slot in skeleton.slots)
            if (slot.Attachment is { } attachment && !shown.Contains(attachment)) slot.Attachment = null;
        skeleton.UpdateWorldTransform();
        var (low, high) = Bounds(skeleton);
        var room = ((RectTransform)Transform.Parent!).Size;
        var scale = MathF.Min(room.X / (high.X - low.X), room.Y / (high.Y - low.Y));
        Transform.LocalScale = new(scale / UnitsPerBone, scale / UnitsPerBone, 1);
        ((RectTransform)Transform).AnchoredPosition = (low + high) / -2 * scale;
    }

    private static (Vector2 Low, Vector2 High) Bounds(Skeleton skeleton)
    {
        var all = skeleton.slots.Select(Corners).Where(static corners => corners.Length > 0)
            .Select(BoundsOf).Where(static part => (part.High - part.Low).Length > Speck).ToList();
        return (
            new(all.Min(static part => part.Low.X), all.Min(static part => part.Low.Y)),
            new(all.Max(static part => part.High.X), all.Max(static part => part.High.Y)));
    }

    private static (Vector2 Low, Vector2 High) BoundsOf(float[] corners)
    {
        var (xs, ys) = (corners.Where(static (_, i) => i % 2 == 0).ToList(), corners.Where(static (_, i) => i % 2 == 1).ToList());
        return (new(xs.Min(), ys.Min()), new(xs.Max(), ys.Max()));
    }

    private static float[] Corners(Slot slot)
    {
        switch (slot.Attachment)
        {
            case RegionAttachment region:
                var corners = new float[RegionAttachment.CornerNumbers];
                region.ComputeWorldVertices(slot.bone, corners);
                return corners;
            case MeshAttachment mesh:
                var vertices = new float[mesh.worldVerticesLength];
                mesh.ComputeWorldVertices(slot, vertices);
                return vertices;
            default:
                return [];
        }
    }
}
