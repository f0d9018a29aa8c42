using System.Collections;

namespace Velvet.Ui;

/// <summary>A gust of petals that draws the curtain, and that blows backwards to open it: its time alone says where each petal is.</summary>
public sealed class RewindParticleSystem : Component
{
    public const float maxTime = 1;

    /// <summary>The curtain moves with the beginning of a gust, forwards and backwards.</summary>
    private const float CurtainTime = 0.6f;

    /// <summary>The same gust at each change of scenes; from the right it is not the mirror of the left one.</summary>
    private const int Seed = 1;

    public required ParticleSystem leftLeaf { get; init; }
    public required ParticleSystem rightLeaf { get; init; }
    public required ParticleSystem backLeaf { get; init; }
    public required ParticleSystem glow { get; init; }
    public required Curtain Curtain { get; init; }

    /// <summary>Seen while it plays.</summary>
    public required SceneObject[] subObjects { get; init; }

    public float time { get; private set; }

    /// <summary>Draws the curtain.</summary>
    public void Forward(Action? done = null) => Play(0, 1, () => done?.Invoke());

    /// <summary>Opens it again.</summary>
    public void Rewind(Action? done = null) => Play(maxTime, -1, () =>
    {
        foreach (var item in subObjects) item.Active = false;
        done?.Invoke();
    });

    private void Play(float from, int way, Action done)
    {
        StopAllRoutines();
        StartRoutine(Run(from, way, done));
    }

    private IEnumerator Run(float from, int way, Action done)
    {
        foreach (var item in subObjects) item.Active = true;
        for (time = from; time is >= 0 and <= maxTime; time += way * Clock.Delta)
        {
            ShowNow(way);
            yield return null;
        }
        time = Math.Clamp(time, 0, maxTime);
        ShowNow(way);
        done();
    }

    private void ShowNow(int way)
    {
        ReadOnlySpan<ParticleSystem> gust = [leftLeaf, rightLeaf, backLeaf, glow];
        for (var i = 0; i < gust.Length; i++)
        {
            gust[i].Seed = Seed + i;
            gust[i].ShowAt(time);
        }
        Curtain.Closed = way > 0 ? time / CurtainTime : 1 - (maxTime - time) / CurtainTime;
    }
}
