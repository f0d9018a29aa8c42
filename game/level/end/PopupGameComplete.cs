using System.Collections;
using Popup;

namespace Velvet.Levels;

/// <summary>Celebrates a won level over its board, letter by letter.</summary>
public sealed partial class PopupGameComplete : PassingPopup
{
    private const float Silence = 0.25f;
    private const float Length = 3.5f;

    /// <summary>Seconds in which touches do not end it: the player may still be busy with the board.</summary>
    private const float FirstLook = 0.5f;
    private const float CheerPause = 0.75f;
    private const float FadeInTime = 0.6f, FadeOutTime = 0.2f;

    /// <summary>The first letters have landed by then: without them the shade is a smudge.</summary>
    private const float ShadeDelay = 0.5f;

    public required TextEffectLevelComplete levelCompleteEffect { get; init; }
    public required FadeGroup Group { get; init; }

    /// <summary>Lets the letters stand out from the board, and leaves with the first of them.</summary>
    public required FadeGroup Shade { get; init; }

    public override void Show()
    {
        base.Show();
        Group.Alpha = 1;
        AudioManager.Play_SFX(AudioClipId.LevelPass);
        PopupAnimationUtility.AnimateAlpha(Shade, Ease.Linear, 0, 1, FadeInTime, ShadeDelay);
        StartRoutine(Play(LevelDeal.Won?.Title ?? ("level.title", PlayerData.GetLevel())));
        StartRoutine(Cheer());
    }

    public override void Close(bool forceDestroying)
    {
        PreAnimateHideEvent?.Invoke();
        Tween.Fade(Group, 0, FadeOutTime).Then(() => TerminateInternal(forceDestroying));
    }

    private IEnumerator Play(TextKey level)
    {
        yield return Wait.Seconds(Silence);
        levelCompleteEffect.Play(level);
        Tween.Fade(Shade, 0, TextEffectLevelComplete.LiftDuration).Delay(TextEffectLevelComplete.LiftDelay);
        yield return Wait.Seconds(FirstLook);
        ForgetTouches();
        // The next popups have to be ready when a touch ends the finale.
        if (LevelDeal.Won is { Pig: not null }) PopupSystem.Prepare(PopupType.PopupPiggyBankCollect);
        PopupSystem.Prepare(PopupType.PopupGameWin);
        yield return Stay(Length - FirstLook);
        Leave();
    }

    private static IEnumerator Cheer()
    {
        while (true)
        {
            LevelEngines.Current?.Cheer();
            yield return Wait.Seconds(CheerPause);
        }
    }
}
