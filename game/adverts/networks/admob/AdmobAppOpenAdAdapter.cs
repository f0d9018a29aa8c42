namespace Velvet.Adverts;

/// <summary>Adverts for who comes back to the game. They go stale after some hours.</summary>
public sealed class AdmobAppOpenAdAdapter() : AdmobFullScreenAdAdapter<AdmobAppOpenAdAdapter>(AdvertFormat.AppOpen)
{
    private static readonly TimeSpan FreshTime = TimeSpan.FromHours(4);

    protected override bool IsReady() => base.IsReady() && WallClock.UtcNow - loadTime < FreshTime;

    protected override string AdType() => "APP_OPEN_AD";
}
