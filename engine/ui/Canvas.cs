namespace VelvetEngine;

public enum CanvasPlace
{
    /// <summary>Over everything that cameras draw; a unit of the world is a pixel of the virtual screen there.</summary>
    OverAll,

    /// <summary>Fills the view of its camera, among the sprites and particles that this camera draws.</summary>
    BeforeCamera,

    /// <summary>Where its transform puts it.</summary>
    InWorld,
}

/// <summary>
/// The root of a part of the UI. The graphics below it are drawn as one renderer, later siblings on top.
/// A canvas inside another one belongs to it, unless it overrides the sorting.
/// </summary>
public sealed class Canvas : Renderer, ISurface
{
    private static readonly List<Canvas> Canvases = [];
    private CanvasPlace place;
    private Camera? camera;
    private float distance = 100;
    private Vector2 referenceSize = new(Screen.Width, Screen.Height);
    private float match = 0.5f;

    static Canvas()
    {
        World.OnReset(Canvases.Clear);
        World.OnStep(Phase.Layout, Layouts.Update);
    }

    public CanvasPlace Place { get => place; set => Change(ref place, value); }

    /// <summary>The camera that a canvas of the kind <see cref="CanvasPlace.BeforeCamera"/> fills; none means the main camera.</summary>
    public Camera? Camera { get => camera == null ? null : camera; set => Change(ref camera, value); }

    /// <summary>How far before its camera the canvas stands.</summary>
    public float Distance { get => distance; set => Change(ref distance, value); }

    /// <summary>The size that the UI was drawn for.</summary>
    public Vector2 ReferenceSize { get => referenceSize; set => Change(ref referenceSize, value); }

    /// <summary>Which side decides the scale: 0 the width, 1 the height.</summary>
    public float Match { get => match; set => Change(ref match, value); }

    /// <summary>A sprite with this many pixels a unit is shown with one of its pixels for each unit of the canvas.</summary>
    public float ReferencePixelsPerUnit { get; set; } = 100;

    /// <summary>A canvas inside another one is sorted by its own layer and order.</summary>
    public bool OverridesSorting { get; set; }

    /// <summary>Draws its graphics in the order of their depth, wherever they stand in the tree.</summary>
    public bool SortsByDepth { get; set; }

    /// <summary>Pixels of the virtual screen for a canvas unit.</summary>
    public float ScaleFactor
    {
        get
        {
            var screen = ScreenSize;
            return MathF.Pow(screen.X / referenceSize.X, 1 - match) * MathF.Pow(screen.Y / referenceSize.Y, match);
        }
    }

    /// <summary>The outermost canvas that this one is part of.</summary>
    public Canvas Root => Outer is { } outer ? outer.Root : this;

    public override Bounds Bounds
    {
        get
        {
            Span<Vector3> corners = stackalloc Vector3[4];
            ((RectTransform)Transform).GetWorldCorners(corners);
            var bounds = new Bounds(corners[0], Vector3.Zero);
            foreach (var corner in corners[1..]) bounds = Bounds.Around(bounds, new(corner, Vector3.Zero));
            return bounds;
        }
    }

    internal override bool StandsAlone => true;

    /// <summary>All canvases that are on.</summary>
    internal static IReadOnlyList<Canvas> All => Canvases;

    /// <summary>Drawn by itself, not as a part of the canvas around it.</summary>
    internal bool IsSortedAlone => OverridesSorting || Outer is null;

    /// <summary>The canvas that draws this one: itself, or the nearest above that is sorted by itself.</summary>
    internal Canvas Sorted => IsSortedAlone ? this : Outer!.Sorted;

    /// <summary>The camera through which this canvas is seen and touched.</summary>
    public Camera? Viewer
    {
        get
        {
            var root = Root;
            return root.place == CanvasPlace.OverAll ? Camera.Overlay : root.Camera ?? Camera.Main;
        }
    }

    bool? ISurface.IsShownBy(Camera camera) => Root.place == CanvasPlace.InWorld ? null : camera == Viewer;

    protected internal override bool IsSeenBy(Camera viewer)
    {
        if (!IsSortedAlone) return false;
        return Root.place == CanvasPlace.InWorld ? base.IsSeenBy(viewer) : viewer == Viewer;
    }

    protected internal override void Draw(DrawBatch batch) => CanvasPainter.Paint(this, batch);

    protected internal override void OnCreate() => Fit();

    protected internal override void OnEnabled()
    {
        Canvases.Add(this);
        Fit();
        // What stands below it belongs to another canvas now.
        World.TreeChanged();
    }

    protected internal override void OnDisabled()
    {
        Canvases.Remove(this);
        World.TreeChanged();
    }

    /// <summary>Lays a root canvas over the screen or before its camera.</summary>
    internal void Fit()
    {
        if (place == CanvasPlace.InWorld || Outer is not null || Transform is not RectTransform rect) return;
        if (Viewer is not { } view) return;
        var size = ScreenSize / ScaleFactor;
        var scale = 2 * view.Size / size.Y;
        var position = view.ViewToWorld(new(0.5f, 0.5f, place == CanvasPlace.OverAll ? -view.Transform.Position.Z : distance));
        var rotation = view.Transform.Rotation;
        rect.Pivot = Vector2.Half;
        rect.Size = size;
        if (!rect.Scale.Equals(new(scale, scale, scale))) rect.Scale = new(scale, scale, scale);
        if (!rect.Rotation.Equals(rotation)) rect.Rotation = rotation;
        if (!rect.Position.Equals(position)) rect.Position = position;
    }

    private Canvas? Outer => Transform.Parent?.Owner.GetAbove<Canvas>();

    private Vector2 ScreenSize => place == CanvasPlace.BeforeCamera && Viewer?.Target is { } target
        ? new(target.Width, target.Height)
        : new(Screen.Width, Screen.Height);

    private void Change<T>(ref T field, T value)
    {
        field = value;
        if (IsOn) Fit();
    }
}
