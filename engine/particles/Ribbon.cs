using System;
using System.Collections.Generic;

namespace VelvetEngine;

/// <summary>A point of a band: its place in the world, and how wide and in which colour the band is there.</summary>
internal readonly record struct Joint(Vector3 Place, float Width, Color Color);

/// <summary>Draws a band through joints without gaps. The picture lies along it, with its right end at the first joint.</summary>
internal static class Ribbon
{
    /// <summary>Sharp corners do not reach out farther than so many half widths.</summary>
    private const float LongestCorner = 2;

    public static void Draw(DrawBatch batch, Sprite picture, Material material, List<Joint> joints)
    {
        if (joints.Count < 2) return;
        batch.Reserve(picture.Texture, material, joints.Count * 2, (joints.Count - 1) * 6, out var vertices, out var indices, out var first);
        var uv = picture.Uv;
        var before = DirectionFrom(joints, 0);
        for (var i = 0; i < joints.Count; i++)
        {
            var after = i < joints.Count - 1 ? DirectionFrom(joints, i) : before;
            if (after == Vector2.Zero) after = before;
            var side = SideBetween(before, after) * (joints[i].Width / 2);
            var tint = ((Color32)joints[i].Color).Premultiplied;
            var x = uv.Right - uv.Width * i / (joints.Count - 1);
            vertices[i * 2] = new(joints[i].Place + side, tint, new(x, uv.Top));
            vertices[i * 2 + 1] = new(joints[i].Place - side, tint, new(x, uv.Y));
            before = after;
        }
        for (var i = 0; i < joints.Count - 1; i++)
        {
            var at = first + i * 2;
            var piece = indices.Slice(i * 6, 6);
            piece[0] = (ushort)at;
            piece[1] = piece[3] = (ushort)(at + 2);
            piece[2] = piece[5] = (ushort)(at + 1);
            piece[4] = (ushort)(at + 3);
        }
    }

    public static Bounds BoundsOf(List<Joint> joints, Vector3 place)
    {
        var bounds = new Bounds(place, Vector3.Zero);
        for (var i = 0; i < joints.Count; i++)
        {
            var (at, width) = (joints[i].Place, joints[i].Width * LongestCorner);
            bounds = i == 0 ? new(at, new(width, width)) : Bounds.Around(bounds, new(at, new(width, width)));
        }
        return bounds;
    }

    private static Vector2 DirectionFrom(List<Joint> joints, int index) => ((Vector2)(joints[index + 1].Place - joints[index].Place)).Normalized;

    /// <summary>Across the band where two directions meet; longer at a corner, so that the band keeps its width.</summary>
    private static Vector3 SideBetween(Vector2 before, Vector2 after)
    {
        var along = (before + after).Normalized;
        if (along == Vector2.Zero) along = after;
        var bend = Vector2.Dot(along, after);
        return new Vector3(-along.Y, along.X) * MathF.Min(LongestCorner, 1 / MathF.Max(bend, 0.01f));
    }
}
