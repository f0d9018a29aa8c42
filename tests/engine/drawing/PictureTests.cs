/*
 * Draws real scenes in a window and compares single pixels, and reads picture files that are cut
 * short or missing. The large test builds its scene first and then does its checks in the window's
 * Drawn callback, which runs until the window is closed. The first frame also checks the texture,
 * the loading behind a curtain and makes a texture that nobody keeps; later frames wait for that
 * texture to be collected and for the drawing calls to become fewer. Pixels are indexed row by row
 * from the bottom, 108 to a row.
 */
using System.IO;
using System.Runtime.CompilerServices;

namespace Velvet.Tests;

/// <summary>Looks at real pixels, so it needs a screen.</summary>
public sealed class PictureTests : WorldTest
{
    private static readonly Color Back = new(0, 0, 1);
    private static readonly Color Paint = new(1, 0, 0);

    [Fact]
    public void WindowsWithAHoleHoldOnTheScreenAndInATexture()
    {
        var texture = new RenderTexture("view", 108, 192);
        new SceneObject("To texture") { new Camera { Background = Back, Target = texture } }.Transform.Position = new(0, 0, -50);
        new SceneObject("To screen") { new Camera { Background = Back } }.Transform.Position = new(0, 0, -50);
        // The depths set the order: the window writes 2, the hole then puts 0 in its middle, and
        // the piece, nearest and so last, is painted only where 2 is left.
        Square("window", 4, 0.0002f, Writer(2));
        Square("hole", 1, 0.0001f, Writer(0));
        Square("piece", 8, 0, new("piece") { StencilRef = 2, StencilTest = Compare.Equal });
        AddSlope();
        AddMasks();

        // What is drawn for the driver alone is never seen, and comes to an end.
        ShaderMixes.HasTime = true;
        var file = Path.GetTempFileName();
        WeakReference? left = null;
        var (waited, firstCalls) = (0, 0);
        using var window = new Window(new("Test") { Width = 108, Height = 192, HearsPlayer = false });
        // The asserts after Run depend on how the waiting ended. Each frame that does not meet
        // both conditions adds one to waited, and the hundredth closes the window, so that a
        // failure ends the test instead of hanging it.
        window.Drawn += () =>
        {
            Screenshot.Save(file);
            var screen = Texture.FromFile("screen", file)!.GetPixels();
            Check(screen);
            CheckMasks(screen);
            if (left is null)
            {
                // Taken in the first frame as the measure for later ones, which must get by with
                // fewer calls.
                firstCalls = Window.DrawingCalls;
                Check(texture.GetPixels());
                CheckHidden();
                left = DrawOnce();
            }
            // Has to come in each frame, since the device's texture can be collected only after
            // nothing holds it any more.
            Resources.FreeUnused();
            if (!left.IsAlive && Window.DrawingCalls < firstCalls || ++waited == 100) window.Close();
        };
        window.Run();
        Assert.False(left!.IsAlive, "A texture that nobody draws into any more stays on the graphics device");
        Assert.True(waited < 100, "The driver is still shown what it knows");
    }

    [Fact]
    public void APictureThatBreaksOffShowsAMarkInItsSize()
    {
        var file = Path.GetTempFileName();
        var noise = new Color32[40 * 30];
        // The blue stays 0 throughout, so any strong blue in the broken picture must come from the
        // mark.
        for (var i = 0; i < noise.Length; i++) noise[i] = new((byte)(i * i), (byte)(i * 7), 0);
        var whole = Texture.FromPixels("whole", 40, 30, noise).ToPng();
        // A PNG file begins with its width and height, so the first half still tells the size
        // while pixels are missing.
        File.WriteAllBytes(file, whole.AsSpan(0, whole.Length / 2));
        var broken = Texture.FromFile("broken", file)!;
        Assert.Equal((40, 30), (broken.Width, broken.Height));
        Assert.Contains(broken.GetPixels(), pixel => pixel.B > 100);
        Assert.Null(Texture.FromFile("missing", file + "x"));
    }

    /// <summary>
    /// Without inlining, the textures are locals of a frame that is gone when this returns.
    /// Inlined, they could stay reachable from the caller, and the weak reference would not show
    /// whether the device lets go.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference DrawOnce()
    {
        // This one is shown without being painted. If giving it back blocked the collection of memory, the run would stand still.
        _ = new RenderTexture("shown", 64, 64).OnDevice(Gpu.Device!);
        var texture = new RenderTexture("left", 64, 64);
        texture.Paint(Texture.White, Material.Sprite);
        return new(texture.OnDevice(Gpu.Device!));
    }

    /// <summary>Below the stencil's window: one whose picture fades out, so that its edge runs through the middle of a pixel.</summary>
    private static void AddSlope()
    {
        var slope = new Sprite("slope", Texture.FromPixels("slope", 2, 1, [default, new(255, 255, 255, 255)]), new(0, 0, 2, 1)) { PixelsPerUnit = 1 };
        var shape = new SceneObject("slope") { new SpriteRenderer { Sprite = slope, SharedMaterial = Writer(3) } };
        // At ten pixels a unit, 0.05 is half a pixel. The picture is half faded at its middle,
        // which puts the edge halfway through the pixel in column 54.
        shape.Transform.Position = new(0.05f, -6, 0.0001f);
        shape.Transform.LocalScale = new(2, 2, 1);
        Square("piece behind the slope", 4, 0, new("piece") { StencilRef = 3, StencilTest = Compare.Equal }, y: -6);
    }

    /// <summary>Above the stencil's window: a mask that covers half, with an inverted one in it.</summary>
    private static void AddMasks()
    {
        // An alpha of 128 out of 255 lets about half of the paint through, which gives the red of
        // 0.5 in CheckMasks.
        var half = new Sprite("half", Texture.FromPixels("half", 1, 1, [new(255, 255, 255, 128)]), new(0, 0, 1, 1));
        _ = new SceneObject("UI", new RectTransform())
        {
            new Canvas(),
            new SceneObject("Window", RectTransform.At(0, 600, 600, 300))
            {
                new Image { Sprite = half },
                new Mask { ShowsShape = false },
                new SceneObject("Hole", RectTransform.At(0, 0, 200, 200))
                {
                    new Image(),
                    new Mask { ShowsShape = false, IsInverted = true },
                    new SceneObject("Paint", RectTransform.At(0, 0, 900, 400)) { new Image { Color = Paint } },
                },
            },
        };
    }

    private static void CheckMasks(Color32[] pixels)
    {
        // One pixel is ten units of the canvas. The hole reaches 100 units from the middle and the
        // window 300, so 0 is in the hole, 20 between the two and 40 outside, though the paint
        // itself reaches 450. Row 156 is (960 + 600) / 10.
        foreach (var (x, expected) in new[] { (0, Back), (20, new Color(0.5f, 0, 0.5f)), (40, Back) })
            Assert.Equal(expected.R, ((Color)pixels[156 * 108 + 54 + x]).R, 0.01f);
    }

    /// <summary>Behind a curtain two large pictures do not come at once.</summary>
    private static void CheckHidden()
    {
        const int Side = 1500;
        Texture[] pages = [.. Enumerable.Range(0, 2).Select(static _ => Texture.FromPixels("page", Side, Side, new Color32[Side * Side]))];
        Scenes.AreHidden = true;
        // The pages are asked for in turn: the first comes in full width, the second answers with
        // 3 until the curtain is gone.
        Assert.Equal([Side, 3], pages.Select(static page => page.OnDevice(Gpu.Device!).Width));
        Scenes.AreHidden = false;
        Assert.Equal([Side, Side], pages.Select(static page => page.OnDevice(Gpu.Device!).Width));
    }

    /// <summary>The view is 10.8 units wide: 10 pixels a unit.</summary>
    private static void Check(Color32[] pixels)
    {
        // The window reaches from -2 to 2 and the hole from -0.5 to 0.5. At -3.8 the piece is
        // there, but the stencil keeps it out.
        foreach (var (x, expected) in new[] { (0f, Back), (1, Paint), (-1.8f, Paint), (2.2f, Back), (-3.8f, Back) })
            Assert.Equal((Color32)expected, pixels[96 * 108 + 54 + (int)(x * 10)]);
        // Row 36 is 6 units below the middle, 96 - 60, where the slope lies.
        foreach (var (x, red) in new[] { (-3, 0), (0, 0.5f), (3, 1) }) Assert.Equal(red, ((Color)pixels[36 * 108 + 54 + x]).R, 0.1f);
    }

    private static Material Writer(float value)
    {
        var material = new Material("writer") { WritesStencil = true };
        material.Set("_StencilRef", value);
        return material;
    }

    private static void Square(string name, float side, float depth, Material material, float y = 0)
    {
        // One pixel at one pixel per unit makes a sprite of one unit, so the scale is the side in
        // units.
        var white = new Sprite("white", Texture.White, new(0, 0, 1, 1)) { PixelsPerUnit = 1 };
        var item = new SceneObject(name) { new SpriteRenderer { Sprite = white, Color = Paint, SharedMaterial = material } };
        item.Transform.Position = new(0, y, depth);
        item.Transform.LocalScale = new(side, side, 1);
    }
}
