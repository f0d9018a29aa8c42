using System.Collections;
using System.Text;
using Velvet.Assets;

namespace Velvet.Ui;

/// <summary>The lives of the map's player, or the rest of an unlimited time. They are those that count everywhere; new ones sparkle where they land.</summary>
public sealed class EnergyPropertyView : EnergyPropertyBaseView
{
    private const float SparkleTime = 1;

    private readonly StringBuilder time = new();

    public required Label text { get; init; }

    /// <summary>The sign on the heart while lives are unlimited; the text tells for how long.</summary>
    public required SceneObject Endless { get; init; }

    public override void UpdateView()
    {
        if (UserModel.Current?.EnergyStatus is not { } lives) return;
        var (count, endless) = (lives.RealEnegy, lives.UnLimitEnergyRemainTime);
        foreach (var info in DelayInfo)
            if (!info.Check()) (count, endless) = (count - info.Value.num, endless - info.Value.time);
        Endless.Active = endless > 0;
        TimeUtil.ToMinuteSecond(time, endless);
        text.Text = endless > 0 ? $"{time}" : $"{Math.Max(count, 0)}";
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
