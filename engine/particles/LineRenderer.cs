namespace VelvetEngine;

/// <summary>A line through points, as wide and coloured as told.</summary>
public sealed class LineRenderer : Renderer
{
    private readonly List<Joint> joints = [];

    public List<Vector3> Points { get; } = [];

    /// <summary>The points are places in the world; otherwise they lie below the object.</summary>
    public bool InWorld { get; set; } = true;

    public float StartWidth { get; set; } = 0.1f;
    public float EndWidth { get; set; } = 0.1f;

    [RestoredByPools]
    public Color StartColor { get; set; } = Color.White;

    [RestoredByPools]
    public Color EndColor { get; set; } = Color.White;

    /// <summary>A picture along the line; none means plain colour.</summary>
    public Sprite? Sprite { get; set; }

    /// <summary>Sets how many points there are; new ones lie at the origin.</summary>
    public int PointCount
    {
        get => Points.Count;
        set
        {
            if (value < Points.Count) Points.RemoveRange(value, Points.Count - value);
            while (Points.Count < value) Points.Add(Vector3.Zero);
        }
    }

    public float Width { set => StartWidth = EndWidth = value; }
    public Color Color { set => StartColor = EndColor = value; }

    public override Bounds Bounds
    {
        get
        {
            Lay();
            return Ribbon.BoundsOf(joints, Transform.Position);
        }
    }

    protected internal override void Draw(DrawBatch batch)
    {
        Lay();
        var halfPixel = Sprite is null && batch.PixelsPerUnit > 0 ? 0.5f / batch.PixelsPerUnit : 0;
        Ribbon.Draw(batch, Sprite ?? Plain, WithOwnValues(SharedMaterial), joints, halfPixel);
    }

    internal static Sprite Plain { get; } = new("white", Texture.White, new(0, 0, 1, 1));

    private void Lay()
    {
        joints.Clear();
        for (var i = 0; i < Points.Count; i++)
        {
            var share = (float)i / Math.Max(1, Points.Count - 1);
            var place = InWorld ? Points[i] : Transform.PointToWorld(Points[i]);
            joints.Add(new(place, Numbers.Lerp(StartWidth, EndWidth, share), Color.Lerp(StartColor, EndColor, share)));
        }
    }
}
