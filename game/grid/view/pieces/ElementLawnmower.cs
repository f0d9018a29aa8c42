using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>A mower that is charged with pieces of its colour and then runs across the board.</summary>
public sealed partial class ElementLawnmower : Element
{
    public const float DELAY_TIME_BEFORE_RUN = 0.3f;
    public const float FLY_TIME_MIN = 0.7f;
    public const float FLY_TIME_MAX = 1.5f;
    public const float ELIMINATE_GAP_TIME = 0.08f;
    public const float VACUUM_LEAD_CELLCOUND = 1.6f;
    public const float AVERAGE_TIME_ONE_CELL = 0.2f;
    public const float MIN_RUN_TIME = 0.6f;
    public const float MAX_RUN_TIME = 1.6f;
    public const float RECIEVE_DELAYTIME_DOWN = 0.8f;
    public const int PRE_LOCK_CELL_MOVE_COUNT = 3;

    public Curve? moveSpeedCurve;
    [Fresh] public Vector3 jellyFlyOffset;
    [Fresh] public int targetCount, currentCount;

    public bool ReadToRun { get; }

    public void AddTarget() { }
    public void FullProgress() { }
    public void FullProgressValue() { }
    public void ShowRunAnim() { }
    public void ShowRunEffect() { }
    public void ShowCollectJellyEffect() { }
    public void Over() { }
    public static Color GetParticleColor(ElementColor color) => Color.White;
}
