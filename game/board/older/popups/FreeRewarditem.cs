using System.Globalization;
using static VelvetEngine.RectTransform;

namespace Velvet.BoardCore;

/// <summary>One of the free presents that follow each other; the one whose turn it is stands out.</summary>
public sealed class FreeRewarditem : Part
{
    private const int Gold = 0;

    /// <summary>Presents that are no gold, by their kind.</summary>
    [Names<Sprite>] private static readonly string[] Kinds = ["icons/hammer", "board/booster-cross-bomb", "icons/lightning"];

    public FreeRewarditem(int index, FreeReward row, bool isNow, RectTransform place) : base($"Present {index + 1}", place)
    {
        Add(new Ui.Panel("Card", isNow ? "kit/tile-yellow" : "kit/row", new RectTransform().Fill()));
        Add(new Caption("Number", TextLook.Number with { Size = isNow ? 64 : 44 }, Pinned(Alignment.MiddleLeft, 30, 0, 100, 100), Text(index + 1)));
        Add(new Icon("Picture", row.type == Gold ? "icons/coin" : Kinds[int.Clamp(row.kind, 0, Kinds.Length - 1)], At(0, 0, 110, 110)));
        Add(new Caption("Count", TextLook.Number, Pinned(Alignment.MiddleRight, -40, 0, 200, 100), $"+{Text(row.reward)}"));
    }

    private static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}
