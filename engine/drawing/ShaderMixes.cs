namespace VelvetEngine;

/// <summary>
/// A driver compiles a shader anew for each mix of target, paint and kind of picture, and the first drawing that needs a mix waits for it.
/// While there is time, each picture of the window brings one of them, unseen.
/// </summary>
public static class ShaderMixes
{
    private static readonly Queue<Mix> Left = new(All());

    static ShaderMixes()
    {
        World.OnReset(static () => HasTime = false);
        Painter.Preparing += static painter =>
        {
            if (HasTime && Left.TryDequeue(out var mix)) painter.DrawUnseen(mix.Picture, mix.Material, mix.Mark, mix.Target);
        };
    }

    /// <summary>Nobody plays and little moves, so a picture may take longer.</summary>
    public static bool HasTime { get; set; }

    /// <summary>All that the title does not show itself, and first what it leads to.</summary>
    private static IEnumerable<Mix> All()
    {
        // For a driver a side is a power of two or it is not, and a picture has smaller sizes or it has none.
        var (odd, even) = (NewPicture(3, 3, mipmaps: true), NewPicture(4, 4, mipmaps: true));
        var (evenAcross, evenUp) = (NewPicture(4, 3, mipmaps: true), NewPicture(3, 4, mipmaps: true));
        var (dot, strip, view) = (NewPicture(4, 4), NewPicture(4, 3), NewPicture(3, 3));

        var texture = new RenderTexture("mix", view.Width, view.Height);
        var plain = Material.Sprite;
        var masked = plain.Within(new Cover { Texture = texture });
        var silhouette = new Material("silhouette", "silhouette");
        var erasing = new Material("erasing") { Blend = Blend.Erase };
        var (mark, otherMark) = (NewMark(1), NewMark(2));
        var marked = new Material("marked") { StencilRef = mark.StencilRef, StencilTest = Compare.Equal };

        return
        [
            new(erasing, odd, texture), new(masked, even), new(plain, evenUp), new(silhouette, evenUp), new(plain, dot), new(silhouette, dot),
            .. Of(plain, null, [strip, evenAcross, view]),
            .. Of(plain, texture, [even, odd, evenUp, evenAcross, view, dot]),
            .. Of(masked, null, [odd, evenUp, evenAcross, dot]),
            .. Of(new("screen") { Blend = Blend.Screen }, null, [odd, dot]),
            new(mark, dot), new(otherMark, dot, Mark: mark),
            .. Of(marked, null, [evenUp, odd, even, evenAcross], mark),
            .. Of(marked, texture, [evenUp, odd, even, evenAcross], mark),
            new(new("blur", "blur"), view, texture),
            .. Of(silhouette, null, [even, evenAcross]),
            .. Of(erasing, texture, [even, evenUp, evenAcross]),
        ];
    }

    private static IEnumerable<Mix> Of(Material material, RenderTexture? target, Texture[] pictures, Material? mark = null) =>
        pictures.Select(picture => new Mix(material, picture, target, mark));

    private static Material NewMark(byte value) => new("mark") { WritesStencil = true, StencilRef = value };

    private static Texture NewPicture(int width, int height, bool mipmaps = false) =>
        Texture.FromPixels("mix", width, height, new Color32[width * height], mipmaps);

    /// <param name="Material">What it is painted with.</param>
    /// <param name="Picture">What is painted.</param>
    /// <param name="Target">None is the window.</param>
    /// <param name="Mark">Writes the stencil before.</param>
    private readonly record struct Mix(Material Material, Texture Picture, RenderTexture? Target = null, Material? Mark = null);
}
