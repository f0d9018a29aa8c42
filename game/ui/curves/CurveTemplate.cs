using Velvet.Assets;

namespace Velvet.Ui;

/// <summary>
/// Moves, scales and turns a target along curves. It comes from a pool by name: set <see cref="info"/>, target and callbacks,
/// then <see cref="isExecute"/>.
/// </summary>
public sealed partial class CurveTemplate : Component, IPooled
{
    private const float NotSeen = -1;

    public Transform? target;
    public Curve? animX, animY, animZ;

    /// <summary>The way sideways and the way along, for a path.</summary>
    public Curve? path, dir;
    public Curve? animScaleX, animScaleY, animRotationZ;
    public CurveTemplateInfo info = new();

    /// <summary>Called when the play is stopped before its end.</summary>
    [Fresh]
    public Action? interruptCallBack;

    [Fresh]
    public Action? endCallBack;
    public readonly List<FloatCallBack> progressCallBacks = [];

    private Vector3 originalPos;
    private Vector3 originalScale;

    /// <summary>The direction in which a path swings.</summary>
    private Vector3 pathDir;

    /// <summary>Seconds of play, the delay included.</summary>
    private float timeCount;
    private float lastProgress = NotSeen;

    /// <summary>The time on the curves in the frame before.</summary>
    private float lastTime;
    private bool runs;
    private bool hasEnded;
    private float curveMaxDuration = -1;

    /// <summary>It plays; setting it starts from where the target is, or stops.</summary>
    public bool isExecute
    {
        get => runs;
        set
        {
            if (runs == value) return;
            runs = value;
            if (value) Start();
            else Stop();
        }
    }

    /// <summary>Seconds of one play with its delay.</summary>
    public float Length => Duration + info.delay;

    public float Duration => info.duration > 0 ? info.duration : CurveLength;

    /// <summary>From 0 to 1 while it plays.</summary>
    public float Progress => runs ? MathF.Max(0, timeCount - info.delay) / Duration : 0;

    /// <summary>Pools write the template's settings here.</summary>
    [RestoredByPools]
    internal CurveTemplateInfo AuthoredInfo
    {
        get => info;
        set
        {
            info.SetInfo(value);
            info.pathRate = value.pathRate;
        }
    }

    /// <summary>The time of the last key of all curves but those of the path.</summary>
    private float CurveLength
    {
        get
        {
            if (curveMaxDuration >= 0) return curveMaxDuration;
            curveMaxDuration = 0;
            foreach (var curve in (ReadOnlySpan<Curve?>)[animX, animY, animZ, animScaleX, animScaleY, animRotationZ])
                curveMaxDuration = MathF.Max(curveMaxDuration, curve?.Length ?? 0);
            return curveMaxDuration;
        }
    }

    public void Reset()
    {
        info = new();
        target = null;
        interruptCallBack = endCallBack = null;
        progressCallBacks.Clear();
    }

    void IPooled.OnSpawned() { }

    void IPooled.OnDespawned()
    {
        runs = false;
        Reset();
    }

    protected override void OnFrame()
    {
        if (!runs) return;
        timeCount += Clock.Delta * info.scale;
        Animation(timeCount - info.delay);
    }

    private void Start()
    {
        (lastTime, timeCount, lastProgress, hasEnded) = (0, 0, NotSeen, false);
        if (target != null) (originalPos, originalScale) = (target.LocalPosition, target.LocalScale);
        pathDir = info.path switch
        {
            0 => new(-info.distanceY, info.distanceX, 0),
            1 => new(-info.distanceZ, 0, info.distanceX),
            2 => new(0, -info.distanceZ, info.distanceY),
            _ => pathDir,
        };
        Animation(0);
    }

    private void Stop()
    {
        (hasEnded && Owner != null ? endCallBack : interruptCallBack)?.Invoke();
        if (!info.autoDestroy || runs || Owner == null) return;
        Reset();
        ObjectPool_N.PoolDestroy(Owner);
    }

    private void Animation(float time)
    {
        if (target == null)
        {
            isExecute = false;
            return;
        }
        if (time < 0) return;
        var now = CurveTime(time, out hasEnded);
        Move(target, now);
        lastTime = now;
        TellProgress();
        if (hasEnded) isExecute = false;
    }

    /// <summary>Where the curves are read; they are stretched to the duration that is asked for.</summary>
    private float CurveTime(float time, out bool isFinished)
    {
        var length = Duration;
        var share = length > 0 ? time / length : 1;
        isFinished = share >= 1 && !info.loop;
        if (share >= 1) share = info.loop && length > 0 ? share % 1 : 1;
        return share * CurveLength;
    }

    private void TellProgress()
    {
        var progress = MathF.Max(0, timeCount - info.delay) / Duration;
        if (info.loop) progress -= MathF.Floor(progress);
        var beginsAgain = progress < lastProgress;
        for (var i = 0; i < progressCallBacks.Count; i++)
        {
            var (at, call) = (progressCallBacks[i].floatValue, progressCallBacks[i].callBack);
            var isReached = beginsAgain ? at <= 1 && at > lastProgress || at > NotSeen && at <= progress : at > lastProgress && at <= progress;
            if (isReached) call?.Invoke();
        }
        lastProgress = progress;
    }
}
