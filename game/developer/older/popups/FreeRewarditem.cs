using System.Globalization;
using Velvet.BoardCore;
using static VelvetEngine.RectTransform;

namespace Velvet.Developer;

/// <summary>One of the free presents that follow each other; the one whose turn it is stands out, with the button that gets it.</summary>
public sealed class FreeRewarditem : Part
{
    /// <summary>The type of presents that are gold.</summary>
    public const int Gold = 0;

    /// <summary>Presents that are no gold, by their kind.</summary>
    [Names<Sprite>] private static readonly string[] Kinds = ["icons/hammer", "board/booster-cross-bomb", "icons/lightning"];

    private readonly Ui.Panel card = new("Card", "kit/row", new RectTransform().Fill());
    private readonly Caption number;

    public FreeRewarditem(int index, FreeReward row, RectTransform place) : base($"Present {index + 1}", place)
    {
        Add(card);
        Add(number = new("Number", TextLook.Number, Pinned(Alignment.MiddleLeft, 30, 0, 100, 100), Text(index + 1)));
        Add(new Icon("Picture", row.type == Gold ? "icons/coin" : Kinds[int.Clamp(row.kind, 0, Kinds.Length - 1)], Pinned(Alignment.MiddleLeft, 160, 0, 110, 110)));
        Add(new Caption("Count", TextLook.Number, Pinned(Alignment.MiddleLeft, 290, 0, 160, 100), $"+{Text(row.reward)}", Alignment.MiddleLeft));
        Add(Get);
    }

    public PushButton Get { get; } = new("Get", ButtonLook.Small(Tint.Purple), Pinned(Alignment.MiddleRight, -30, 0, 290, 110)) { Icon = "kit/advert" };

    /// <param name="isNow">Its turn has come.</param>
    /// <param name="wait">How long until then; none when it can be had.</param>
    public void Show(bool isNow, string? wait)
    {
        card.Image.Sprite = Resources.Picture(isNow ? "kit/tile-yellow" : "kit/row");
        number.Label.Size = isNow ? 64 : 44;
        Get.Item.Active = isNow;
        Get.CanBeUsed = wait is null;
        if (wait is null) Get.Key = "older.free";
        else Get.Text = wait;
    }

    private static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}
