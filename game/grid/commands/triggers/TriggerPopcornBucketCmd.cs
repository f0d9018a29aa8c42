/*
 * Plays the trigger animation of the buckets and resets their trigger state in Start, waits 0.3
 * seconds in Update, then lets each bucket change its targets and ends.
 */
namespace Velvet.GridCore;

/// <summary>Full buckets spray popcorn over other pieces.</summary>
public sealed class TriggerPopcornBucketCmd(List<CellModel> buckets) : BaseCommand
{
    /// <summary>Seconds that popcorn flies where the level is played without being shown.</summary>
    private const float FlightTime = 0.9f;

    private float delay = 0.3f;

    public override void Start()
    {
        foreach (var bucket in buckets)
        {
            GridView?.GetElement(bucket.element)?.ShowTriggerAnim();
            bucket.element?.ResetTriggerCD();
        }
        Sound?.BucketSprayOut();
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        delay -= deltaTime;
        if (delay >= 0) return;
        foreach (var bucket in buckets) Spray(bucket);
        Done();
    }

    public override string ToString() => nameof(TriggerPopcornBucketCmd);

    private static void Spray(CellModel bucket)
    {
        var opening = new Vector2(bucket.col, bucket.row + 0.5f);
        // The change is timed to the flight, less one Clock.Delta. Without effects there is no
        // curve to ask, so FlightTime is used. Each target must hold a piece.
        foreach (var target in Engine.GetReplaceablePopcornTarget(GameConfig.GetSpawnNumber(ElementType.PopcornBucket)))
            Engine.ChangePopcorn(target.element!, (Effects?.PopcornFlyCurve(opening, target.pos) ?? FlightTime) - Clock.Delta);
    }
}
