using Decor;
using Match3;
using Popup;
using Velvet.People;
using Velvet.Sessions;
using Velvet.Shop;

namespace Velvet.Levels;

/// <summary>Levels begin here, unless their board has a start screen of its own: their goals, and boosters to take along.</summary>
public sealed partial class PopupGameStart : CardPopup, ILevelStart
{
    /// <summary>Later levels offer moves for an advert before they begin, whichever board plays them.</summary>
    public const int LastLevelWithoutAdvert = 4;
    public const string AdvertPlace = "match3_start_+3";

    private const int BoosterPrice = 20;

    private bool isPlayNextLevel;
    private readonly bool[] boosterSelected = new bool[BoosterUtility.HeadStarUnlockLevel.Length];

    /// <summary>Those that cost nothing for a while. They come along unasked, until their time is over.</summary>
    private readonly bool[] boosterEndless = new bool[BoosterUtility.HeadStarUnlockLevel.Length];

    public required Ribbon Title { get; init; }
    public required GoalRow Goals { get; init; }
    public required List<HeadStartBoosterView> headStartBoosterViews { get; init; }
    public required PushButton PlayButton { get; init; }

    /// <summary>Plays with more moves after an advert.</summary>
    public required PushButton btnPlayAds { get; init; }
    public required Hostess Hostess { get; init; }

    /// <summary>In a level it leads to what the player has earned enough for.</summary>
    public required PushButton DressUp { get; init; }
    public required TutorialController Lesson { get; init; }

    private static bool IsInLevel => LoadSceneUtility.CurrentSceneName == LoadSceneUtility.Match3SceneName;

    public void FollowWin() => isPlayNextLevel = true;

    public override void Show()
    {
        base.Show();
        Hostess.Greet();
        var level = PlayerData.GetLevel();
        Title.Key = ("level.title", level);
        var payable = HomeScene.PayableThings();
        (DressUp.Count, DressUp.Item.Active) = (payable, IsInLevel && payable > 0);
        btnPlayAds.Item.Active = level > LastLevelWithoutAdvert;
        Goals.Show(LevelOrder.PreviewGoals(level));
        for (var i = 0; i < headStartBoosterViews.Count; i++) ShowBooster(i);
        Lesson.Begin(this);
    }

    /// <summary>On another try arrows point at the boosters that could help.</summary>
    protected override void OnFirstFrame()
    {
        CallRepeatedly(EndEndless, 1);
        if (!IsInLevel || isPlayNextLevel) return;
        PlayButton.Key = "button.retry";
        for (var i = 0; i < headStartBoosterViews.Count; i++) headStartBoosterViews[i].IsHinted = headStartBoosterViews[i].IsReady && !boosterSelected[i];
    }

    /// <summary>Chooses a booster or puts it back; one that is missing is bought.</summary>
    public void OnBoosterPressed(int index)
    {
        if (PlayerData.current is not { } player) return;
        EndEndless();
        var (type, match3) = ((HeadStartBoosterType)index, player.match3Data);
        if (match3.level < BoosterUtility.GetHeadStartUnlockLevel(index))
        {
            AudioManager.Play_SFX(AudioClipId.ClickFailed);
            PopupUtility.OpenPopupLiteMessage(Texts.Of("board.unlocksAt", BoosterUtility.GetHeadStartUnlockLevel(index)));
            return;
        }
        if (match3.GetInfinityRemainingTime(type) > 0) return;
        if (match3.GetHeadStartBoosterCount(type) > 0) boosterSelected[index] = !boosterSelected[index];
        else if (Buy(player, type)) boosterSelected[index] = true;
        else return;
        if (!match3.showTutorialStartBooster[index])
        {
            match3.showTutorialStartBooster[index] = true;
            Model.Instance.Save();
        }
        AudioManager.Play_SFX(boosterSelected[index] ? AudioClipId.ItemSelect : AudioClipId.ClickFailed);
        headStartBoosterViews[index].IsHinted = false;
        ShowBooster(index);
    }

    /// <summary>Inside a level there is nothing to go back to but home.</summary>
    public void Leave()
    {
        if (IsInLevel) LevelExit.GoHome();
        else CloseInternal();
    }

    public override void GoBack() => Leave();

    /// <summary>A touch beside it would leave the player in a level that is over.</summary>
    public override bool CanClose() => !IsInLevel && base.CanClose();

    /// <summary>False for a player who lacks the gems; the way to more of them opens instead.</summary>
    private static bool Buy(PlayerData player, HeadStartBoosterType type)
    {
        if (player.gemCount < BoosterPrice)
        {
            Refill.Gems(BoosterPrice);
            return false;
        }
        // Granted and paid in one save.
        player.match3Data.AddHeadStartBooster(type, 1);
        player.AddGem(-BoosterPrice, "start-booster");
        AudioManager.Play_SFX(AudioClipId.Purchased);
        return true;
    }

    private void ShowBooster(int index)
    {
        if (PlayerData.current is not { } player) return;
        var (view, type) = (headStartBoosterViews[index], (HeadStartBoosterType)index);
        var isLocked = player.match3Data.level < BoosterUtility.GetHeadStartUnlockLevel(index);
        var isEndless = !isLocked && player.match3Data.GetInfinityRemainingTime(type) >= 1;
        if (isEndless != boosterEndless[index]) boosterEndless[index] = boosterSelected[index] = isEndless;
        if (isLocked) view.Disable();
        else if (isEndless) view.Infinity();
        else if (boosterSelected[index]) view.SetSelected();
        else view.SetCount(player.match3Data.GetHeadStartBoosterCount(type));
    }

    /// <summary>A booster that cost nothing for a while is no longer chosen once that time is over.</summary>
    private void EndEndless()
    {
        for (var i = 0; i < boosterEndless.Length; i++)
            if (boosterEndless[i] && PlayerData.current?.match3Data.GetInfinityRemainingTime((HeadStartBoosterType)i) is not >= 1) ShowBooster(i);
    }
}
