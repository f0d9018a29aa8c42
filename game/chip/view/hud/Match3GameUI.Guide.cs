namespace Velvet.ChipCore;

/// <summary>While a booster is aimed, a guide stands where the goals are, and what lies behind the board is dark.</summary>
public sealed partial class Match3GameUI
{
    private const float Darkness = 0.65f;

    public required BoosterGuide Guide { get; init; }
    public required SpriteRenderer Shade { get; init; }

    public void BoosterGuideShow(int booster)
    {
        Guide.Show(booster);
        countsPlace.Hide(SlideTime, doKill: true);
        Currencies.Hide(false, false, false, false);
        Tween.Fade(Shade, Darkness, SlideTime);
    }

    public void BoosterGuideHide()
    {
        Guide.Hide();
        countsPlace.Show(SlideTime, doKill: true);
        Currencies.Show(showMoreGem: true, showMoreCoin: true);
        Tween.Fade(Shade, 0, SlideTime);
    }
}
