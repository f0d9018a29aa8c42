/*
 * Credits a won level as soon as it is shown, then plays the word effect and closes by itself.
 * Show locks canClose, advances the player and starts Play; Play waits, runs the effect, unlocks
 * canClose and closes.
 */
using System.Collections;
using Popup;
using Velvet.App;
using Velvet.Ui;
using VelvetEngine;

namespace Velvet.Popups;

/// <summary>Celebrates a won level, letter by letter, and makes the next one the player's.</summary>
public sealed partial class PopupGameComplete : PopupBase
{
    private const float Silence = 0.25f;
    private const float Length = 3.5f;

    /// <summary>Once a popup, however often it is shown.</summary>
    private bool isCounted;

    public required TextEffectLevelComplete levelCompleteEffect { get; init; }

    public override void Show()
    {
        canClose = false;
        // Read before Advance moves the player on. If level 12 is won, the first showing reads 12;
        // a later one reads 13 and takes 1 off, so the effect gets 12 again.
        var won = PlayerData.GetLevel() - (isCounted ? 1 : 0);
        if (!isCounted && PlayerData.current is { } player)
        {
            player.Advance(LevelEngines.Current?.WinBonus ?? 0, BonusPopup.GemsOfWin, isLevel: true);
            LevelResults.CountWin(player);
        }
        isCounted = true;
        AudioManager.Play_SFX(AudioClipId.LevelPass);
        StartRoutine(Play(won));
    }

    public override void Close(bool forceDestroying)
    {
        PreAnimateHideEvent?.Invoke();
        TerminateInternal(forceDestroying);
    }

    private IEnumerator Play(int level)
    {
        yield return Wait.Seconds(Silence);
        levelCompleteEffect.Play(level);
        yield return Wait.Seconds(Length);
        canClose = true;
        CloseInternal();
    }
}
