/*
 * Plays the end of a chapter: touch, music and home buttons go away before the effect, and its
 * callback brings them back before the reward is queued.
 */
namespace Dressup;

public sealed partial class GameDressupController
{
    private const float Silence = 0.5f;

    /// <summary>She wears everything: light and confetti, a reward, and the way to the show.</summary>
    private void CelebrateChapter()
    {
        // OnItemUnlocked puts this very method here, so a later talk could celebrate again if it
        // stayed.
        dialogueController.FinishEvent = null;
        dressupController.IsTouchEnabled = false;
        AudioManager.Instance?.CrossOut(MusicFade, stop: false, null);
        uiTransitionDirector.ForceCloseAllView(flag: false, info: null);
        postDecorCompleteEffect.Play(Silence, () =>
        {
            AudioManager.Instance?.CrossIn(MusicFade);
            uiTransitionDirector.ForceCloseAllView(flag: true, info: null);
            dressupController.IsTouchEnabled = true;
            if (PlayerData.current?.dressupData.GetChapterData() is { } chapter) Attention.WhenFree(this, () => ChapterReward.Give(chapter));
            if (IsFirstChapter) tutorialController.ScheduleFirstTime_CompleteFirstStory();
        });
    }
}
