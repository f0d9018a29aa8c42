using Velvet.Adverts;

namespace Velvet.Levels;

/// <summary>
/// An advert lies below a level while the player may play. What stands at the lower edge keeps its place free from the curtain on, so that nothing jumps.
/// </summary>
public sealed class LevelBanner : Component
{
    public const float Rise = 102;

    private const float RiseTime = 0.3f;

    private readonly List<RectTransform> above = [];
    private bool isWanted;

    /// <summary>What stands where the banner comes.</summary>
    public required List<RectTransform> Above
    {
        get => above;
        init
        {
            above = value;
            if (IsRaised = AdvertisementManager.HasBanners) Raise(Rise);
        }
    }

    /// <summary>There is room for a banner, whether or not one is there.</summary>
    public bool IsRaised { get; private set; }

    protected override void OnFrame()
    {
        if (AdvertisementManager.Instance is not { } adverts) return;
        if (!IsRaised && AdvertisementManager.HasBanners) RaiseLate();
        var isFree = IsRaised && LevelEngines.Current is { MayPause: true, IsTeaching: false } && !Attention.IsElsewhere && World.First<FirstSight>() is not { IsShown: true };
        if (isWanted == isFree) return;
        isWanted = isFree;
        if (isFree) adverts.ShowBannerAd();
        else adverts.HideBannerAd();
    }

    protected override void OnDestroyed()
    {
        if (isWanted) AdvertisementManager.Instance?.HideBannerAd();
    }

    /// <summary>The maker's values have come after the level had begun.</summary>
    private void RaiseLate()
    {
        IsRaised = true;
        var height = 0f;
        Tween.To(() => height, value => Raise(-height + (height = value)), Rise, RiseTime).Ease(Ease.OutQuad).On(this);
    }

    private void Raise(float way)
    {
        foreach (var part in above) part.AnchoredPosition += new Vector2(0, way);
    }
}
