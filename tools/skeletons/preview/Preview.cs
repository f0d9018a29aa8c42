using System;
using System.Collections.Generic;
using System.Linq;
using System.Text.Json.Nodes;
using SkiaSharp;

namespace Velvet.Tools.Skeletons;

/// <summary>Draws a skeleton that was just made, so that its maker can look at it.</summary>
public sealed class Preview(Rig rig)
{
    private readonly JsonObject _skeleton = JsonNode.Parse(rig.ToJson().ToJsonString())!.AsObject();
    private readonly Dictionary<string, SKBitmap> _pictures = rig.Parts.ToDictionary(part => part.Name, part => part.Picture.Pixels);

    /// <summary>Draws one moment with the skeleton's root at the canvas' origin.</summary>
    public void Draw(SKCanvas canvas, IReadOnlyList<string> skins, string? animation, float time)
    {
        var pose = new Pose(_skeleton, animation, time);
        foreach (var (slot, shown, color) in pose.Slots())
        {
            if (Find(skins, (string)slot["name"]!, shown) is not { } attachment) continue;
            if (!_pictures.TryGetValue((string?)attachment["path"] ?? shown, out var picture)) continue;
            using var paint = new SKPaint
            {
                IsAntialias = true,
                ColorFilter = SKColorFilter.CreateBlendMode(Multiply(color, (string?)attachment["color"] ?? "FFFFFFFF"), SKBlendMode.Modulate),
                BlendMode = (string?)slot["blend"] switch { "additive" => SKBlendMode.Plus, "multiply" => SKBlendMode.Multiply, "screen" => SKBlendMode.Screen, _ => SKBlendMode.SrcOver },
            };
            var place = pose.PlaceOf((string)slot["bone"]!);
            if ((string?)attachment["type"] == "mesh") DrawMesh(canvas, pose, place, attachment, picture, paint);
            else DrawRegion(canvas, place, attachment, picture, paint);
        }
    }

    private JsonObject? Find(IReadOnlyList<string> skins, string slot, string shown) =>
        skins.Reverse().Append("default").Select(skin => (_skeleton["skins"]![skin] ?? throw new KeyNotFoundException($"No skin \"{skin}\"."))[slot]?[shown]?.AsObject()).FirstOrDefault(found => found != null);

    private static void DrawRegion(SKCanvas canvas, Affine bone, JsonObject region, SKBitmap picture, SKPaint paint)
    {
        float Field(string name, float missing = 0) => (float?)region[name] ?? missing;
        var place = bone * Affine.Of(Field("x"), Field("y"), Field("rotation"), Field("scaleX", 1), Field("scaleY", 1));
        canvas.Save();
        canvas.Concat(new SKMatrix(place.A, -place.B, place.X, -place.C, place.D, -place.Y, 0, 0, 1));
        using var image = SKImage.FromBitmap(picture);
        var (width, height) = (Field("width"), Field("height"));
        canvas.DrawImage(image, new SKRect(-width / 2, -height / 2, width / 2, height / 2), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), paint);
        canvas.Restore();
    }

    private static void DrawMesh(SKCanvas canvas, Pose pose, Affine bone, JsonObject mesh, SKBitmap picture, SKPaint paint)
    {
        var uvs = Numbers(mesh["uvs"]!);
        var vertices = Numbers(mesh["vertices"]!);
        var points = vertices.Length == uvs.Length
            ? vertices.Chunk(2).Select(point => bone.Apply(point[0], point[1]))
            : Weighted(pose, vertices);
        using var image = SKImage.FromBitmap(picture);
        paint.Shader = image.ToShader(SKShaderTileMode.Decal, SKShaderTileMode.Decal, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        var texture = uvs.Chunk(2).Select(uv => new SKPoint(uv[0] * picture.Width, uv[1] * picture.Height)).ToArray();
        var indices = mesh["triangles"]!.AsArray().Select(index => (ushort)(int)index!).ToArray();
        canvas.DrawVertices(SKVertices.CreateCopy(SKVertexMode.Triangles, [.. points.Select(p => new SKPoint(p.X, -p.Y))], texture, null, indices), SKBlendMode.Src, paint);
    }

    private static IEnumerable<(float X, float Y)> Weighted(Pose pose, float[] vertices)
    {
        for (var i = 0; i < vertices.Length;)
        {
            var (x, y) = (0f, 0f);
            for (var count = (int)vertices[i++]; count > 0; count--, i += 4)
            {
                var (boneX, boneY) = pose.PlaceOf((int)vertices[i]).Apply(vertices[i + 1], vertices[i + 2]);
                x += boneX * vertices[i + 3];
                y += boneY * vertices[i + 3];
            }

            yield return (x, y);
        }
    }

    private static float[] Numbers(JsonNode array) => [.. array.AsArray().Select(number => (float)number!)];

    private static SKColor Multiply(string first, string second)
    {
        var channels = Convert.FromHexString(first).Zip(Convert.FromHexString(second), (a, b) => (byte)(a * b / 255)).ToArray();
        return new(channels[0], channels[1], channels[2], channels[3]);
    }
}
