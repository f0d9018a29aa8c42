/*
 * Turns a rig into skeleton data and draws one posed moment of it on a canvas. The constructor
 * sends the rig through its JSON and gives each part an atlas page bearing the part's name, which
 * is how a drawn region finds its picture again. The public Draw merges the skins, poses a fresh
 * skeleton and hands its slots, in draw order, to the private Draw, which gets triangles from Net
 * and paints them. No pose is kept between calls, so one preview can serve many moments.
 */
using System.Text;
using MySkel;
using SkiaSharp;
using Velvet.Tools.Commands;

namespace Velvet.Tools.Skeletons;

/// <summary>Draws a skeleton that was just made, posed by the game's own player, so that its maker can look at it.</summary>
public sealed class Preview
{
    private readonly Dictionary<string, SKBitmap> pictures;
    private readonly SkeletonData data;

    public Preview(Rig rig)
    {
        // Keyed by the name that PageForEach also gives the page; two parts of one name would make
        // this throw.
        pictures = rig.Parts.ToDictionary(part => part.Name, part => part.Picture.Pixels);
        data = Read(rig.ToJson().ToJsonString(), rig.Parts);
    }

    /// <summary>How high its drawing is, in pixels.</summary>
    public float Height => data.height;

    /// <summary>Reads a skeleton as the game will, with each part on a page of its own; what the game cannot read is an error.</summary>
    public static SkeletonData Read(string json, IReadOnlyCollection<Part> parts) =>
        SkeletonReader.ReadText(json, new(new Atlas(PageForEach(parts), [.. parts.Select(part => new Material(part.Name))])));

    /// <summary>Draws one moment with the skeleton's root at the canvas' origin; several skins are worn together.</summary>
    public void Draw(SKCanvas canvas, IEnumerable<string> skins, string? animation, float time)
    {
        var look = new Skin("look");
        foreach (var skin in skins)
            look.AddSkin(data.FindSkin(skin)
                ?? throw new Misuse($"There is no skin \"{skin}\". There are: {string.Join(", ", data.skins.Select(known => known.Name))}."));
        // The order counts: skin and setup pose first, then the animation over them, and the world
        // transforms last, since Net computes world positions from them. Without an animation the
        // setup pose is what is drawn.
        var skeleton = new Skeleton(data);
        skeleton.SetSkin(look);
        skeleton.SetToSetupPose();
        if (animation is not null)
            skeleton.PoseWithAnimation(
                data.FindAnimation(animation)
                    ?? throw new Misuse($"There is no animation \"{animation}\". There are: {string.Join(", ", data.animations.Select(known => known.name))}."),
                time,
                true);
        skeleton.UpdateWorldTransform();
        foreach (var slot in skeleton.drawOrder)
            if (slot.Attachment is IDrawnAttachment shown) Draw(canvas, slot, shown);
    }

    private void Draw(SKCanvas canvas, Slot slot, IDrawnAttachment shown)
    {
        var (corners, uvs, triangles) = Net(slot, shown);
        var picture = pictures[shown.Region.Page.name];
        var (r, g, b, a) = shown.Color;
        using var image = SKImage.FromBitmap(picture);
        // The shader shows nothing beyond the picture's edges, and the filter multiplies it by the
        // attachment's and the slot's colour: alpha 0.5 on both leaves 0.25.
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Shader = image.ToShader(SKShaderTileMode.Decal, SKShaderTileMode.Decal, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear)),
            ColorFilter = SKColorFilter.CreateBlendMode((SKColor)new SKColorF(r * slot.r, g * slot.g, b * slot.b, a * slot.a), SKBlendMode.Modulate),
            BlendMode = slot.data.blendMode switch
            {
                BlendMode.Additive => SKBlendMode.Plus,
                BlendMode.Multiply => SKBlendMode.Multiply,
                BlendMode.Screen => SKBlendMode.Screen,
                _ => SKBlendMode.SrcOver,
            },
        };
        // The skeleton's y points up and the canvas' down, hence -y. Texture points are in the
        // picture's pixels, with v counted from the bottom: v = 1 is row 0.
        using var net = SKVertices.CreateCopy(
            SKVertexMode.Triangles,
            Points(corners, (x, y) => new(x, -y)),
            Points(uvs, (u, v) => new(u * picture.Width, (1 - v) * picture.Height)),
            null,
            triangles);
        canvas.DrawVertices(net, SKBlendMode.Src, paint);
    }

    private static (float[] Corners, float[] Uvs, ushort[] Triangles) Net(Slot slot, IDrawnAttachment shown)
    {
        // A mesh brings its own triangles; worldVerticesLength counts numbers, two to a corner.
        if (shown is MeshAttachment mesh)
        {
            var corners = new float[mesh.worldVerticesLength];
            mesh.ComputeWorldVertices(slot, corners);
            return (corners, mesh.UVs, [.. mesh.triangles.Select(index => (ushort)index)]);
        }

        // What is drawn but is no mesh must be a region, or this cast throws. Its four corners
        // become two triangles that share the edge from 2 to 0.
        var region = (RegionAttachment)shown;
        var quad = new float[RegionAttachment.CornerNumbers];
        region.ComputeWorldVertices(slot.bone, quad);
        return (quad, region.UVs, [0, 1, 2, 2, 3, 0]);
    }

    private static SKPoint[] Points(float[] numbers, Func<float, float, SKPoint> place) => [.. numbers.Chunk(2).Select(pair => place(pair[0], pair[1]))];

    /// <summary>
    /// Writes atlas text in which a page and the one region that fills it both bear the part's name
    /// and size.
    /// </summary>
    private static string PageForEach(IEnumerable<Part> parts)
    {
        var text = new StringBuilder();
        foreach (var part in parts)
            text.Append($"\n{part.Name}\nsize: {part.Width},{part.Height}\n{part.Name}\n  xy: 0,0\n  size: {part.Width},{part.Height}\n  orig: {part.Width},{part.Height}\n");
        return text.ToString();
    }
}
