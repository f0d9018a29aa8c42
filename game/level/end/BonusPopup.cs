using System.Collections;
using JxCore;
using Popup;
using Velvet.Popups;

namespace Velvet.Levels;

/// <summary>Shows what a win has paid: coins and a gem fly to their counters, and then it goes on.</summary>
public abstract class BonusPopup : CardPopup
{
    public const int GemsOfWin = 1;

    private const float FadeTime = 0.5f;
    private const float CoinFlyingTime = 0.5f;
    private const float CoinFlyingInterval = 0.05f;
    private const float CountTime = 1.2f;

    /// <summary>Seconds to look at the counters once the last coin has landed.</summary>
    private const float LastLook = 0.25f;
    private const float ContinueDelay = 4;
    private const int Coins = 5, MostGems = 4;

    /// <summary>What was paid in all, also while a smaller number still counts up to it.</summary>
    protected int bonusCoinCount { get; private set; }
    protected int bonusGemCount { get; private set; } = GemsOfWin;
    protected bool CanContinue { get; private set; }

    /// <summary>Seconds before anything of it is seen.</summary>
    protected virtual float Prelude => 0;

    /// <summary>Seconds until what was won comes.</summary>
    protected virtual float BonusDelay => 0.75f;

    public required CurrencyPill CoinPill { get; init; }
    public required CurrencyPill GemPill { get; init; }
    public required Bonus BonusCoin { get; init; }
    public required Bonus BonusGem { get; init; }
    public required RectTransform Sky { get; init; }
    public required FadeGroup ContinueGroup { get; init; }

    public required Filling Filling { get; init; }

    /// <summary>All that came, from left to right.</summary>
    protected virtual IEnumerable<Bonus> Bonuses => [BonusCoin, BonusGem];

    /// <summary>Called when everything has been counted, before it goes on.</summary>
    public System.Action? CloseEvent { get; set; }

    /// <summary>Told once what the win has paid.</summary>
    public virtual void SetBonusCoin(int abonusCoinCount)
    {
        bonusCoinCount = abonusCoinCount;
        BonusCoin.Number.ShowAtOnce(0);
        BonusCoin.Number.CountTo(abonusCoinCount, CountTime, Prelude + BonusDelay);
        BonusGem.Number.Value = bonusGemCount;
        if (PlayerData.current is not { } player) return;
        // Some of it may be spent already.
        CoinPill.Number.ShowAtOnce(Math.Max(player.cointCount - bonusCoinCount - (LevelEngines.Current?.CoinsToFind ?? 0), 0));
        GemPill.Number.ShowAtOnce(Math.Max(player.gemCount - bonusGemCount, 0));
    }

    /// <summary>Only once, and not before the party has begun.</summary>
    public virtual void OnPressContinue()
    {
        if (!CanContinue) return;
        CanContinue = false;
        ContinueGroup.BlocksTouches = false;
        Tween.Fade(ContinueGroup, 0, 0.2f);
        Preferences.SetInt("win_count", Preferences.GetInt("win_count") + 1);
        StartRoutine(Collect());
    }

    public override void GoBack() => OnPressContinue();

    /// <summary>A touch beside it does not collect anything.</summary>
    public override bool CanClose() => false;

    /// <summary>What comes when everything has been counted.</summary>
    protected abstract void GoOn();

    /// <summary>Brings in what was won, and after a while the way on.</summary>
    protected void ShowBonus()
    {
        foreach (var bonus in Bonuses)
        {
            PopupAnimationUtility.AnimateAlpha(bonus.Group, Ease.Linear, 0, 1, FadeTime, BonusDelay);
            PopupAnimationUtility.AnimateScale(bonus.Group.Transform, Ease.OutBack, 0.35f, 1, FadeTime, BonusDelay);
            PopupAnimationUtility.AnimateScale(bonus.Picture.Rect, Ease.OutBack, 0, 1, 1, BonusDelay);
        }
        LetContinue(ContinueDelay);
    }

    /// <summary>For some seconds the button is pale and fills with its colour, and nothing leads on.</summary>
    protected void LetContinue(float delay)
    {
        Tween.KillOf(ContinueGroup);
        Set(false);
        Filling.Begin(delay);
        Tween.Sequence().Pause(delay).On(ContinueGroup).Then(() =>
        {
            Set(true);
            PopupAnimationUtility.AnimateScale(ContinueGroup.Transform, Ease.OutBack, 0.9f, 1, 0.3f);
        });

        void Set(bool canContinue)
        {
            ContinueGroup.CanBeUsed = ContinueGroup.BlocksTouches = CanContinue = canContinue;
            Filling.Item.Active = !canContinue;
        }
    }

    /// <summary>The win has paid more: the numbers count up to it.</summary>
    protected void Raise(Pack receipt, float seconds)
    {
        foreach (var (type, count) in receipt.Rewards)
        {
            if (type is RewardType.CurrencyCoin) bonusCoinCount += count;
            else bonusGemCount += count;
        }
        BonusCoin.Number.CountTo(bonusCoinCount, seconds);
        BonusGem.Number.CountTo(bonusGemCount, seconds);
    }

    private IEnumerator Collect()
    {
        StartRoutine(Send("icons/gem", BonusGem, GemPill, bonusGemCount, int.Min(MostGems, bonusGemCount)));
        yield return Send("icons/coin", BonusCoin, CoinPill, bonusCoinCount, Coins);
        yield return Wait.Seconds(CoinFlyingTime + CoinFlyingInterval * Coins + LastLook);
        CloseEvent?.Invoke();
        GoOn();
    }

    /// <summary>Lets an amount fly to its counter in some pieces, with sparks around them.</summary>
    private IEnumerator Send([Names<Sprite>] string picture, Bonus from, CurrencyPill to, int amount, int pieces)
    {
        from.Number.CountTo(0, CoinFlyingInterval * (pieces - 1));
        AddSparks(from.Picture.Rect.Position, to.Picture);
        for (var i = 0; i < pieces; i++)
        {
            StartRoutine(Fly(picture, from, to, amount / pieces + (i == 0 ? amount % pieces : 0), isFirst: i == 0));
            yield return Wait.Seconds(CoinFlyingInterval);
        }
        from.ShowPaid();
    }

    private void AddSparks(Vector3 start, SceneObject target)
    {
        var steering = new ParticlesFollowTarget { targetTransform = target };
        var sparks = ParticleEffect.Build("fan", tint: Sticker.Gold, size: ParticleEffect.OnCanvas);
        sparks.Transform.Position = start;
        sparks.Add(steering);
        sparks.Add(new ParticleDestroyer());
        Sky.Owner.Add(sparks);
        steering.Play();
    }

    private IEnumerator Fly([Names<Sprite>] string picture, Bonus from, CurrencyPill to, int worth, bool isFirst)
    {
        var coin = new Icon("Flying", picture, new RectTransform { Size = new(130, 130) });
        Sky.Owner.Add(coin);
        var (start, end) = (from.Picture.Rect.Position, to.Picture.Rect.Position);
        var bend = new Vector3(Sky.Position.X, (start.Y + end.Y) / 2, start.Z);
        yield return Tween.Run(CoinFlyingTime, way => coin.Rect.Position = Numbers.Bezier(start, bend, end, way))
            .Ease(Ease.InOutSine).On(coin.Item);
        World.Destroy(coin.Item);
        to.Value += worth;
        PopupAnimationUtility.AnimateScale(to.Picture.Rect, Ease.OutBack, 1.3f, 1, 0.25f);
        // Coins clink one by one, gems ring together.
        if (to == CoinPill) AudioManager.Play_SFX(AudioClipId.AddCoin);
        else if (isFirst) AudioManager.Play_SFX(AudioClipId.AddGem);
    }
}
