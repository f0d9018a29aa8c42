using System.Collections;

namespace Velvet.Actions;

/// <summary>One option of a movement: "path", "time" and others of <see cref="PathTween"/>.</summary>
public readonly record struct TweenOption(string Key, object? Value);

/// <summary>
/// A flight along a designed path that belongs to a template. The path can be bent so that it ends at a place that is known only in play.
/// </summary>
public sealed class arcTweenEvent : Component
{
    /// <summary>Vectors shorter than this have no direction.</summary>
    private const float NoLength = 1e-15f;

    private static readonly Vector3 TowardsViewer = new(0, 0, -1);

    private Dictionary<string, object?>? values;
    private string internalName = "";
    private Routine? playing;

    public string tweenName = "";

    /// <summary>Plays when it first starts.</summary>
    public bool playAutomatically = true;

    public bool isModifyPath;

    /// <summary>Seconds between <see cref="Play"/> and the first movement.</summary>
    public float delay;

    public TweenType type = TweenType.MoveTo;

    /// <summary>Takes the place of the option "time" when it is 0 or more.</summary>
    public float modifyTime = -1;

    /// <summary>Mirrors the bent path across the straight line to its end.</summary>
    public bool _isReflect;

    /// <summary>Where the bent path ends, counted from its origin.</summary>
    public Vector3 TargetPos;

    /// <summary>The options as the template names them; <see cref="Values"/> is what the game reads and changes.</summary>
    public List<TweenOption> Options { get; } = [];

    [Fresh]
    public Dictionary<string, object?> Values
    {
        get
        {
            if (values is not null) return values;
            values = [];
            foreach (var (key, value) in Options) values[key] = value;
            return values;
        }
        set
        {
            values = value;
            Options.Clear();
            foreach (var (key, option) in value) Options.Add(new(key, option));
        }
    }

    /// <summary>The first movement of a name on an object.</summary>
    public static arcTweenEvent GetEvent(SceneObject obj, string name)
    {
        foreach (var component in obj.Components)
            if (component is arcTweenEvent found && found != null && found.tweenName == name) return found;
        throw new ArgumentException("No tween with the name '" + name + "' could be found on the SceneObject named '" + obj.Name + "'");
    }

    public void SetTargetPos(Vector3 curVec, bool isReflect) => (TargetPos, isModifyPath, _isReflect) = (curVec, true, isReflect);

    /// <summary>Starts the movement, from its beginning when it runs.</summary>
    public void Play()
    {
        Stop();
        playing = StartRoutine(Playing());
    }

    public void Stop()
    {
        StopRoutine(playing);
        if (internalName != "") PathTween.Stop(Owner, internalName);
        internalName = "";
    }

    /// <summary>Turns and stretches a path about its origin so that its last point lies on the target.</summary>
    public void ModifyPath(Vector3[] paths)
    {
        // A path that ends where it begins has no direction to be turned from.
        if (paths is not [.., var last] || last.Normalized == Vector3.Zero) return;
        TargetPos = TargetPos.WithZ(last.Z);
        var ratio = TargetPos.Length / last.Length;
        var ahead = TargetPos.Normalized;
        var aside = Vector3.Cross(ahead, TowardsViewer);
        for (var i = 0; i < paths.Length - 1; i++)
        {
            var point = Quaternion.About(TowardsViewer, AngleFrom(last, paths[i])) * ahead * (paths[i].Length * ratio);
            paths[i] = _isReflect ? point - aside * (2 * Vector3.Dot(point, aside)) : point;
        }
        paths[^1] = TargetPos;
    }

    protected override void OnFirstFrame()
    {
        if (playAutomatically) Play();
    }

    private IEnumerator Playing()
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        internalName = $"{tweenName}-{Guid.NewGuid()}";
        if (type == TweenType.MoveTo) PathTween.Move(Owner, NewOptions());
        else Log.Error($"\"{Owner}\" cannot play {type}");
    }

    private Dictionary<string, object?> NewOptions()
    {
        var options = new Dictionary<string, object?>(Values) { ["name"] = internalName };
        if (modifyTime >= 0 && options.ContainsKey("time")) options["time"] = modifyTime;
        if (options.GetValueOrDefault("path") is not string path) return options;
        var points = ScenePath.Find(path);
        if (isModifyPath && points is not null) ModifyPath(points);
        options["path"] = points;
        return options;
    }

    /// <summary>The angle between two directions in degrees, negative to one side.</summary>
    private static float AngleFrom(Vector3 a, Vector3 b)
    {
        var lengths = MathF.Sqrt(a.LengthSquared * b.LengthSquared);
        if (lengths < NoLength) return 0;
        var angle = MathF.Acos(Math.Clamp(Vector3.Dot(a, b) / lengths, -1, 1)) * Numbers.Degrees;
        return a.Y * b.X - a.X * b.Y < 0 ? -angle : angle;
    }
}
