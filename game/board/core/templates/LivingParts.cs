/*
 * Builds the small scene objects that BoardPictures.NewLook hangs below the body of a look. A
 * builder joins a renderer to the component that moves it, and that component sets sprite, place
 * or scale later, in Suit or with each frame. Places given in drawing units go through At, which
 * puts the middle of the drawing at zero.
 */
namespace Velvet.BoardCore;

/// <summary>The parts that make pieces live. Places and sizes are those of the drawings, which are a hundred units wide.</summary>
internal static class LivingParts
{
    /// <summary>
    /// Divides the size asked for into a scale for Fuse: 12.5 / 26 is about 0.48.
    /// </summary>
    private const float SparkSize = 26;

    public static SceneObject NewLids(float x, float y, float size, bool onJelly = false)
    {
        var lids = new SpriteRenderer { Sprite = Resources.Picture("board/eyelids") };
        // No place is set here, since Eyelids.Suit derives it from Place once the look is known.
        return new("Lids") { lids, new Eyelids { Lids = lids, Place = new(x, y, size, onJelly) } };
    }

    public static SceneObject NewFuse(float x, float y, float size) => new("Fuse", At(x, y, -0.002f))
    {
        new SpriteRenderer { Sprite = Resources.Picture("board/fuse-spark") },
        new Fuse { Size = size / SparkSize },
    };

    public static SceneObject NewHandle(float x) => new("Handle", At(x, 19.5f, -0.002f))
    {
        new SpriteRenderer { Sprite = Resources.Picture("board/creator-handle") },
        new CrankHandle(),
    };

    public static SceneObject NewWings()
    {
        var (left, right) = (new SpriteRenderer(), new SpriteRenderer());
        // Both renderers start without a sprite; Wings.Suit gives them the same left wing, and a
        // negative width mirrors the right one.
        return new("Wings", At(50, 50, 0.001f))
        {
            new Wings { Left = left, Right = right, Pictures = [.. BoardPictures.Coloured("butterfly-wing").Select(Resources.Picture)] },
            new SceneObject("Left") { left },
            new SceneObject("Right") { right },
        };
    }

    public static SceneObject NewWheel() => new("Wheel", At(50, 50, 0.001f))
    {
        new SpriteRenderer { Sprite = Resources.Picture("board/rainbow-wheel") },
        new Turning { Speed = -24 },
    };

    public static SceneObject NewSnore()
    {
        var letter = new SpriteRenderer { Sprite = Resources.Picture("board/snore") };
        return new("Snore") { letter, new Snore { Letter = letter } };
    }

    /// <summary>Turns in the pool of a portal, which is seen from the side; <paramref name="way"/> is 1 where it draws in, -1 where it throws out.</summary>
    public static SceneObject NewSwirl(float x, float y, int way)
    {
        var swirl = new SpriteRenderer();
        var pool = At(x, y, -0.002f);
        // The flattening sits on the parent and the turning on the child, so the ellipse keeps
        // still while the water goes round in it.
        pool.LocalScale = new(0.66f, 0.18f, 1);
        return new("Pool", pool)
        {
            new Swirl { Picture = swirl, Pictures = [.. BoardPictures.Worn("warp-swirl", 3).Select(Resources.Picture)], Way = way },
            new SceneObject("Swirl") { swirl },
        };
    }

    /// <summary>A number in the middle of a dial.</summary>
    public static SceneObject NewCounter(float x, float y) =>
        new("Counter", At(x, y, -0.002f)) { new WorldLabel { Font = Fonts.Title, Size = 46 * LookPart.Unit, Color = Color.Hex("7B2D6B") } };

    public static SceneObject NewShadow() => new("Shadow", At(50, 62, 0.05f)) { new SpriteRenderer { Sprite = Resources.Picture("board/shadow") } };

    /// <summary>
    /// Drawings count y downwards and the scene upwards, hence 50 - y. With Unit 0.0128, (86, 15)
    /// becomes (0.4608, 0.448). A positive depth lies behind the picture, a negative one before it.
    /// </summary>
    private static Transform At(float x, float y, float depth) => new() { LocalPosition = new((x - 50) * LookPart.Unit, (50 - y) * LookPart.Unit, depth) };
}
