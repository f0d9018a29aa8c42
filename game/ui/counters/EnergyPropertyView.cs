using System.Collections;
using Velvet.App;
using Velvet.Assets;

namespace Velvet.Ui;

/// <summary>The lives of the map's player, or the rest of an unlimited time. They are those that count everywhere; new ones sparkle where they land.</summary>
public sealed class EnergyPropertyView : EnergyPropertyBaseView
{
    private const float SparkleTime = 1;

    public required Label text { get; init; }

    public override void UpdateView()
    {
        if (GameManager_N.Instance?.User?.EnergyStatus is not { } lives) return;
        var shown = lives.Energy;
        foreach (var info in DelayInfo)
            if (!info.Check()) shown -= info.Value.num;
        text.Text = lives.IsUnLimitEnergy ? UserInfo.FormatUnlimitedTime(lives.UnLimitEnergyRemainTime) : $"{Math.Max(shown, 0)}";
    }

    public override void PlayArrivedAni()
    {
        if (AssetUtility.InstantiatePrefab("Effects/Particle/Gold/Gold_arrived") is not { } sparkle) return;
        sparkle.Transform.Position = icon.Position;
        AssetUtility.PoolDestroy(sparkle, SparkleTime);
    }

    protected override void OnEnabled() => StartRoutine(Count());

    private IEnumerator Count()
    {
        while (true)
        {
            UpdateView();
            yield return Wait.Seconds(1);
        }
    }
}
