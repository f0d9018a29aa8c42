namespace VelvetEngine;

/// <summary>
/// A band behind a moving object. It takes the object's place once a step, after everything has moved, so that an object
/// that is taken from a pool and then placed leaves no streak.
/// </summary>
public sealed class TrailRenderer : Renderer, IPooled
{
    /// <summary>Pieces between two places: a fast flight stays round.</summary>
    private const int Pieces = 4;

    private readonly List<(Vector3 Place, double At)> places = [];
    private readonly List<Joint> joints = [];
    private float time = 0.5f;
    private Sprite? sprite;

    static TrailRenderer() => World.OnStep(Phase.Layout, StepAll);

    /// <summary>Seconds until a piece is gone; 0 hides the trail and forgets it.</summary>
    public float Time
    {
        get => time;
        set
        {
            time = value;
            if (time <= 0) Clear();
        }
    }

    /// <summary>The width at the object.</summary>
    [RestoredByPools]
    public float StartWidth { get; set; } = 1;

    [RestoredByPools]
    public float EndWidth { get; set; }

    [RestoredByPools]
    public Color StartColor { get; set; } = Color.White;

    [RestoredByPools]
    public Color EndColor { get; set; } = new(1, 1, 1, 0);

    public Sprite Sprite { get => sprite ?? Resources.Picture("effects/trail"); set => sprite = value; }

    public override Bounds Bounds => Ribbon.BoundsOf(joints, Transform.Position);

    /// <summary>Begins anew at the object's present place.</summary>
    public void Clear()
    {
        places.Clear();
        joints.Clear();
    }

    void IPooled.OnSpawned() => Clear();
    void IPooled.OnDespawned() => Clear();

    protected internal override void OnEnabled() => Clear();
    protected internal override void Draw(DrawBatch batch) => Ribbon.Draw(batch, Sprite, WithOwnValues(SharedMaterial), joints);

    private static void StepAll()
    {
        foreach (var trail in Roll<TrailRenderer>.Typed.Items)
            if (trail is { IsOn: true, Gone: false, time: > 0 }) trail.Step();
    }

    private void Step()
    {
        var now = Clock.ExactNow;
        var place = Transform.Position;
        // While it rests, the newest place only grows younger.
        if (places.Count > 1 && places[^1].Place == place && places[^2].Place == place) places[^1] = (place, now);
        else places.Add((place, now));
        var old = 0;
        while (old < places.Count - 1 && places[old + 1].At <= now - time) old++;
        if (old > 0) places.RemoveRange(0, old);
        Lay(now);
    }

    /// <summary>Newest first, on a smooth line through the places.</summary>
    private void Lay(double now)
    {
        joints.Clear();
        for (var i = places.Count - 1; i > 0; i--)
        {
            var (a, b) = (places[Math.Min(i + 1, places.Count - 1)].Place, places[i].Place);
            var (c, d) = (places[i - 1].Place, places[Math.Max(i - 2, 0)].Place);
            if (b == c) continue;
            for (var piece = 0; piece < Pieces; piece++)
            {
                var t = (float)piece / Pieces;
                AddJoint(SmoothPath.Between(a, b, c, d, t), now - places[i].At + (places[i].At - places[i - 1].At) * t);
            }
        }
        if (joints.Count > 0) AddJoint(places[0].Place, now - places[0].At);
    }

    private void AddJoint(Vector3 place, double age)
    {
        var share = (float)(age / time);
        var width = Numbers.Lerp(StartWidth, EndWidth, share) * Roundness(place);
        joints.Add(new(place, width, Color.Lerp(StartColor, EndColor, share)));
    }

    /// <summary>The front is half a circle.</summary>
    private float Roundness(Vector3 place)
    {
        var fromFront = joints.Count == 0 ? 0 : Vector3.Distance(place, joints[0].Place);
        var missing = 1 - fromFront / (StartWidth / 2);
        return missing > 0 ? MathF.Sqrt(1 - missing * missing) : 1;
    }
}
