using System.Collections;

namespace Velvet.Popups;

/// <summary>Tries again every few seconds for as long as something cannot be saved.</summary>
internal sealed class SaveAttempts : Component
{
    private const float Pause = 5;

    protected override void OnFirstFrame() => StartRoutine(TryNowAndThen());

    private static IEnumerator TryNowAndThen()
    {
        var wasReplaced = KnownFiles.AreReplaced;
        while (true)
        {
            yield return Wait.RealSeconds(Pause);
            if (PlayerFiles.SaveAgain()) yield break;
            World.First<PopupNotSaved>()?.ShowReason();
            // That is something else than a full disk, of which the player may have heard.
            if (KnownFiles.AreReplaced && !wasReplaced) SaveNotice.TellWhenFree();
            wasReplaced = KnownFiles.AreReplaced;
        }
    }
}
