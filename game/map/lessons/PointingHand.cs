namespace Velvet.HomeMap;

/// <summary>A hand below a place, which taps at it again and again.</summary>
internal sealed class PointingHand : Component
{
    private const float Size = 150, Way = 34, Time = 0.45f;

    protected override void OnFirstFrame()
    {
        var hand = new Icon("Hand", "icons/hand-up", RectTransform.At(30, -Size / 2 - Way, Size, Size));
        Owner.Add(hand);
        Tween.MoveAnchoredY(hand.Rect, -Size / 2, Time).Ease(Ease.InOutSine).Loop(-1, backAndForth: true);
    }
}
