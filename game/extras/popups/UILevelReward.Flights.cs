namespace Velvet.Extras;

/// <summary>Coins, gems and the star leave for their counters.</summary>
public sealed partial class UILevelReward
{
    /// <summary>So many coins fly as one.</summary>
    private const int CoinsOfOne = 30;

    /// <summary>How many coins fly for a reward that is smaller than that.</summary>
    private const int FewCoins = 4;

    private const float FlyStep = 0.1f, FlyTime = 0.8f;

    /// <summary>The seconds that all flights take.</summary>
    private float StartGoldFly()
    {
        var isMuch = coinReward >= CoinsOfOne;
        var count = isMuch ? coinReward / CoinsOfOne : coinReward > 0 ? FewCoins : 0;
        var left = coinReward;
        for (var i = 0; i < count; i++)
        {
            var isLast = i == count - 1;
            CallLater(() =>
            {
                left = isLast || !isMuch ? (isMuch ? 0 : left) : left - CoinsOfOne;
                LabelCoinReward.Text = $"{left}";
                Send("icons/coin", CoinIcon, CoinPill, isLast ? coinReward : 0);
            }, i * FlyStep);
        }
        if (gemReward > 0) Send("icons/gem", GemIcon, GemPill, gemReward);
        return Math.Max(0, count - 1) * FlyStep + FlyTime;
    }

    /// <summary>The middle star goes last.</summary>
    private void StartStarFly()
    {
        var star = Stars[1];
        Tween.Scale(star, 0.4f, FlyTime).Delay(FlyTime);
        Tween.MoveAnchoredY(star, star.AnchoredPosition.Y + 700, FlyTime).Ease(Ease.InBack).Delay(FlyTime);
    }

    /// <summary>In an arc: sideways evenly, upwards ever faster.</summary>
    private void Send([Names<Sprite>] string picture, RectTransform from, CurrencyPill pill, int worth)
    {
        var flying = new Icon("Flying", picture, RectTransform.At(0, 0, 96, 96));
        Owner.Add(flying);
        flying.Rect.Position = from.Middle;
        var start = flying.Rect.AnchoredPosition;
        flying.Rect.Position = pill.Picture.Rect.Position;
        var end = flying.Rect.AnchoredPosition;
        flying.Rect.AnchoredPosition = start;
        Tween.MoveAnchoredX(flying.Rect, end.X, FlyTime).Ease(Ease.OutQuad);
        Tween.MoveAnchoredY(flying.Rect, end.Y, FlyTime).Ease(Ease.InQuad).Then(() =>
        {
            pill.Value += worth;
            Sounds.Play("coin");
            World.Destroy(flying.Item);
        });
    }
}
