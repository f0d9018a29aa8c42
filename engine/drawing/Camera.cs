namespace VelvetEngine;

/// <summary>An orthographic view of the world, looking along +z unless turned. Cameras draw in order of depth.</summary>
public sealed class Camera : Component
{
    private const string MainTag = "MainCamera";
    private static readonly List<Camera> On = [];
    private static readonly Camera Lid = NewLid();

    static Camera() => World.OnReset(On.Clear);

    /// <summary>
    /// Draws last, over all other cameras, and only what asks for it: a unit is a pixel of the virtual screen, counted from the lower left.
    /// It belongs to no scene.
    /// </summary>
    internal static Camera Overlay
    {
        get
        {
            if (Lid.Size != Screen.Height / 2f) FitLid();
            return Lid;
        }
    }

    /// <summary>Half the visible height in world units.</summary>
    public float Size { get; set; } = 9.6f;

    /// <summary>Cameras with a smaller depth draw first.</summary>
    public float Depth { get; set; }

    /// <summary>Bit n: objects of render layer n are drawn.</summary>
    public int Layers { get; set; } = (1 << RenderLayers.Studios) - 1;

    /// <summary>Fills the view before drawing; transparent leaves what earlier cameras drew.</summary>
    public Color Background { get; set; }

    /// <summary>Draws into this texture instead of the screen.</summary>
    public RenderTexture? Target { get; set; }

    /// <summary>What it draws is seen on the screen as it stands.</summary>
    internal bool IsOnScreen => Target is null && (IsOn || ReferenceEquals(this, Lid));

    public float Aspect => Target is null ? Screen.Aspect : (float)Target.Width / Target.Height;

    /// <summary>The first active camera tagged "MainCamera", else the active one that draws first.</summary>
    public static Camera? Main => On.Find(static c => c.Owner.Tag == MainTag) ?? (On.Count > 0 ? InOrder[0] : null);

    /// <summary>The first camera that draws a render layer.</summary>
    public static Camera? Of(int renderLayer) => On.Find(camera => (camera.Layers & 1 << renderLayer) != 0);

    /// <summary>All cameras that are on, in drawing order.</summary>
    internal static Listing<Camera> InOrder
    {
        get
        {
            for (var i = 1; i < On.Count; i++)
                for (var j = i; j > 0 && On[j].Depth < On[j - 1].Depth; j--) (On[j], On[j - 1]) = (On[j - 1], On[j]);
            return new(On);
        }
    }

    /// <summary>What it draws, in order.</summary>
    internal DrawOrder Drawn { get; } = new();

    internal View View => new(Transform.Position, Transform.Rotation, Size * Aspect, Size);

    /// <summary>From pixels of the virtual screen (lower left, with a depth in front of the camera) into the world.</summary>
    public Vector3 ScreenToWorld(Vector3 point) => ViewToWorld(new(point.X / Width, point.Y / Height, point.Z));

    public Vector3 WorldToScreen(Vector3 point)
    {
        var view = WorldToView(point);
        return new(view.X * Width, view.Y * Height, view.Z);
    }

    /// <summary>From 0 to 1 across the view into the world.</summary>
    public Vector3 ViewToWorld(Vector3 point) =>
        Transform.Position + Transform.Rotation * new Vector3((point.X * 2 - 1) * Size * Aspect, (point.Y * 2 - 1) * Size, point.Z);

    public Vector3 WorldToView(Vector3 point)
    {
        var seen = Transform.Rotation.Inverse * (point - Transform.Position);
        return new(Share(seen.X, Size * Aspect), Share(seen.Y, Size), seen.Z);
    }

    /// <summary>A still is being drawn, a picture that is kept: renderers that have no place in stills leave themselves out.</summary>
    internal static bool TakesStill { get; private set; }

    /// <summary>Draws a still into the target, now.</summary>
    public void Render()
    {
        TakesStill = true;
        try
        {
            Gpu.Painter?.DrawInto(this);
        }
        finally
        {
            TakesStill = false;
        }
    }

    protected internal override void OnEnabled() => On.Add(this);

    /// <summary>Lets go of what it drew last, so that it can leave the memory while the camera is off.</summary>
    protected internal override void OnDisabled()
    {
        On.Remove(this);
        Drawn.Clear();
    }

    private float Width => Target?.Width ?? Screen.Width;
    private float Height => Target?.Height ?? Screen.Height;

    private static Camera NewLid()
    {
        var camera = new Camera();
        Templates.Build(() => new SceneObject("Overlay") { camera });
        return camera;
    }

    /// <summary>The screen has been turned, or is seen for the first time.</summary>
    private static void FitLid()
    {
        Lid.Size = Screen.Height / 2f;
        Lid.Transform.Position = new(Screen.Width / 2f, Screen.Height / 2f, -500);
    }

    private static float Share(float place, float half) => half == 0 ? 0.5f : (place / half + 1) / 2;
}
