using MySkel;
using Velvet.Skeletons;

namespace Velvet.People;

/// <summary>Clothes without the heroine, as large as the place that holds them. It stands on the same object as its skeleton, after it.</summary>
public sealed class ClothesPicture : Component
{
    /// <summary>Clothes that are nothing without a face, and so are never shown by themselves.</summary>
    private static readonly string[] Worn = ["hair-", "makeup-", "earring-"];

    /// <summary>Skeletons are drawn a hundred times larger in the interface.</summary>
    private const float UnitsPerBone = 100;

    /// <summary>Smaller parts do not count: hats leave a speck in place of the hair below them, which nobody sees.</summary>
    private const float Speck = 0.1f;

    /// <summary>Two things with more room between them than this share of their width do not look like a pair.</summary>
    private const float Apart = 0.5f;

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
        var parts = skeleton.slots.Select(static slot => (Slot: slot, Corners: Corners(slot))).Where(static part => part.Corners.Length > 0)
            .Select(static part => PieceOf(part.Slot, part.Corners)).Where(static part => (part.High - part.Low).Length > Speck).ToList();
        var (low, high) = Around(KeepOneSide(parts));
        var room = ((RectTransform)Transform.Parent!).Size;
        var scale = MathF.Min(room.X / (high.X - low.X), room.Y / (high.Y - low.Y));
        Transform.LocalScale = new(scale / UnitsPerBone, scale / UnitsPerBone, 1);
        ((RectTransform)Transform).AnchoredPosition = (low + high) / -2 * scale;
    }

    /// <summary>Of what she wears on both arms, one is seen: with all the room between them both would be tiny.</summary>
    private static List<Piece> KeepOneSide(List<Piece> parts)
    {
        parts.Sort(static (a, b) => a.Low.X.CompareTo(b.Low.X));
        for (var i = 1; i < parts.Count; i++)
        {
            var (left, right) = (Around(parts[..i]), Around(parts[i..]));
            if (right.Low.X - left.High.X < Apart * Math.Max(left.High.X - left.Low.X, right.High.X - right.Low.X)) continue;
            foreach (var part in parts[i..]) part.Slot.Attachment = null;
            return parts[..i];
        }
        return parts;
    }

    private static (Vector2 Low, Vector2 High) Around(List<Piece> parts) => (
        new(parts.Min(static part => part.Low.X), parts.Min(static part => part.Low.Y)),
        new(parts.Max(static part => part.High.X), parts.Max(static part => part.High.Y)));

    private static Piece PieceOf(Slot slot, float[] corners)
    {
        var (xs, ys) = (corners.Where(static (_, i) => i % 2 == 0).ToList(), corners.Where(static (_, i) => i % 2 == 1).ToList());
        return new(slot, new(xs.Min(), ys.Min()), new(xs.Max(), ys.Max()));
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

    private readonly record struct Piece(Slot Slot, Vector2 Low, Vector2 High);
}
