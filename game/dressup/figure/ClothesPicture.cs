using System;
using System.Collections.Generic;
using System.Linq;
using MySkel;
using Velvet.Skeletons;
using VelvetEngine;

namespace Dressup;

/// <summary>Clothes without her, as large as the place that holds them. It stands on the same object as its skeleton, after it.</summary>
public sealed class ClothesPicture : Component
{
    /// <summary>What is nothing without the face that it belongs to.</summary>
    private static readonly string[] Worn = ["hair-", "makeup-", "earring-"];

    /// <summary>Skeletons are drawn a hundred times larger in the interface.</summary>
    private const float UnitsPerBone = 100;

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
        var (low, high) = (new Vector2(float.MaxValue, float.MaxValue), new Vector2(float.MinValue, float.MinValue));
        foreach (var slot in skeleton.slots)
        {
            var corners = Corners(slot);
            for (var i = 0; i < corners.Length; i += 2)
            {
                low = new(MathF.Min(low.X, corners[i]), MathF.Min(low.Y, corners[i + 1]));
                high = new(MathF.Max(high.X, corners[i]), MathF.Max(high.Y, corners[i + 1]));
            }
        }
        return (low, high);
    }

    private static float[] Corners(Slot slot)
    {
        switch (slot.Attachment)
        {
            case RegionAttachment region:
                var corners = new float[RegionAttachment.CornerNumbers];
                region.ComputeWorldVertices(slot.bone, corners);
                return corners;
            case VertexAttachment mesh:
                var vertices = new float[mesh.worldVerticesLength];
                mesh.ComputeWorldVertices(slot, vertices);
                return vertices;
            default:
                return [];
        }
    }
}
