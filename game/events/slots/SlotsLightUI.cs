using System.Collections;

namespace Velvet.Activities;

/// <summary>The bulbs of the machine shine one after the other, faster while the reels run than over a win. At rest the first is lit.</summary>
public sealed class SlotsLightUI : Component
{
    private Routine? sequence;

    public required IReadOnlyList<SceneObject> Lights { get; init; }

    /// <summary>They run from the beginning.</summary>
    public bool autoPlay { get; init; }

    /// <summary>Seconds from one to the next.</summary>
    public float startLightInterval { get; init; } = 0.08f;
    public float winLightInterval { get; init; } = 0.2f;

    public void StartLight() => Run(startLightInterval);
    public void WinLight() => Run(winLightInterval);

    public void StopLight()
    {
        StopRoutine(sequence);
        ShowOnly(0);
    }

    protected override void OnCreate()
    {
        ShowOnly(0);
        if (autoPlay) StartLight();
    }

    private void Run(float interval)
    {
        StopRoutine(sequence);
        sequence = StartRoutine(Chase(interval));
    }

    private IEnumerator Chase(float interval)
    {
        for (var lit = RandomSource.Range(0, Lights.Count); ; lit = (lit + 1) % Lights.Count)
        {
            ShowOnly(lit);
            yield return Wait.Seconds(interval);
        }
    }

    private void ShowOnly(int lit)
    {
        foreach (var (i, light) in Lights.Index()) light.Active = i == lit;
    }
}
