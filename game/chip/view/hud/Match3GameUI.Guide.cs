using Match3;

namespace Velvet.ChipCore;

/// <summary>While a booster is aimed, a guide stands where the goals are, and what lies behind the board is dark.</summary>
public sealed partial class Match3GameUI
{
    private const float Darkness = 0.65f;

    public required BoosterGuideView boosterGuideView { get; init; }
    public required SpriteRenderer Shade { get; init; }

    public void OnBoosterSelected() => Tween.Fade(Shade, Darkness, SlideTime);
    public void OnBoosterDeselected() => Tween.Fade(Shade, 0, SlideTime);

    public void BoosterGuideShow(int booster)
    {
        boosterGuideView.Show(booster);
        progressInfoViewSnap.Hide(SlideTime, doKill: true);
        currencyUI.Hide(false, false, false, false);
    }

    public void BoosterGuideHide()
    {
        boosterGuideView.Hide();
        progressInfoViewSnap.Show(SlideTime, doKill: true);
        currencyUI.Show(showMoreGem: true, showMoreCoin: true);
    }
}
