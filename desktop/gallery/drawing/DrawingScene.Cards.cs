/*
 * Fills the cards of the drawing scene, one method for each kind of shader, blend, mask, sorting
 * or camera picture. A method gets the card's object, hangs its renderers below it, usually
 * through Add, and often starts an endless tween on one value of a material, renderer or
 * transform. The tweens take their length from Seconds and the pictures their usual size from
 * Picture, both declared with the card table. The card must already stand in its place, because
 * Television reads its position.
 */
namespace Velvet.Desktop.Gallery;

/// <summary>What each card shows.</summary>
internal static partial class DrawingScene
{
    /// <summary>
    /// Scales the longer side of the sprite to the wanted size and keeps its proportions: a sprite
    /// of 2 by 1 at size 1.5 gets scale 0.75 and is drawn 1.5 by 0.75. Returns the renderer so that
    /// callers can swap the material, colour or place afterwards.
    /// </summary>
    private static SpriteRenderer Add(SceneObject card, string picture, float size = Picture, int order = 1)
    {
        var sprite = Resources.Picture(picture);
        var renderer = new SpriteRenderer { Sprite = sprite, SortingOrder = order };
        var scale = size / Math.Max(sprite.Size.X, sprite.Size.Y);
        card.Add(new SceneObject(picture, new Transform { LocalPosition = new(0, 0.2f), LocalScale = new(scale, scale, 1) }) { renderer });
        return renderer;
    }

    /// <summary>
    /// Makes a material for this card alone, so moving its value leaves the other cards as they
    /// are. The value is a straight blend of both ends: from 0 to 1 it is 0.5 halfway, and then it
    /// runs back.
    /// </summary>
    private static void Shade(SceneObject card, string picture, string shader, string value, float from, float to)
    {
        var material = new Material(shader, shader);
        Add(card, picture).SharedMaterial = material;
        Tween.Run(Seconds, t => material.Set(value, from + (to - from) * t)).On(card).Loop(backAndForth: true);
    }

    private static void Silhouette(SceneObject card)
    {
        var material = new Material("silhouette", "silhouette");
        Add(card, "pieces/bee").SharedMaterial = material;
        material.Set("_Color", Color.Hex("FFC23C"));
        Tween.Tint(material, Color.Hex("7C4AA8"), Seconds).On(card).Loop(backAndForth: true);
    }

    private static void Gloss(SceneObject card)
    {
        var drop = Add(card, "effects/jelly");
        drop.SharedMaterial = Material.Gloss;
        // The colour changes on the renderer, not on Material.Gloss, which this method does not
        // create itself.
        Tween.Run(Seconds, t => drop.Color = Color.Lerp(Color.Hex("FF4D66"), Color.Hex("35B0FF"), t)).On(card).Loop(backAndForth: true);
    }

    private static void Blend(SceneObject card)
    {
        var renderer = Add(card, "icons/couch");
        var material = new Material("couch to chair", "progress");
        material.Set("_SourceTex", Resources.Picture("icons/chair"));
        renderer.SharedMaterial = material;
        // Runs a little past both ends, from -0.05 at t = 0 to 1.05 at t = 1, so the shader also
        // gets values just outside of 0 to 1.
        Tween.Run(Seconds, t => material.Set("_Progress", t * 1.1f - 0.05f)).On(card).Loop(backAndForth: true);
    }

    private static void Repeat(SceneObject card)
    {
        var material = new Material("hearts", "repeat");
        material.Set("RepeatX", 3);
        material.Set("RepeatY", 3);
        var renderer = Add(card, "effects/heart");
        (renderer.SharedMaterial, renderer.Color) = (material, Color.Hex("E2417F"));
        // Linear and without a way back, so the hearts drift in one direction at an even speed and
        // the offset starts over at 0 after reaching 1.
        Tween.Run(Seconds * 2, t => material.Set("OffsetX", t)).Ease(Ease.Linear).On(card).Loop();
    }

    private static void Outline(SceneObject card)
    {
        var renderer = Add(card, "effects/ring");
        renderer.Color = Color.Hex("7C4AA8");
        renderer.SharedMaterial = new("outline", "outline");
        // The clip rectangle is given in texture coordinates, so it starts from the sprite's own
        // part of its texture. Corner and height stay fixed while only the width grows: with a
        // part 0.25 wide, t = 0.5 gives 0.125. The values are handed to the renderer again after
        // each change.
        var (values, part) = (new MaterialValues(), renderer.Sprite!.Uv);
        values.Set("_TextureX", part.X);
        values.Set("_TextureY", part.Y);
        values.Set("_ClipRectH", part.Height);
        Tween.Run(Seconds, t =>
        {
            values.Set("_ClipRectW", part.Width * t);
            renderer.SetValues(values);
        }).On(card).Loop(backAndForth: true);
    }

    private static void Holes(SceneObject card)
    {
        var material = new Material("hole", "holes");
        material.Set("_MaskTex", Spot);
        var renderer = Add(card, "icons/painting");
        renderer.SharedMaterial = material;
        // Scale and offset change together so that the middle stays put: 0.5 * s + 0.5 - 0.5 * s
        // is 0.5 for any s. At t = 0 the scale is 5 and the offset -2, which draws the spot at a
        // fifth of its size; at t = 1 the scale is about 0.83 and the spot is 1.2 times as large.
        // The added 0.2 also keeps the division away from zero.
        Tween.Run(Seconds, t => material.Place("_MaskTex", new Vector2(1, 1) / (0.2f + t), Vector2.Half - Vector2.Half / (0.2f + t)))
            .On(card).Loop(backAndForth: true);
    }

    /// <summary>This shader reads from the colour of each corner which place of the picture is drawn there: here the picture lies on its side.</summary>
    private static void Stripes(SceneObject card)
    {
        // Corners go lower left, upper left, upper right, lower right, and the colours follow the
        // same order. Red grows up the left edge and green grows to the right, so the two axes of
        // the picture are swapped. The Uvs can all stay at zero because the place comes from the
        // colours.
        var mesh = new Mesh("stripes")
        {
            Vertices = [new(-0.75f, -0.75f), new(-0.75f, 0.75f), new(0.75f, 0.75f), new(0.75f, -0.75f)],
            Colors = [new(0, 0, 0), new(255, 0, 0), new(255, 255, 0), new(0, 255, 0)],
            Uvs = [default, default, default, default],
            Bounds = new(Vector3.Zero, new(2, 2)),
            PartCount = 1,
        };
        mesh.SetTriangles(0, [0, 1, 2, 0, 2, 3]);
        var material = new Material("stripes", "stripes");
        material.Set("_MainTex", Resources.Picture("pieces/fish"));
        card.Add(new SceneObject("Mesh", new Transform { LocalPosition = new(0, 0.2f) })
        {
            new MeshRenderer { Mesh = mesh, SharedMaterial = material, SortingOrder = 1 },
        });
    }

    /// <summary>
    /// The glow has order 2 and is drawn after the window at order 1, so there is something below
    /// it to mix with. Only the glow's material carries the blend.
    /// </summary>
    private static void Mix(SceneObject card, Blend blend)
    {
        Add(card, "icons/window");
        var glow = Add(card, "effects/glow", order: 2);
        (glow.Color, glow.SharedMaterial) = (Color.Hex("FF9F40"), new(blend.ToString()) { Blend = blend });
    }

    private static void Turn(SceneObject card)
    {
        var place = Add(card, "pieces/turtle").Transform;
        // A full turn at an even speed ends where it began, so the restart does not show. The back
        // of the sprite faces the camera for half of each turn.
        Tween.Run(Seconds * 2, t => place.LocalAngles = new(0, t * 360, 0)).Ease(Ease.Linear).On(card).Loop();
    }

    /// <summary>A window with a hole in it, and a piece that shows in the window, or everywhere else.</summary>
    private static void Window(SceneObject card, Compare test)
    {
        // The orders 1, 2 and 3 matter: the circle writes 2, the smaller star then writes 0 into
        // its middle, and only after that is the butterfly tested against 2. Equal shows it in the
        // circle around the star, NotEqual in the star and outside of the circle.
        Add(card, "effects/circle", order: 1).SharedMaterial = Writer(2);
        Add(card, "effects/star", 0.5f, order: 2).SharedMaterial = Writer(0);
        var piece = Add(card, "pieces/butterfly", 1.5f, order: 3);
        piece.SharedMaterial = new("held") { StencilRef = 2, StencilTest = test };
        Tween.MoveLocalX(piece.Transform, 0.35f, Seconds).Loop(backAndForth: true);
    }

    private static Material Writer(int value)
    {
        var material = new Material("writer") { WritesStencil = true };
        material.Set("_StencilRef", value);
        return material;
    }

    private static void Mask(SceneObject card, MaskUse use)
    {
        var piece = Add(card, "pieces/teddy", 1.8f);
        piece.MaskUse = use;
        var shape = Resources.Picture("effects/star");
        var mask = new SceneObject("Mask", new Transform { LocalPosition = new(0, 0.2f) }) { new SpriteMask { Sprite = shape } };
        card.Add(mask);
        // The scale at which the star is as wide as the teddy's longer side, 1.8. A star 2 units
        // wide gets 0.9, and the tween grows it from nothing to there.
        var full = 1.8f / shape.Size.X;
        Tween.Run(Seconds, t => mask.Transform.LocalScale = new(full * t, full * t, 1)).On(card).Loop(backAndForth: true);
    }

    /// <summary>A high order inside of a group does not lift a piece over what stands before the group.</summary>
    private static void Group(SceneObject card)
    {
        var group = new SceneObject("Group") { new SortingGroup { SortingOrder = 1 } };
        card.Add(group);
        Add(group, "pieces/lemon", 1.2f, order: 900).Transform.LocalPosition = new(-0.3f, 0.4f);
        Add(card, "pieces/pear", 1.2f, order: 2).Transform.LocalPosition = new(0.3f, 0.1f);
    }

    private static void Depths(SceneObject card)
    {
        // Five gems share one sorting order, so only their depth can decide which is in front.
        // Gems 1 and 3 stand 0.2 higher and 0.00001 farther from the camera, which looks from z =
        // -50; x runs from -0.6 to 0.6.
        for (var i = 0; i < 5; i++) Add(card, "pieces/gem", 0.9f).Transform.LocalPosition = new(i * 0.3f - 0.6f, 0.2f + i % 2 * 0.2f, i % 2 * 0.00001f);
    }

    /// <summary>A second camera looks at the scene and shows it on the card.</summary>
    private static void Television(SceneObject card, bool isBlurred)
    {
        const int width = Screen.ShortSide / 4, height = Screen.LongSide / 4;
        var picture = new RenderTexture("television", width, height);
        // Taking away the card's position puts the camera at (0, 0, -50) in the world, wherever
        // the card stands. A card at (-3.93, -6.3) gives it the local place (3.93, 6.3, -50). This
        // holds as long as the card is neither turned nor scaled.
        card.Add(new SceneObject("Camera", new Transform { LocalPosition = new Vector3(0, 0, -50) - card.Transform.Position })
        {
            new Camera { Target = picture, Depth = -1, Background = Color.Hex("5B3273") },
        });
        // The plain card shows the camera's target directly. The blurred one needs a second
        // texture, since the blur reads from one and paints into the other.
        var shown = isBlurred ? new RenderTexture("blurred", width, height) : picture;
        var screen = new SpriteRenderer { Sprite = new("television", shown, new(0, 0, width, height)), SortingOrder = 1 };
        var scale = Picture / screen.Sprite.Size.Y;
        card.Add(new SceneObject("Television", new Transform { LocalPosition = new(0, 0.2f), LocalScale = new(scale, scale, 1) }) { screen });
        if (!isBlurred) return;
        // The tween serves only as a clock here: its value is ignored, and each step paints the
        // camera's latest picture again.
        Tween.Run(Seconds, _ => shown.PaintBlurred(picture, rounds: 2)).On(card).Loop();
    }

    /// <summary>A round spot with a soft edge in the middle of nothing.</summary>
    private static Texture Spot
    {
        // Builds a new texture on each read, so read it once per material.
        get
        {
            const int side = 64;
            var pixels = new Color32[side * side];
            for (var i = 0; i < pixels.Length; i++)
            {
                // Distance from the exact middle of the texture. The added 0.5 takes the centre of
                // a pixel, so columns 0 and 63 lie at -31.5 and 31.5 and the spot is symmetrical.
                var way = new Vector2(i % side - side / 2f + 0.5f, i / side - side / 2f + 0.5f).Length;
                // Fades over 4 pixels: alpha is full up to a distance of 21.6, about half at 23.6
                // and zero from 25.6 on. The clamp keeps the value in range before it is cast to a
                // byte.
                pixels[i] = new(255, 255, 255, (byte)(255 * Numbers.Clamp01((side * 0.4f - way) / 4)));
            }
            return Texture.FromPixels("spot", side, side, pixels);
        }
    }
}
