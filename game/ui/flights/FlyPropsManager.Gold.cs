using System.Collections;
using System.Globalization;

namespace Velvet.Ui;

/// <summary>Gold flies as a stream of coins. Its counter counts each when it lands.</summary>
public sealed partial class FlyPropsManager
{
    private const float Interval = 0.1f;

    /// <summary>So many coins for each digit of the number.</summary>
    private const int PiecesADigit = 4;

    private const float CoinSize = 0.7f;

    /// <summary>One coin of a stream is smaller than the reward and has no number.</summary>
    private static void MakeCoin(SceneObject icon)
    {
        icon.Transform.LocalScale *= CoinSize;
        if (icon.GetBelow<Label>() is { } number) number.Owner.Active = false;
    }

    private IEnumerator FlyGold(FlyProp prop, int gold, Action? flyItemGenerateOver, Action? flyOver)
    {
        var pieces = Math.Max(1, PiecesADigit * (int)Math.Ceiling(Math.Log10(Math.Max(gold, 1))));
        var (counter, landing) = (UserInfo.Current?.goldPropertyView, 0f);
        var withheld = counter?.AddDelayInfo(0, gold, delayTimeNotSure: true);
        for (var (i, left) = (0, gold); i < pieces; i++)
        {
            var amount = i < pieces - 1 ? gold / pieces : left;
            left -= amount;
            if (prop.labelCoinReward is { } label) label.Text = left.ToString(CultureInfo.InvariantCulture);
            landing = FlyInner(prop, addDelayInfo: false, createParticle: i % 2 == 0, null, null, "");
            if (i == 0) Sounds.Play("coins", delay: landing);
            if (counter != null)
            {
                counter.AddDelayInfo(landing, amount, delayTimeNotSure: false);
                counter.RemoveDelayInfo(withheld!);
                withheld = counter.AddDelayInfo(0, left, delayTimeNotSure: true);
            }
            yield return Wait.Seconds(Interval);
        }
        if (counter != null) counter.RemoveDelayInfo(withheld!);
        flyItemGenerateOver?.Invoke();
        yield return Wait.Seconds(landing);
        flyOver?.Invoke();
    }
}
