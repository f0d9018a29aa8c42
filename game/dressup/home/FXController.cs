using System.Collections;
using JxCore;
using Velvet.People;

namespace Dressup;

/// <summary>Sparkles where something new is worn, and water where she washes. It stands in the middle of the room.</summary>
public sealed class FXController : Component
{
    /// <summary>What is only tried on sparkles less than what she has got.</summary>
    private const float TriedOn = 0.7f;

    private static readonly Color Water = Color.Hex("8FD4FF");

    /// <summary>How large the sparkle is.</summary>
    private static readonly Dictionary<PostFxType, float> PostFxs = new()
    {
        [PostFxType.Small] = 0.7f,
        [PostFxType.Part] = 1,
        [PostFxType.Head] = 1.1f,
        [PostFxType.Large] = 1.6f,
    };

    private static readonly Dictionary<TaskFxType, TaskFx> TaskFxs = new()
    {
        [TaskFxType.WashFace] = new("splash", 1.6f, AudioClipId.TakeAShower),
        [TaskFxType.WashHair] = new("shower", 2.4f, AudioClipId.TakeAShower),
    };

    /// <summary>Shows where something is tried on, or has been put on.</summary>
    public void CreatePostFX(PostFxType type, IReadOnlyList<Vector3> positions, bool isStart)
    {
        if (!PostFxs.TryGetValue(type, out var size)) return;
        foreach (var position in positions) Spawn("sparkle", position, isStart ? size * TriedOn : size).Add(new ParticleDestroyer());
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
            if (!TaskFxs.TryGetValue(item.type, out var fx))
            {
                JxDebug.LogError($"Nothing shows {item.type}");
                continue;
            }
            AudioManager.Play_SFX(fx.Sound);
            var effect = Spawn(fx.Effect, item.position, fx.Size, Water);
            var layers = effect.GetAllBelow<ParticleSystem>();
            yield return Wait.Until(() => !layers.Exists(static layer => layer != null && layer.IsAlive));
            World.Destroy(effect);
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

    private sealed record TaskFx([Names<ParticleEffect>] string Effect, float Size, AudioClipId Sound);
}
