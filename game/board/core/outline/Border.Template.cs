namespace Velvet.BoardCore;

/// <summary>How the frame looks: a white ring between two coloured ones on a dark lip.</summary>
public sealed partial class Border
{
    /// <summary>The textures lie across the line, its outer side in the first row.</summary>
    private const int Columns = 3;
    private const int Rows = 42;

    /// <summary>How far the lip reaches below the frame.</summary>
    private const float LipHeight = 0.103f;

    /// <summary>Lies behind all floors. Rows of cells count downwards, so it is mirrored.</summary>
    public static SceneObject New()
    {
        var cloth = BoardCloth.Current;
        var rings = NewRenderer("rings", (cloth.Edge, 6), ("FFF6FF", 11), (cloth.Inner, 14), ("FFFFFF00", Rows));
        var lip = NewRenderer("lip", (cloth.Lip, Rows));
        var ground = NewRenderer("ground", ("FFFFFF00", 12), ("FFFFFF", Rows));
        return new("Border", new Transform { LocalScale = new(1, -1, 1) })
        {
            new Border { Lines = [rings, lip], Ground = ground, Cloth = cloth },
            new SceneObject("Rings", new Transform { LocalPosition = new(0, 0, 1.2f) }) { rings },
            new SceneObject("Ground", new Transform { LocalPosition = new(0, 0, 1.3f) }) { ground },
            new SceneObject("Lip", new Transform { LocalPosition = new(0, LipHeight, 1.4f) }) { lip },
        };
    }

    /// <summary>Shows a line in colours that each reach to a row.</summary>
    private static MeshRenderer NewRenderer(string name, params (string Color, int End)[] rings)
    {
        var pixels = new Color32[Columns * Rows];
        // The first row fades out.
        for (var row = 1; row < Rows; row++) pixels.AsSpan(row * Columns, Columns).Fill(Color.Hex(Array.Find(rings, ring => row < ring.End).Color));
        return new() { SharedMaterial = new($"border {name}") { MainTexture = Texture.FromPixels($"border {name}", Columns, Rows, pixels) } };
    }
}
