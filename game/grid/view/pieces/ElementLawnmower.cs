using Velvet.Skeletons;

namespace Velvet.GridCore;

/// <summary>A mower that fills with jellies of its colour and then drives over the board. When it does is told by its command.</summary>
public sealed partial class ElementLawnmower : Element
{
    public const float DELAY_TIME_BEFORE_RUN = 0.3f;
    public const float FLY_TIME_MIN = 0.7f;
    public const float FLY_TIME_MAX = 1.5f;
    public const float VACUUM_LEAD_CELLCOUND = 1.6f;
    public const float AVERAGE_TIME_ONE_CELL = 0.2f;
    public const float MIN_RUN_TIME = 0.6f;
    public const float MAX_RUN_TIME = 1.6f;
    public const int PRE_LOCK_CELL_MOVE_COUNT = 3;

    /// <summary>Skeletons by the side that it faces; the one for the right is mirrored.</summary>
    public MySkeletonAnimation? _leftAnim, _rightAnim, _upAnim, _downAnim;

    /// <summary>Holders of what is seen when a jelly comes in, and while it drives.</summary>
    public Transform? _collectParticleTrans, _runParticleTrans;

    /// <summary>Where jellies fly to.</summary>
    [Fresh] public Vector3 jellyFlyOffset;
    [Fresh] public int targetCount, currentCount;

    private static readonly Dictionary<ElementColor, Color> Colours = new()
    {
        [ElementColor.Red] = Color.Hex("FF6240"),
        [ElementColor.Blue] = Color.Hex("43BFEC"),
        [ElementColor.Green] = Color.Hex("9DE826"),
        [ElementColor.Yellow] = Color.Hex("FECD00"),
        [ElementColor.Purple] = Color.Hex("E158EE"),
        [ElementColor.Brown] = Color.Hex("FA9C0B"),
        [ElementColor.Pink] = Color.Hex("FF96CF"),
    };

    public static Color GetParticleColor(ElementColor color) => Colours.GetValueOrDefault(color, Color.White);

    /// <summary>A jelly has come in.</summary>
    public void AddTarget()
    {
        if (currentCount >= targetCount) return;
        currentCount++;
        PlayOnce("collect");
        SoundManager_N.Instance?.PlaySoundLanwmower(SoundManager_N.LawnmowerSoundType.Chargging);
        Burst(_collectParticleTrans);
        CallLater(GrowProgress, DelayTimeAddprogress);
    }

    /// <summary>A booster fills it.</summary>
    public void FullProgressValue()
    {
        currentCount = targetCount - 1;
        AddTarget();
    }

    public void ShowRunAnim()
    {
        SoundManager_N.Instance?.PlaySoundLanwmower(SoundManager_N.LawnmowerSoundType.Trigger);
        PlayLoop("go");
        anim?.state?.ClearTrack(ProgressTrack);
    }

    public void ShowRunEffect() => Burst(_runParticleTrans);

    public void Over() => DestroySelf();

    /// <summary>Does nothing: a mower shows the jellies that come in, not its hit points.</summary>
    public override void OnHPChange()
    {
    }

    protected override void InitView()
    {
        (targetCount, currentCount) = (element!.hp, 0);
        Face(element.direction);
        Tint(_collectParticleTrans);
        Tint(_runParticleTrans);
        base.InitView();
        StartProgress();
    }

    private void Face(Direction direction)
    {
        (MySkeletonAnimation? Skeleton, Vector3 Offset, Vector3 Collect, Vector3 Run) side = direction switch
        {
            Direction.Up => (_upAnim, new(0, 0.1f, 0), new(0, 0.05f, 0), new(0, 0.05f, 0)),
            Direction.Down => (_downAnim, new(0, 0.35f, 0), new(0, 0.3f, 0), new(0, 0.3f, 0)),
            Direction.Left => (_leftAnim, new(0.03f, 0.25f, 0), new(0.18f, 0.3f, 0), new(0.15f, 0.3f, 0)),
            Direction.Right => (_rightAnim, new(-0.08f, 0.25f, 0), new(0.15f, 0.3f, 0), new(0.15f, 0.3f, 0)),
            _ => default,
        };
        if (side.Skeleton == null)
        {
            JxDebug.LogError("lawnmower not support direction:" + direction);
            return;
        }
        foreach (var skeleton in new[] { _upAnim, _downAnim, _leftAnim, _rightAnim })
        {
            if (skeleton != null) skeleton.Owner.Active = skeleton == side.Skeleton;
        }
        anim = side.Skeleton;
        jellyFlyOffset = side.Offset;
        if (_collectParticleTrans != null) _collectParticleTrans.LocalPosition = side.Collect;
        if (_runParticleTrans != null) _runParticleTrans.LocalPosition = side.Run;
        var scale = Transform.LocalScale;
        Transform.LocalScale = new(MathF.Abs(scale.X) * (direction is Direction.Right ? -1 : 1), scale.Y, scale.Z);
    }

    private void Tint(Transform? holder)
    {
        if (holder == null) return;
        foreach (var particles in holder.Owner.GetAllBelow<ParticleSystem>(inactiveToo: true)) particles.StartColor = GetParticleColor(element!.color);
    }

    private static void Burst(Transform? holder)
    {
        if (holder == null) return;
        holder.Owner.Active = true;
        holder.Owner.PlayParticle();
    }
}
