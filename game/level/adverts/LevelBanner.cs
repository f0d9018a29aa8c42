using Velvet.Adverts;
using Velvet.Tutorials;

namespace Velvet.Levels;

/// <summary>
/// Shows an advert below a level while the player may play. What stands at the lower edge leaves room for it from the beginning, so that nothing jumps.
/// </summary>
public sealed class LevelBanner : Component
{
    public const float Rise = 102;

    private const float RiseTime = 0.3f;

    /// <summary>Seconds that the player must have been free to play. Between what opens a level there are shorter gaps, in which no banner flashes up.</summary>
    private const float Gap = 0.5f;

    private readonly List<RectTransform> above = [];
    private float height;
    private float freeFor;
    private bool isWanted;

    /// <summary>How large things are above a banner, where a board leaves little room. Set it before <see cref="Above"/>, which uses it.</summary>
    public float SizeAbove { get; init; } = 1;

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
        var level = LevelEngines.Current;
        var isFree = IsRaised && level is { MayPause: true, IsTeaching: false } && !Attention.IsElsewhere && World.First<FirstSight>() is not { HasNews: true };
        if (!isFree) freeFor = 0;
        // After a move that a lesson has asked for, the next step waits until the board rests.
        else if (isWanted || level!.TakesTouches) freeFor += Clock.Delta;
        if (isWanted == freeFor > Gap) return;
        isWanted = !isWanted;
        if (isWanted) adverts.ShowBannerAd();
        else adverts.HideBannerAd();
    }

    protected override void OnDestroyed()
    {
        if (isWanted) AdvertisementManager.Instance?.HideBannerAd();
    }

    /// <summary>Makes room now, since the settings that ask for banners have come only after the level had begun.</summary>
    private void RaiseLate()
    {
        IsRaised = true;
        Tween.To(() => height, Raise, Rise, RiseTime).Ease(Ease.OutQuad).On(this);
    }

    private void Raise(float to)
    {
        var size = Numbers.Lerp(1, SizeAbove, to / Rise);
        foreach (var part in above)
        {
            part.AnchoredPosition += new Vector2(0, to - height);
            if (SizeAbove < 1) part.LocalScale = new(size, size, 1);
        }
        height = to;
    }
}
