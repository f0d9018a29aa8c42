namespace Velvet.BoardCore;

/// <summary>How the frame looks: a white ring between two violet ones on a dark lip.</summary>
public sealed partial class Border
{
    /// <summary>Rows of the textures that lie across the line; its outer side comes first.</summary>
    private const int Rows = 42;

    /// <summary>How far the lip reaches below the frame.</summary>
    private const float LipHeight = 0.103f;

    private static readonly Color GroundTop = Color.Hex("5A3078");
    private static readonly Color GroundMiddle = Color.Hex("7A3F86");
    private static readonly Color GroundBottom = Color.Hex("341650");

    /// <summary>Lies behind all floors. Rows of cells count downwards, so it is mirrored.</summary>
    public static SceneObject New()
    {
        var rings = NewRenderer("rings", ("9A63CF", 6), ("FFF6FF", 11), ("D5A9EF", 14), ("FFFFFF00", Rows));
        var lip = NewRenderer("lip", ("4A2275", Rows));
        var ground = NewRenderer("ground", ("FFFFFF00", 12), ("FFFFFF", Rows));
        return new("Border", new Transform { LocalScale = new(1, -1, 1) })
        {
            new Border { Lines = [rings, lip], Ground = ground },
            new SceneObject("Rings", new Transform { LocalPosition = new(0, 0, 1.2f) }) { rings },
            new SceneObject("Ground", new Transform { LocalPosition = new(0, 0, 1.3f) }) { ground },
            new SceneObject("Lip", new Transform { LocalPosition = new(0, LipHeight, 1.4f) }) { lip },
        };
    }

    /// <summary>Shows a line in colours that each reach to a row.</summary>
    private static MeshRenderer NewRenderer(string name, params (string Color, int End)[] rings)
    {
        var pixels = new Color32[Rows];
        // The first row fades out.
        for (var row = 1; row < Rows; row++) pixels[row] = Color.Hex(Array.Find(rings, ring => row < ring.End).Color);
        return new() { SharedMaterial = new($"border {name}") { MainTexture = Texture.FromPixels($"border {name}", 1, Rows, pixels) } };
    }

    /// <summary>The ground at a share of the board's height.</summary>
    private static Color32 GroundColor(float depth) =>
        depth < 0.44f ? Color.Lerp(GroundTop, GroundMiddle, depth / 0.44f) : Color.Lerp(GroundMiddle, GroundBottom, (depth - 0.44f) / 0.56f);
}
