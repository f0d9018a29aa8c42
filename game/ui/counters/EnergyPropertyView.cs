using Velvet.Assets;

namespace Velvet.Ui;

/// <summary>The map's own lives. They are not shown, since those of the dress-up side count everywhere; new ones sparkle where they land.</summary>
public sealed class EnergyPropertyView : EnergyPropertyBaseView
{
    private const float SparkleTime = 1;

    public override void PlayArrivedAni()
    {
        if (AssetUtility.InstantiatePrefab("Effects/Particle/Gold/Gold_arrived") is not { } sparkle) return;
        sparkle.Transform.Position = icon.Position;
        AssetUtility.PoolDestroy(sparkle, SparkleTime);
    }

    protected override void OnCreate()
    {
        if (icon.Parent is { } pill) pill.Owner.Active = false;
        base.OnCreate();
    }
}
