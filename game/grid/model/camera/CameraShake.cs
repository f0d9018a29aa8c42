namespace Velvet.GridCore;

/// <summary>Shakes the camera of a level, once at a time.</summary>
public sealed class CameraShake : Component
{
    private Camera? camera;
    private CameraShakeData? running;
    private Vector3 startPosition;
    private float startSize;
    private float startTime, duration;

    static CameraShake() => World.OnReset(static () => Current = null);

    /// <summary>The one of the level that was entered last.</summary>
    public static CameraShake? Current { get; private set; }

    /// <summary>The first one is the blow of a spoon.</summary>
    public List<CameraShakeData> Shakes { get; } =
    [
        new(
            "spoon",
            Curve.Through((0, 0), (0.04f, 1), (0.1f, -0.8f), (0.17f, 0.5f), (0.24f, -0.3f), (0.34f, 0)),
            Curve.Through((0, 0), (0.05f, -1), (0.12f, 0.7f), (0.19f, -0.4f), (0.27f, 0.2f), (0.34f, 0)),
            Curve.Through((0, 0), (0.06f, -1), (0.34f, 0)),
            0.08f,
            0.12f,
            0.1f),
    ];

    /// <summary>The one that <see cref="TestShake"/> shows.</summary>
    public int TestIndex { get; set; }

    public void TestShake() => StartShake(TestIndex);

    /// <summary>Seconds that a curve reaches; 0 without keys.</summary>
    public static float GetDuration(Curve curve) => curve.Length;

    /// <summary>How long the camera shakes now.</summary>
    public float GetMaxDuration() => running is null ? 0 : new[] { running.animX, running.animY, running.CameraSize }.Max(GetDuration);

    public void StartShake(int index)
    {
        if (running != null || index < 0 || index >= Shakes.Count || Camera.Main is not { } main) return;
        (camera, running, startTime) = (main, Shakes[index], Clock.Now);
        (startPosition, startSize, duration) = (main.Transform.LocalPosition, main.Size, GetMaxDuration());
    }

    protected override void OnFirstFrame() => Current = this;

    protected override void OnFrame()
    {
        if (running is null || camera == null) return;
        var time = Clock.Now - startTime;
        var isOver = time > duration;
        var offset = isOver ? Vector3.Zero : new Vector3(running.animX.At(time) * running.distanceX, running.animY.At(time) * running.distanceY, 0);
        camera.Transform.LocalPosition = startPosition + offset;
        camera.Size = startSize + (isOver ? 0 : running.CameraSize.At(time) * running.sizeOffset);
        if (isOver) running = null;
    }
}
