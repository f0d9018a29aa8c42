/*
 * Puts together a tappable balloon: picture, touch handling, gift with its count, and a film
 * badge. It only builds and never moves itself. The caller passes the place and what a tap does,
 * then fills in the gift and its number.
 */
using static VelvetEngine.RectTransform;

namespace Velvet.Levels;

/// <summary>A hot-air balloon that brings a gift for an advert. A component beside the picture flies it.</summary>
public sealed class GiftBalloon : Part
{
    public GiftBalloon(RectTransform place, Action clicked) : base("Balloon", place)
    {
        Gift = new("Gift", "icons/coin", Pinned(Alignment.UpperCenter, 0, -18, 88, 88));
        Count = new("Count", new(true, 52, Palette.Berry), Pinned(Alignment.UpperCenter, 0, -92, 158, 56));
        (Count.Label.OutlineColor, Count.Label.OutlineWidth) = (Color.White, 6);
        Add(new Image { Sprite = Resources.Picture("board/balloon"), KeepsAspect = true });
        Add(new TapButton { Clicked = { clicked } });
        Add(new TouchFeel());
        Add(Gift);
        Add(Count);
        Add(new Icon("Advert", "kit/badge-purple", Pinned(Alignment.UpperRight, 10, 6, 60, 60))
        {
            new Icon("Film", "icons/film", new RectTransform().Fill(13, 13, 13, 13)),
        });
    }

    /// <summary>
    /// Open to the owner, who may change the picture: a coin is only the beginning.
    /// </summary>
    public Icon Gift { get; }
    public Caption Count { get; }
}
