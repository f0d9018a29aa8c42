namespace Velvet.HomeMap;

/// <summary>A black screen with a hole, through which one place closes and the next opens.</summary>
public sealed class BlackScreen : ContentUIBase<BlackScreen>
{
    private const string MaskTex = "_MaskTex";
    private const int MaskSize = 500;

    /// <summary>The disc fills so much of its texture.</summary>
    private const float DiscShare = 0.94f;

    /// <summary>Scales of the hole: it reaches beyond the corners, and is smaller than a pixel.</summary>
    private const float Open = 2.6f, Closed = 0.0001f;

    private static readonly Curve ScaleIn = Curve.Through((0, Open), (0.7f, Closed));
    private static readonly Curve ScaleOut = Curve.Through((0, Closed), (0.8f, Open));
    private static readonly Curve ScaleInOut = Curve.Through((0, Open), (0.7f, Closed), (1, Closed), (1.8f, Open));

    private Texture? disc;
    private Curve scaleCurve = ScaleIn;
    private float time;
    private bool isScaling;

    public required Image Image { get; init; }

    /// <summary>Seconds until the hole has closed.</summary>
    public static float ClosingTime => ScaleIn.Length;

    public static void AddTo(SceneObject screen)
    {
        // Without a sprite: one from an atlas would show a single point of the mask all over the screen.
        var image = new Image { Color = Color.Hex("1C0726"), Material = new("hole", "holes") };
        var content = new SceneObject("Hole", new RectTransform().Fill()) { image };
        screen.Add(new SceneObject("Black screen", new RectTransform().Fill()) { new BlackScreen { _content = content, Image = image }, content });
    }

    /// <summary>The hole closes, and stays so until <see cref="ZoomOut"/>.</summary>
    public void ZoomIn() => Begin(ScaleIn);

    /// <summary>The hole opens.</summary>
    public void ZoomOut() => Begin(ScaleOut);

    public void ZoomInOut() => Begin(ScaleInOut);

    /// <summary>Keeps the hole round and in the middle: 1 is as high as the screen.</summary>
    public void UpdateMaskTex(float scale)
    {
        var (s, aspect) = (1 / scale, (float)Screen.Width / Screen.Height);
        Image.Material!.Place(MaskTex, new(s * aspect, s), new(-(s * aspect * 0.5f - 0.5f), -(s * 0.5f - 0.5f)));
    }

    protected override void OnCreate() => _content.Active = false;

    protected override void OnFrame()
    {
        if (!isScaling) return;
        time += Clock.Delta;
        UpdateMaskTex(scaleCurve.At(time));
        if (time < scaleCurve.Length) return;
        isScaling = false;
        // Closed it stays until it opens again: what changes behind it is not to be seen.
        if (scaleCurve != ScaleIn) Hide();
    }

    private void Begin(Curve curve)
    {
        Show();
        if (disc is null) Image.Material!.Set(MaskTex, disc = NewDisc());
        (scaleCurve, time, isScaling) = (curve, 0, true);
        UpdateMaskTex(curve.At(0));
    }

    private static Texture NewDisc()
    {
        var pixels = new Color32[MaskSize * MaskSize];
        var (middle, radius) = ((MaskSize - 1) / 2f, MaskSize / 2f * DiscShare);
        for (var i = 0; i < pixels.Length; i++)
        {
            var away = new Vector2(i % MaskSize - middle, i / MaskSize - middle).Length;
            pixels[i] = Color32.White with { A = (byte)(Math.Clamp(radius - away, 0, 1) * byte.MaxValue) };
        }
        return Texture.FromPixels("disc", MaskSize, MaskSize, pixels);
    }
}
