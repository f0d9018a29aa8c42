using Velvet.App;
using Velvet.Foundation;
using Velvet.Ui;

namespace Dressup;

public sealed partial class GameDressupController
{
    private const float Silence = 0.5f, Celebration = 2.5f;
    private const int RewardCoins = 300, RewardGems = 10;

    /// <summary>She wears everything: light and confetti, a reward, and the way to the show.</summary>
    private void CelebrateChapter()
    {
        dialogueController.FinishEvent = null;
        dressupController.IsTouchEnabled = false;
        AudioManager.Instance?.CrossOut(MusicFade, stop: false, null);
        ExecuteUtility.ExecuteAfterSeconds(this, Silence, () =>
        {
            uiTransitionDirector.ForceCloseAllView(flag: false, info: null);
            AudioManager.Play_SFX(AudioClipId.DecorComplete);
            dressupController.fxController.Celebrate();
            dressupController.Character.Play("happy");
        });
        ExecuteUtility.ExecuteAfterSeconds(this, Silence + Celebration, () =>
        {
            AudioManager.Play_SFX(AudioClipId.BrightStart);
            AudioManager.Instance?.CrossIn(MusicFade);
            uiTransitionDirector.ForceCloseAllView(flag: true, info: null);
            dressupController.IsTouchEnabled = true;
            RewardChapter();
            if (IsFirstChapter) tutorialController.ScheduleFirstTime_CompleteFirstStory();
        });
    }

    /// <summary>Once a chapter, noted in the save that pays it.</summary>
    private void RewardChapter()
    {
        if (PlayerData.current is not { } player || player.dressupData.GetChapterData() is not { wasClaimed: false } chapter) return;
        chapter.wasClaimed = true;
        player.AddCoin(RewardCoins, "award-chapter");
        player.AddGem(RewardGems, "award-chapter");
        var place = dressupController.Character.Rect.Position;
        EventDispatcher<GlobalEventId>.Instance.NotifyEvent(GlobalEventId.CoinAnimChange, new CurrencyChangeParams { rewardCount = RewardCoins, sourcePosition = place });
        EventDispatcher<GlobalEventId>.Instance.NotifyEvent(GlobalEventId.GemAnimChange, new CurrencyChangeParams { rewardCount = RewardGems, sourcePosition = place });
    }
}
