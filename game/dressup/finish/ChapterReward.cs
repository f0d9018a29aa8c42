using Popup;
using Velvet.Measuring;
using Velvet.Popups;

namespace Dressup;

/// <summary>What a finished chapter brings, once, out of a gift.</summary>
public static class ChapterReward
{
    private const int Coins = 300, Gems = 10;

    /// <summary>The note that it was given is in the save that pays it.</summary>
    public static void Give(UnlockedChapterData chapter)
    {
        if (chapter.wasClaimed || PlayerData.current is not { } player) return;
        chapter.wasClaimed = true;
        player.Earn(Coins, Gems, "award-chapter");
        var character = player.dressupData.currentId;
        AppEventTracker.LogEventFinishChapter(character, chapter.id);
        if ((character, chapter.id) == ("0", "first-glow")) AppEventTracker.PushEventFinishC1C1();
        PopupReward.Open(CurrentPopupBehaviour.HideTemporary, [(RewardType.CurrencyCoin, Coins), (RewardType.CurrencyGem, Gems)]);
    }
}
