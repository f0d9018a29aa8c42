namespace Velvet.GridCore;

/// <summary>The picture that the goals fill, another one from level to level, and the coins that take the place of the goals at the end.</summary>
public sealed partial class LevelTopBar
{
    /// <summary>The picture is full after so many steps.</summary>
    private const int ProgressMax = 2;

    /// <summary>The coins come once the goals have shrunk away.</summary>
    public const float GoalsLeave = 0.25f;

    private const float CoinTime = 1;

    /// <summary>How many fly at a time: more would hide the fireworks that they come from.</summary>
    private const int MostCoins = 12;

    /// <summary>How the name of each picture begins.</summary>
    private static readonly Dictionary<LevelProgressIconType, string> Pictures = new()
    {
        [LevelProgressIconType.Compote] = "goblet",
        [LevelProgressIconType.Cup] = "cup",
        [LevelProgressIconType.MusicBox] = "music-box",
        [LevelProgressIconType.Sofa] = "sofa",
        [LevelProgressIconType.Vase] = "vase",
        [LevelProgressIconType.Compote2] = "goblet2",
        [LevelProgressIconType.Cup2] = "cup2",
        [LevelProgressIconType.Sofa2] = "sofa2",
        [LevelProgressIconType.Vase2] = "vase2",
    };

    private int curProgress;
    private int shownCash;
    private int coinsOnTheWay;
    private float coinsArrived = -CoinTime;

    /// <summary>What the end of the level pays.</summary>
    public int cashReward => LevelController.current?.cashReward ?? 0;

    /// <summary>Shows coins in place of the goals.</summary>
    public void ShowCashReward()
    {
        Tween.Scale(GoalRow, 0, GoalsLeave).Ease(Ease.InBack);
        CoinGO.Active = true;
        shownCash = cashReward;
        LabelCoinCount.Text = $"{shownCash}";
    }

    /// <summary>Whether one more coin may fly here.</summary>
    public bool AwaitCoin()
    {
        if (coinsOnTheWay == MostCoins) return false;
        coinsOnTheWay++;
        return true;
    }

    /// <summary>A coin has landed.</summary>
    public void TakeCoin(int value)
    {
        coinsOnTheWay--;
        AddCash(value);
    }

    /// <summary>Counts coins.</summary>
    public void AddCash(int value)
    {
        SoundManager_N.Instance?.GainCoins();
        if (value == 0) return;
        shownCash += value;
        LabelCoinCount.Text = $"{shownCash}";
        Tween.KillOf(CoinGraphic.Rect, toEnd: true);
        Tween.Scale(CoinGraphic.Rect, 1.15f, 0.06f).Loop(2, backAndForth: true);
        if (Clock.Now - coinsArrived < CoinTime) return;
        coinsArrived = Clock.Now;
        EffectController.current?.ShowOver("Effects/Particle/Gold/Gold_arrived", CoinGraphic.Rect, CoinTime);
    }

    public Vector3 GetCoinPos() => CoinGraphic.Rect.Position;

    /// <summary>Something flies to a goal. With each half of all goals a petal flies to what they fill, too.</summary>
    private void OnTargetsChangedInstantly(object? change)
    {
        if (!Owner.ActiveInScene || change is not TargetModelInstantChangeInfo info || GetProgress() is not { } progress || progress <= curProgress) return;
        curProgress = progress;
        EffectController.current?.ProgressIconCurveFly(ProgressIcon.Rect.Position.XY, info.flySource, OnFlyArrived, progress);
    }

    private static int? GetProgress()
    {
        var (done, asked) = (Level.targets.Sum(static goal => goal.numElim), Level.targets.Sum(static goal => goal.numReq));
        return asked > 0 ? Math.Min(done * ProgressMax / asked, ProgressMax) : null;
    }

    private void OnFlyArrived(int progress)
    {
        EffectController.current?.ShowOver("Effects/Particle/progressUI/progress_hua", ProgressIcon.Rect, 2.2f);
        ShowProgress();
        Tween.KillOf(ProgressIcon.Rect, toEnd: true);
        Tween.Scale(ProgressIcon.Rect, 1.2f, 0.12f).Then(() => Tween.Scale(ProgressIcon.Rect, 1, 0.3f).Ease(Ease.OutBack));
    }

    /// <summary>It is never quite empty, and runs over at the end.</summary>
    private void ShowProgress() =>
        ProgressIcon.Image.Sprite = Resources.Picture($"grid/{Pictures[LevelSupplyConfig.Current.GetProgressID(Level.id)]}-{curProgress + 1}");
}
