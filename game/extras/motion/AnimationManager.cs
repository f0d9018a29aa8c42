using System.Collections;
using Velvet.Developer;

namespace Velvet.Extras;

/// <summary>Brings a wide scene to life: now and then something near the camera moves, and by chance some things move all the time.</summary>
public sealed class AnimationManager : Component
{
    /// <summary>World units above and below the camera's middle.</summary>
    private const float Near = 1.3f;
    private const int Chances = 9;

    private static readonly Dictionary<string, MyTweenerActor> EffectActors = [];

    private readonly List<WorldObjectAnimation> near = [];

    static AnimationManager() => World.OnReset(EffectActors.Clear);

    public static AnimationManager? Instance { get; private set; }

    public List<WorldObjectAnimation> AnimationObjs { get; } = [];

    /// <summary>Effects that others ask for by the names of their objects.</summary>
    public List<MyTweenerActor> EarlyEffectActors { get; } = [];

    /// <summary>Seconds between two of its choices.</summary>
    public float NestActorDelayTime { get; set; } = 0.5f;

    /// <summary>Lets some things loop from the beginning.</summary>
    public bool RandomLoop { get; set; }

    /// <summary>How many things out of nine loop, on average.</summary>
    public int LoopPercent { get; set; } = 3;

    /// <summary>The effect of a name, or a copy of it for one owner alone.</summary>
    public static MyTweenerActor? TakeEffect(string name, Transform? owner)
    {
        if (!EffectActors.TryGetValue(name, out var actor) || actor == null) return null;
        return owner is null ? actor : Templates.Copy(actor, owner);
    }

    public void OnPlay() => StartRoutine(Play());

    protected override void OnCreate()
    {
        Instance = this;
        // A name stays with its first effect for as long as that lives.
        foreach (var actor in EarlyEffectActors)
            if (!EffectActors.TryGetValue(actor.Owner.Name, out var known) || known == null) EffectActors[actor.Owner.Name] = actor;
        if (RandomLoop) ChooseLoops();
    }

    private void ChooseLoops()
    {
        foreach (var entry in AnimationObjs)
        {
            if (RandomSource.Range(0, Chances) >= LoopPercent || entry is not { Enabled: true }) continue;
            var beside = entry.Owner.GetAll<WorldObjectAnimation>();
            if (beside.Count > 1 && entry.IsCantLoop) continue;
            var chosen = beside[RandomSource.Range(0, beside.Count)];
            chosen.SetLoop(true);
            foreach (var other in beside) other.IsCantLoop |= other != chosen;
        }
    }

    private IEnumerator Play()
    {
        while (true)
        {
            yield return Wait.Seconds(NestActorDelayTime);
            FIndNearObject();
            if (near.Count == 0) continue;
            var chosen = near[RandomSource.Range(0, near.Count)];
            if (!chosen.IsPlay && chosen.IsOn) chosen.Actor();
        }
    }

    private void FIndNearObject()
    {
        near.Clear();
        if (Camera.Main is not { } camera) return;
        foreach (var item in AnimationObjs)
        {
            if (item == null || item.IsLoop || item is MyTweenerActor { IsPublicObj: true }) continue;
            if (MathF.Abs(item.Transform.Position.Y - camera.Transform.Position.Y) < Near) near.Add(item);
        }
    }
}
