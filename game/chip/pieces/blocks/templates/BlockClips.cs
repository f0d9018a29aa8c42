namespace Velvet.ChipCore;

/// <summary>How the pictures of the effects move. A cell is 68 units wide.</summary>
internal static class BlockClips
{
    private const float Cell = BoardManager.slotoffset;

    /// <summary>Flinches from a hit.</summary>
    public static readonly Clip Flinch = new Clip("Flinch", 0.58f)
        .Stretch("Look", (0, new(1, 1, 1)), (0.06f, new(1.22f, 0.72f, 1)), (0.18f, new(0.9f, 1.14f, 1)), (0.32f, new(1.06f, 0.95f, 1)), (0.5f, new(1, 1, 1)))
        .Turn("Look", (0, 0), (0.1f, 9), (0.22f, -7), (0.34f, 4), (0.5f, 0));

    /// <summary>The same, for what has little time.</summary>
    public static readonly Clip QuickFlinch =
        new Clip("Flinch", 0.17f).Stretch("Look", (0, new(1, 1, 1)), (0.06f, new(1.25f, 0.7f, 1)), (0.17f, new(1.05f, 0.94f, 1)));

    /// <summary>Sways without an end.</summary>
    public static readonly Clip Dizzy = new Clip("Dizzy", 1.6f) { Loops = true }
        .Turn("Look", (0, 0), (0.4f, 6), (0.8f, 0), (1.2f, -6), (1.6f, 0))
        .Stretch("Look", (0, new(1, 1, 1)), (0.4f, new(1.03f, 0.96f, 1)), (0.8f, new(1, 1, 1)), (1.2f, new(1.03f, 0.96f, 1)), (1.6f, new(1, 1, 1)));

    /// <summary>Comes to itself.</summary>
    public static readonly Clip Wake =
        new Clip("Wake", 0.33f).Stretch("Look", (0, new(1, 1, 1)), (0.08f, new(1.14f, 0.82f, 1)), (0.2f, new(0.92f, 1.12f, 1)), (0.33f, new(1, 1, 1)));

    /// <summary>Draws back, squirts upwards and settles.</summary>
    public static readonly Clip Squirt = new Clip("Squirt", 1.66f)
        .Stretch(
            "Look",
            (0, new(1, 1, 1)),
            (0.3f, new(1.18f, 0.78f, 1)),
            (0.48f, new(1.22f, 0.74f, 1)),
            (0.58f, new(0.8f, 1.28f, 1)),
            (0.78f, new(1.1f, 0.9f, 1)),
            (0.98f, new(0.97f, 1.03f, 1)),
            (1.15f, new(1, 1, 1)))
        .Turn("Look", (0.3f, 0), (0.36f, 3), (0.42f, -3), (0.48f, 2), (0.56f, 0));

    /// <summary>Swells, shakes and collapses.</summary>
    public static readonly Clip Collapse = new Clip("Collapse", 0.83f)
        .Stretch("Look", (0, new(1, 1, 1)), (0.1f, new(1.25f, 0.7f, 1)), (0.3f, new(1.1f, 1.1f, 1)), (0.55f, new(1.16f, 1.12f, 1)), (0.83f, new(1.1f, 0.5f, 1)))
        .Turn("Look", (0.2f, 0), (0.28f, 6), (0.36f, -6), (0.44f, 6), (0.52f, -5), (0.6f, 0));

    /// <summary>Lies there.</summary>
    public static readonly Clip Lie =
        new Clip("Lie", 2.4f) { Loops = true }.Stretch("Look", (0, new(1, 1, 1)), (1.2f, new(1.025f, 0.97f, 1)), (2.4f, new(1, 1, 1)));

    /// <summary>Grows upwards, as something that is poured.</summary>
    public static readonly Clip Pour = new Clip("Pour", 1.08f)
        .Stretch(
            "Look",
            (0, new(0.7f, 0, 1)),
            (0.16f, new(1.14f, 0.34f, 1)),
            (0.42f, new(0.94f, 1.1f, 1)),
            (0.62f, new(1.05f, 0.95f, 1)),
            (0.8f, new(1, 1, 1)));

    /// <summary>Swells up in two breaths and gives birth.</summary>
    public static readonly Clip Swell = new Clip("Swell", 1.21f)
        .Stretch(
            "Look",
            (0, new(1, 1, 1)),
            (0.22f, new(1.12f, 0.9f, 1)),
            (0.5f, new(1.12f, 1.22f, 1)),
            (0.66f, new(1.3f, 0.76f, 1)),
            (0.86f, new(0.92f, 1.1f, 1)),
            (1.04f, new(1.03f, 0.98f, 1)),
            (1.21f, new(1, 1, 1)));

    /// <summary>Jumps up, waves and waits to be fetched.</summary>
    public static readonly Clip Cheer = new Clip("Cheer", 1)
        .Move("Look", (0, new(0, -34)), (0.14f, new(0, -34)), (0.32f, new(0, -12)), (0.5f, new(0, -34)), (1, new(0, -34)))
        .Stretch(
            "Look",
            (0, new(0.6f, 0.6f, 1)),
            (0.14f, new(1.15f, 0.8f, 1)),
            (0.32f, new(1.02f, 1.18f, 1)),
            (0.52f, new(1.2f, 0.98f, 1)),
            (0.7f, new(1.1f, 1.1f, 1)),
            (1, new(1.1f, 1.1f, 1)))
        .Turn("Look", (0.5f, 0), (0.6f, 10), (0.72f, -10), (0.84f, 8), (0.95f, 0));

    /// <summary>Hops out of the ground and shines until it is fetched.</summary>
    public static readonly Clip Unearth = new Clip("Unearth", 0.5f)
        .Move("Look", (0, new(0, -8)), (0.2f, new(0, 26)), (0.42f, new(0, 0)))
        .Scale("Look", (0, 0.4f), (0.2f, 1.3f), (0.5f, 1.1f))
        .Turn("Look", (0, -25), (0.25f, 12), (0.5f, 0));

    /// <summary>A layer comes off towards the viewer.</summary>
    public static readonly Clip ComeOff = new Clip("ComeOff", 0.6f)
        .Scale("Layer", (0, 1), (0.08f, 0.9f), (0.3f, 1.35f), (0.6f, 1.6f))
        .Move("Layer", (0.08f, new(0, 0)), (0.6f, new(0, 30)))
        .Turn("Layer", (0, 0), (0.1f, -8), (0.6f, 50))
        .Fade("Layer/Picture", (0, 1), (0.3f, 1), (0.6f, 0));

    /// <summary>Runs out over its cell.</summary>
    public static readonly Clip Spread = new Clip("Spread", 1.4f).Scale("Look", (0, 0), (0.25f, 0.5f), (0.5f, 1.08f), (0.65f, 0.97f), (0.8f, 1), (1.4f, 1));

    /// <summary>Milk fills a cell from its foot, or from a corner. Then this picture fades, as the cell shows its own milk.</summary>
    public static readonly Clip Rise = Fill(new("Rise", 1), new(1, 0, 1));
    public static readonly Clip Widen = Fill(new("Widen", 1), new(0, 0, 1));

    /// <summary>Ribbon that is wound up.</summary>
    public static readonly Clip WindUp = new Clip("WindUp", 0.23f).Stretch("Look", (0, new(1, 1, 1)), (0.23f, new(0, 1, 1)));
    public static readonly Clip Vanish = new Clip("Vanish", 0.23f).Fade("Look/Picture", (0, 1), (0.23f, 0));

    /// <summary>Turns as it flies.</summary>
    public static readonly Clip Tumble = new Clip("Tumble", 0.5f) { Loops = true }.Turn("Look", (0, 0), (0.5f, 360));

    /// <summary>A candy that drops into a hole from a side; it comes rolling along the x axis.</summary>
    public static readonly Clip Sink = new Clip("Sink", 0.5f)
        .Move("Look", (0, new(-0.6f * Cell, 0)), (0.18f, new(0, 4)), (0.5f, new(0, -2)))
        .Turn("Look", (0, 0), (0.5f, -300))
        .Scale("Look", (0, 0.9f), (0.18f, 0.9f), (0.5f, 0))
        .Fade("Look/Picture", (0.3f, 1), (0.5f, 0));

    /// <summary>Slime that draws together before it stretches along the x axis.</summary>
    public static readonly Clip Gather =
        new Clip("Gather", 0.66f).Stretch("Look", (0, new(1, 1, 1)), (0.25f, new(0.82f, 1.12f, 1)), (0.45f, new(1.2f, 0.88f, 1)), (0.66f, new(1, 1, 1)));

    /// <summary>Slime that flows one cell along the x axis.</summary>
    public static readonly Clip Flow = new Clip("Flow", 0.83f)
        .Move("Look", (0.2f, new(0, 0)), (0.45f, new(0.55f * Cell, 0)), (0.62f, new(Cell, 0)), (0.83f, new(Cell, 0)))
        .Stretch(
            "Look",
            (0, new(0.4f, 0.4f, 1)),
            (0.2f, new(0.6f, 0.6f, 1)),
            (0.45f, new(1.25f, 0.5f, 1)),
            (0.62f, new(0.9f, 1.1f, 1)),
            (0.75f, new(1.04f, 0.97f, 1)),
            (0.83f, new(1, 1, 1)))
        .Fade("Look/Picture", (0, 0), (0.12f, 0), (0.2f, 1), (0.72f, 1), (0.83f, 0));

    /// <summary>One hop of a crow with beating wings.</summary>
    public static readonly Clip Hop = Flapping(new("Hop", 0.58f), 0.58f)
        .Move("Look", (0, new(0, 0)), (0.08f, new(0, -3)), (0.32f, new(0, 30)), (0.56f, new(0, 0)))
        .Stretch("Look", (0, new(1, 1, 1)), (0.07f, new(1.12f, 0.84f, 1)), (0.16f, new(0.94f, 1.08f, 1)), (0.5f, new(1, 1, 1)), (0.56f, new(1.1f, 0.88f, 1)));

    public static readonly Clip Fly = Flapping(new("Fly", 0.48f) { Loops = true }, 0.48f).Move(
        "Look", (0, new(0, 0)), (0.12f, new(0, 5)), (0.24f, new(0, 0)), (0.36f, new(0, 5)), (0.48f, new(0, 0)));

    /// <summary>Jumps up from a hit and flutters in its place.</summary>
    public static readonly Clip Startle = Flapping(new("Startle", 0.58f), 0.58f)
        .Move("Look", (0, new(0, 0)), (0.06f, new(-5, -4)), (0.2f, new(4, 16)), (0.58f, new(0, 10)))
        .Turn("Look", (0, 0), (0.08f, 16), (0.2f, -12), (0.34f, 8), (0.58f, 0));

    /// <summary>Leans back and throws a spell.</summary>
    public static readonly Clip Cast = new Clip("Cast", 1.11f)
        .Stretch("Look", (0, new(1, 1, 1)), (0.2f, new(1.06f, 0.9f, 1)), (0.34f, new(0.92f, 1.14f, 1)), (0.6f, new(1.08f, 0.94f, 1)), (0.8f, new(1, 1, 1)))
        .Turn("Look", (0, 0), (0.22f, -14), (0.34f, 16), (0.6f, 12), (0.85f, 0));

    private static Clip Fill(Clip clip, Vector3 empty) =>
        clip.Stretch("Look", (0, empty), (0.24f, new(1, 1, 1)), (1, new(1, 1, 1))).Fade("Look/Picture", (0, 1), (0.5f, 1), (0.9f, 0));

    /// <summary>Beats the wings of a crow.</summary>
    private static Clip Flapping(Clip clip, float length)
    {
        const float Beat = 0.16f;
        var beats = (int)float.Round(length / Beat);
        var (near, far) = (new (float, float)[2 * beats + 1], new (float, float)[2 * beats + 1]);
        for (var i = 0; i <= 2 * beats; i++)
        {
            var time = i * length / (2 * beats);
            near[i] = (time, i % 2 == 0 ? 30 : 120);
            far[i] = (time, i % 2 == 0 ? -30 : -120);
        }
        return clip.Turn("Look/Near", near).Turn("Look/Far", far);
    }
}
