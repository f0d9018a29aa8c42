/*
 * Shows the kind and amount of a prize, counts the amount up to a multiple, and sends a copy of
 * the picture flying off the card. CountTo keeps the multiplier that Fly uses, so it has to be
 * called first if the larger amount is to fly. Without it the plain count flies.
 */
using Popup;
using Velvet.Popups;
using static VelvetEngine.RectTransform;

namespace Dressup;

/// <summary>A golden card with one thing that a chapter brings.</summary>
public sealed class ChapterPrize : Part
{
    private readonly RewardType type;
    private readonly int count;
    private readonly SceneObject picture;
    private readonly Sticker number = new("Count", Color.White, 66, At(76, 6, 176, 110));
    private int multiplier = 1;

    public ChapterPrize(RewardType type, int count, float x, float y) : base($"{type}", Pinned(Alignment.LowerCenter, x, y, 370, 196))
    {
        (this.type, this.count) = (type, count);
        picture = RewardSpriteTable.NewPicture("Picture", type, At(-88, 6, 160, 160));
        Add(new SceneObject("Card", new RectTransform().Fill()) { new Image { Sprite = Resources.Picture("kit/tile-yellow"), TakesTouches = false } });
        Add(picture);
        Add(number);
        Tell(count);
    }

    public void CountTo(int times, float seconds)
    {
        // Set at once, so Fly takes the full amount even while the number still climbs.
        multiplier = times;
        // For 500 and 3 times, halfway gives 500 * (1 + 0.5 * 2) = 1000 and the end 1500;
        // fractions are cut off.
        Tween.Run(seconds, way => Tell((int)(count * (1 + way * (times - 1))))).On(number.Item.Transform);
    }

    /// <summary>Leaves the card for its counter, over everything else.</summary>
    public void Fly()
    {
        if (PopupSystem.Instance is not { } popups) return;
        var item = new RewardItemController(type, multiplier * count);
        popups.addOnTransform.Owner.Add(item.Item);
        // Set once the item is in its new parent, so that it starts where the card shows its
        // picture.
        item.Transform.Position = picture.Transform.Position;
        item.SetAsCollectedMode();
        if (type is not RewardType.CurrencyStaminaInf)
        {
            item.CollectWithoutTarget();
            return;
        }
        item.CompleteAction = static () => EventDispatcher<GlobalEventId>.Instance.NotifyEvent(GlobalEventId.StaminaChange, null);
        var screen = popups.addOnTransform;
        // Counted from the middle of the screen, 90 in from the left and 86 down from the top:
        // 1000 by 2000 gives (-410, 914).
        item.CollectWithTarget(screen.PointToWorld(new(90 - screen.Width / 2, screen.Height / 2 - 86)));
    }

    /// <summary>Minutes stay minutes, so that what grows is seen to grow.</summary>
    private void Tell(int amount)
    {
        // Endless prizes are counted in seconds: 1800 shows as 30 minutes, and a part of a minute
        // is dropped.
        if (type.IsEndless()) number.Key = ("timeDisplay.minutes", amount / 60);
        else number.Text = $"x{amount}";
    }
}
