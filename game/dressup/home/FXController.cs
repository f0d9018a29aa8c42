using System.Collections;
using JxCore;
using Velvet.People;

namespace Dressup;

/// <summary>Sparkles where something new is worn, and water where she washes. It stands in the middle of the room.</summary>
public sealed class FXController : Component
{
    private static readonly Color Water = Color.Hex("8FD4FF");

    private static readonly Dictionary<PostFxType, PostFx> PostFxs = new()
    {
        [PostFxType.Small] = new(0.5f, 0.7f),
        [PostFxType.Part] = new(0.7f, 1),
        [PostFxType.Head] = new(0.77f, 1.1f),
        [PostFxType.Large] = new(1.1f, 1.6f),
    };

    private static readonly Dictionary<TaskFxType, TaskFx> TaskFxs = new()
    {
        [TaskFxType.WashFace] = new("splash", 1.6f, AudioClipId.TakeAShower),
        [TaskFxType.WashHair] = new("shower", 2.4f, AudioClipId.TakeAShower),
    };

    /// <summary>Shows where something is tried on, or has been put on.</summary>
    public void CreatePostFX(PostFxType type, IReadOnlyList<Vector3> positions, bool isStart)
    {
        if (!PostFxs.TryGetValue(type, out var fx)) return;
        foreach (var position in positions) Spawn("sparkle", position, isStart ? fx.startFx : fx.endFx).Add(new ParticleDestroyer());
    }

    /// <summary>Washes her, and tells when that is over; what is unknown is over at once.</summary>
    public void CreateTaskFX(TaskFxType type, Vector3 position, Action callback)
    {
        if (!TaskFxs.TryGetValue(type, out var fx))
        {
            JxDebug.LogError($"Nothing shows {type}");
            callback();
            return;
        }
        AudioManager.Play_SFX(fx.Sound);
        Spawn(fx.Effect, position, fx.Size, Water).Add(new FXObject { CallbackStopAction = callback });
    }

    /// <summary>Plays the effects one after another. What is unknown is left out, so that the last one always comes.</summary>
    public void CreateTaskFX(IReadOnlyList<FXItemView> items, Action callback) => StartRoutine(ScheduleTaskFX(items, callback));

    /// <summary>Confetti over the whole room.</summary>
    public void Celebrate()
    {
        Spawn("confetti", new(-12, -10), 2).Add(new ParticleDestroyer());
        Spawn("confetti", new(12, -10), 2).Add(new ParticleDestroyer());
    }

    private IEnumerator ScheduleTaskFX(IReadOnlyList<FXItemView> items, Action callback)
    {
        foreach (var item in items)
        {
            var isComplete = false;
            CreateTaskFX(item.type, item.position, () => isComplete = true);
            yield return Wait.Until(() => isComplete);
        }
        callback();
    }

    private SceneObject Spawn([Names<ParticleEffect>] string family, Vector3 position, float size, Color? tint = null)
    {
        var effect = ParticleEffect.Build(family, tint: tint, size: size * ParticleEffect.OnCanvas);
        effect.Transform.LocalPosition = RoomSpace.PointOf(position);
        Owner.Add(effect);
        return effect;
    }

    /// <summary>How large the sparkle is on what is only tried on, and on what she has got.</summary>
    private sealed record PostFx(float startFx, float endFx);

    private sealed record TaskFx([Names<ParticleEffect>] string Effect, float Size, AudioClipId Sound);
}
