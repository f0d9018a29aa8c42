using System.Collections;
using Velvet.GridCore;
using Velvet.People;

namespace Velvet.Extras;

/// <summary>
/// What a won level has brought: stars, coins and gems, which fly to their counters at the next touch, and a chest that opens with the tenth win.
/// </summary>
public sealed partial class UILevelReward : PopupPanel
{
    /// <summary>Seconds between two stars, until the hint to go on, and until a touch does.</summary>
    private const float StarStep = 0.25f, HintDelay = 3, ClickDelay = 3;

    /// <summary>Seconds after which the chest takes its point.</summary>
    private const float ChestDelay = 0.3f;

    /// <summary>The shortest time in which everything leaves.</summary>
    private const float LeastOutTime = 1.6f, AfterCoins = 0.8f;

    /// <summary>One for each star, ever higher.</summary>
    [Names<SoundClip>]
    private static readonly string[] Bells = ["star_1", "star_2", "star_3"];

    private float delayTime, goldFlyTime;
    private bool mayClick, isComplete;

    public required Reward Brought { get; set; }
    public required RectTransform[] Stars { get; init; }
    public required TextEffectVictory Title { get; init; }
    public required Heroine Heroine { get; init; }
    public required Icon Goblet { get; init; }
    public required CurrencyPill CoinPill { get; init; }
    public required CurrencyPill GemPill { get; init; }
    public required Label LabelCoinReward { get; init; }
    public required Label LabelGemReward { get; init; }
    public required RectTransform CoinIcon { get; init; }
    public required RectTransform GemIcon { get; init; }
    public required SceneObject continueWord { get; init; }
    public required StoryPerson Friend { get; init; }

    public UIRewardState curState { get; private set; }
    public int coinReward { get; private set; }
    public int gemReward { get; private set; }

    /// <summary>What an advert would add: as much again, or two or three times that.</summary>
    public int bonusCoins { get; private set; }
    public int bonusGems { get; private set; }

    private static UserModel? User => UserModel.Current;

    /// <summary>Shows it in place of the board.</summary>
    public static void Show(Reward reward)
    {
        LevelController.current?.ClearBoard();
        PopupPanelManager.Show<UILevelReward>(reward);
    }

    /// <summary>So many different whole numbers in any order: <paramref name="min"/> may be among them, <paramref name="max"/> not.</summary>
    public static List<int> GenerateRandom(int count, int min, int max)
    {
        if (min >= max || count < 0 || (max - min > 0 && count > max - min))
            throw new ArgumentException($"Range {min} to {max} ({max - min} values), or count {count} is illegal");
        var drawn = new HashSet<int>();
        for (var i = max - count; i < max; i++)
            if (!drawn.Add(RandomSource.Range(min, i + 1))) drawn.Add(i);
        var numbers = drawn.ToList();
        numbers.RandomShuffle();
        return numbers;
    }

    /// <summary>An advert has been watched: the bonus is the player's at once.</summary>
    public void PowerReward()
    {
        if (bonusCoins + bonusGems == 0) return;
        User?.AddCash(bonusCoins, TrackGotSource.VideoAds);
        PlayerData.current?.AddGem(bonusGems, nameof(UILevelReward));
        JxCore.EventManager.ExecuteEvent("LEVEL_WIN_GOT_COIN_AD", bonusCoins);
        (coinReward, gemReward) = (coinReward + bonusCoins, gemReward + bonusGems);
        (bonusCoins, bonusGems) = (0, 0);
        (LabelCoinReward.Text, LabelGemReward.Text) = ($"{coinReward}", $"{gemReward}");
    }

    public override bool CanEscape()
    {
        OnClick();
        return false;
    }

    /// <summary>A touch anywhere sends the rewards off.</summary>
    public void OnClick()
    {
        if (!mayClick || curState is not (UIRewardState.ScreenStill or UIRewardState.ScreenStillBonus)) return;
        ShowContinueText(false);
        goldFlyTime = StartGoldFly();
        if (curState is UIRewardState.ScreenStill) StartStarFly();
        curState++;
    }

    protected override PopupEffectType GetEffectTypeByWayType(PopupPanelWayType way) => PopupEffectType.NONE;

    protected override void OnShowEffectStart()
    {
        if (Info.data is Reward reward) Brought = reward;
        (coinReward, gemReward) = (Brought.Coins, Brought.Gems);
        var times = RandomSource.Range(0, 100) switch { < 41 => 1, < 71 => 2, _ => 3 };
        (bonusCoins, bonusGems) = (times * coinReward, times * gemReward);
        (LabelCoinReward.Text, LabelGemReward.Text) = ($"{coinReward}", $"{gemReward}");
        if (PlayerData.current is { } player)
            (CoinPill.Value, GemPill.Value) = (Math.Max(0, player.cointCount - coinReward), Math.Max(0, player.gemCount - gemReward));
        ShowContinueText(false);
        ShowPoints(User?.treasurePoint ?? 0);
        if (!Brought.IsBonusLevel) TakePoint();
        curState = Brought.IsBonusLevel ? UIRewardState.ScreenInBonus : UIRewardState.ScreenIn;
        base.OnShowEffectStart();
        StartRoutine(Arrive());
        CallLater(() => mayClick = true, ClickDelay);
    }

    protected override void OnFrame()
    {
        if (curState is not (UIRewardState.ScreenOut or UIRewardState.ScreenOutBonus) || isComplete || isChestOpen) return;
        delayTime += Clock.Delta;
        if (delayTime <= MathF.Max(goldFlyTime + AfterCoins, LeastOutTime)) return;
        isComplete = true;
        Close();
    }

    protected override void OnHideEffectDone()
    {
        var queue = Brought.Queue;
        base.OnHideEffectDone();
        queue?.FinishOnePanel();
    }

    /// <summary>Stars land one by one, then the word, and the goblet runs over.</summary>
    private IEnumerator Arrive()
    {
        foreach (var star in Stars) star.LocalScale = Vector3.Zero;
        yield return Wait.Seconds(StarStep);
        for (var i = 0; i < Stars.Length; i++)
        {
            Stars[i].LocalScale = new(2.2f, 2.2f, 1);
            Tween.Scale(Stars[i], 1, StarStep).Ease(Ease.InQuad).Then(Nod);
            Sounds.Play(Bells[i]);
            yield return Wait.Seconds(StarStep);
        }
        Friend.Mood = "happy";
        Heroine.Play("wave");
        Title.Play(Texts.Of("win-1"));
        for (var filled = 1; filled <= 3; filled++)
        {
            Goblet.Image.Sprite = Resources.Picture($"grid/goblet-{filled}");
            Goblet.Rect.LocalScale = new(1.08f, 0.94f, 1);
            yield return Tween.Scale(Goblet.Rect, 1, StarStep).Ease(Ease.OutBack);
        }
        Foam();
        curState++;
        if (curState is UIRewardState.ScreenStill) CallLater(() => StartRoutine(TreasureIterator()), ChestDelay);
        CallLater(() => ShowContinueText(true), HintDelay);
    }

    /// <summary>The screen gives way a little below each star.</summary>
    private void Nod()
    {
        Tween.KillOf(mainContent, toEnd: true);
        Tween.MoveLocalY(mainContent, mainContent.LocalPosition.Y - 6, 0.05f).Loop(2, backAndForth: true);
    }

    private void ShowContinueText(bool shown) => continueWord.Active = shown && curState is UIRewardState.ScreenStill or UIRewardState.ScreenStillBonus;

    /// <summary>What a level has brought, and who goes on behind the screen.</summary>
    public sealed record Reward(int Coins, int Gems, RewardPanelController? Queue = null)
    {
        /// <summary>No star and no point for the chest.</summary>
        public bool IsBonusLevel { get; init; }
    }
}
