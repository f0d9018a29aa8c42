using System.Diagnostics;

namespace VelvetEngine;

/// <summary>
/// A driver compiles a shader anew for each mix of target, paint and kind of picture, and the first drawing that needs a mix waits for it.
/// So the title draws all of them where nobody sees it: a few in each of its frames, and in its last one all that are left.
/// </summary>
public static class ShaderMixes
{
    private const int Side = 3;

    /// <summary>Drawing goes on until this time is over: a mix that is new to the driver takes a frame for itself, known ones share one.</summary>
    private const double MostMilliseconds = 5;

    private static readonly Queue<Mix> Left = new(All());
    private static bool isEnding;

    static ShaderMixes()
    {
        World.OnReset(static () => (HasTime, isEnding) = (false, false));
        Painter.Preparing += Draw;
    }

    /// <summary>Set while the title shows: nobody plays and little moves, so a frame may take longer.</summary>
    public static bool HasTime { get; set; }

    /// <summary>The next frame draws all that are left, however long it takes.</summary>
    public static void End() => isEnding = true;

    private static void Draw(Painter painter)
    {
        var begun = Stopwatch.GetTimestamp();
        while ((isEnding || (HasTime && Stopwatch.GetElapsedTime(begun).TotalMilliseconds < MostMilliseconds)) && Left.TryDequeue(out var mix))
            painter.DrawUnseen(mix.Picture, mix.Material, mix.Mark, mix.Target);
    }

    /// <summary>All mixes but those that the title shows by itself.</summary>
    private static IEnumerable<Mix> All()
    {
        // A driver compiles apart for pictures with smaller sizes and for those without.
        // Sides that are powers of two would double both kinds, so no picture has any.
        var (picture, flat) = (NewPicture(mipmaps: true), NewPicture());
        var texture = new RenderTexture("mix", Side, Side);
        var plain = Material.Sprite;
        var masked = plain.Within(new Cover { Texture = texture });
        var silhouette = new Material("silhouette", "silhouette");
        var erasing = new Material("erasing") { Blend = Blend.Erase };
        var (mark, otherMark) = (NewMark(1), NewMark(2));
        var marked = new Material("marked") { StencilRef = mark.StencilRef, StencilTest = Compare.Equal };

        return
        [
            new(erasing, picture, texture), new(masked, picture), new(plain, flat), new(silhouette, flat),
            .. Of(plain, texture, [picture, flat]),
            new(masked, flat),
            .. Of(new("screen") { Blend = Blend.Screen }, null, [picture, flat]),
            new(mark, flat), new(otherMark, flat, Mark: mark),
            new(marked, picture, Mark: mark), new(marked, picture, texture, mark),
            new(new("blur", "blur"), flat, texture),
        ];
    }

    private static IEnumerable<Mix> Of(Material material, RenderTexture? target, Texture[] pictures, Material? mark = null) =>
        pictures.Select(picture => new Mix(material, picture, target, mark));

    private static Material NewMark(byte value) => new("mark") { WritesStencil = true, StencilRef = value };

    private static Texture NewPicture(bool mipmaps = false) => Texture.FromPixels("mix", Side, Side, new Color32[Side * Side], mipmaps);

    /// <param name="Material">What it is painted with.</param>
    /// <param name="Picture">What is painted.</param>
    /// <param name="Target">None is the window.</param>
    /// <param name="Mark">Writes the stencil before.</param>
    private readonly record struct Mix(Material Material, Texture Picture, RenderTexture? Target = null, Material? Mark = null);
}
