using System.Collections;

namespace Velvet.Popups;

/// <summary>Tries again every few seconds for as long as something cannot be saved.</summary>
internal sealed class SaveAttempts : Component
{
    private const float Pause = 5;

    protected override void OnFirstFrame() => StartRoutine(TryNowAndThen());

    private static IEnumerator TryNowAndThen()
    {
        do yield return Wait.RealSeconds(Pause);
        while (!PlayerFiles.SaveAgain());
    }
}
