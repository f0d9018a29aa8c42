/*
 * Builds the card of one day of the daily bonus and switches it between its three states. The
 * constructor lays several backgrounds on top of each other, then the day's name, the pictures and
 * the tick; SetAsCurrent, SetAsNext and SetAsClaimed pass the wanted ones to ShowOnly, which turns
 * off the rest. PopupDailyBonus chooses the state, and calls Stamp when today's bonus is taken.
 * The last day differs throughout: it has a wide card, a heap of its own and a large golden
 * number.
 */
using Popup;
using Velvet.Popups;
using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

/// <summary>The card of one day: what it gives, and whether that was taken, is there now or is still to come.</summary>
public sealed class UIDailyBonusPack : Part
{
    /// <summary>Pictures beside each other on a card; what is given in large numbers lies there as a heap.</summary>
    private static readonly (float X, float Y, float Size)[] One = [(0, 0, 132)], Two = [(-62, 0, 118), (62, 0, 118)];
    private static readonly (float X, float Y, float Size)[] Three = [(-50, -6, 100), (50, -6, 100), (0, 0, 116)];
    /// <summary>
    /// Listed from back to front: the two in front come last, lower and larger, and cover the
    /// others in part.
    /// </summary>
    private static readonly (float X, float Y, float Size)[] Five = [(-64, 12, 88), (64, 12, 88), (0, 28, 92), (-36, -16, 100), (36, -16, 100)];
    private static readonly (float X, float Y, float Size)[] Treasure = [(-120, -14, 110), (120, -14, 110), (-64, 10, 124), (64, 10, 124), (0, 0, 164)];

    private readonly Caption dayText;
    /// <summary>
    /// Lies on the pictures and counts only, so a taken day dims these while its name and tick stay
    /// clear.
    /// </summary>
    private readonly FadeGroup fading = new();

    /// <param name="day">From 0.</param>
    /// <param name="place">The last day's card is the widest.</param>
    public UIDailyBonusPack(int day, RectTransform place) : base($"Day {day + 1}", place)
    {
        var isLast = day == DailyBonusUtility.Days.Count - 1;
        var (width, height) = (place.Width, place.Height);
        comingSoonObject = new Panel("Coming", isLast ? "daily/last-day" : "kit/tile-lilac", new RectTransform().Fill());
        selectedObject = new SceneObject("Today", new RectTransform().Fill())
        {
            new Panel("Card", "kit/tile-yellow", new RectTransform().Fill()),
            new SceneObject("Light", new RectTransform().Fill(14, 20, 14, 14))
            {
                new ClipArea(),
                new SceneObject("Rays", At(0, 0, 1.5f * width, 1.5f * width))
                {
                    new Image { Sprite = Resources.Picture("effects/rays"), Color = Color.Hex("FFF6C8B0"), TakesTouches = false },
                    new Turning { Speed = 14 },
                },
            },
        };
        claimedObject = new SceneObject("Taken", new RectTransform().Fill())
        {
            new Tick("Tick", Pinned(Alignment.LowerRight, 16, -16, 82, 82)),
        };
        // The last day's card stays what it is.
        if (!isLast)
        {
            // Past and present card each need a band of their own. On the last day pastObject
            // stays null.
            pastObject = new Panel("Past", "kit/row", new RectTransform().Fill()) { NewBand(width) };
            selectedObject.Add(NewBand(width));
        }
        dayText = new("Day", new TextLook(true, isLast ? 62 : 40, Color.White) { Lip = 4, LipColor = Tint.Purple.Lip() },
            isLast ? Pinned(Alignment.MiddleLeft, 36, 0, 210, 90) : Pinned(Alignment.UpperCenter, 0, -12, width - 30, 54));
        var things = NewThings(day, isLast);
        things.Add(fading);
        // The order is that of the layers: backgrounds first, then name and pictures. OfType drops
        // the null that pastObject is on the last day.
        foreach (var thing in new[] { comingSoonObject, pastObject, selectedObject, dayText, things }.OfType<SceneObject>()) Add(thing);
        var gold = Pinned(Alignment.MiddleRight, -40, 0, 220, 130);
        // Stands outside the pictures, so it does not fade with them; NewThings leaves out the
        // count for this day.
        if (isLast) Add(new Sticker("Count", Sticker.Gold, 100, gold, StringUtil.FormatNum(DailyBonusUtility.Days[day].Rewards[0].Count)));
        // Added last, so that the tick lies over the pictures and the golden number.
        Add(claimedObject);
    }

    public SceneObject selectedObject { get; }

    /// <summary>The card below what was taken.</summary>
    public SceneObject? pastObject { get; }
    public SceneObject claimedObject { get; }
    public SceneObject comingSoonObject { get; }

    /// <param name="day">From 1.</param>
    public void SetDay(int day) => dayText.Key = ("daily.day", day);

    public void SetAsCurrent() => ShowOnly(selectedObject);
    public void SetAsNext() => ShowOnly(comingSoonObject);
    /// <summary>
    /// Two at once, the tick and a background. The last day has no past card and keeps its usual
    /// one.
    /// </summary>
    public void SetAsClaimed() => ShowOnly(claimedObject, pastObject ?? comingSoonObject);

    /// <summary>The tick lands on the card, which shakes.</summary>
    public void Stamp()
    {
        // Makes the tick visible before it shrinks from 1.4 to its own size.
        SetAsClaimed();
        PopupAnimationUtility.AnimateScale(claimedObject.Transform, Ease.OutBack, 1.4f, 1, 0.3f);
    }

    private void ShowOnly(params SceneObject[] shown)
    {
        // Sets each look on or off, so nothing of the former state remains, whichever it was.
        foreach (var look in new[] { selectedObject, comingSoonObject, pastObject, claimedObject }.OfType<SceneObject>()) look.Active = shown.Contains(look);
        // Reads the state that the loop has just set, so it must come after it.
        fading.Alpha = claimedObject.Active ? 0.7f : 1;
    }

    /// <summary>The day's name can be read on it, whatever the colour of the card.</summary>
    private static Panel NewBand(float width) => new("Band", "kit/label", Pinned(Alignment.UpperCenter, 0, -12, width - 60, 56));

    private static SceneObject NewThings(int day, bool isLast)
    {
        var rewards = DailyBonusUtility.Days[day].Rewards;
        var things = new SceneObject("Things", At(0, isLast ? 4 : -12, 0, 0));
        // The first match counts: the last day, then two rewards, then kind and amount. So 300
        // coins lie as Three, 1000 as Five, 10 gems as One; exactly 500 coins would still be
        // Three.
        var places = isLast ? Treasure : rewards.Count == 2 ? Two : rewards[0] switch
        {
            (RewardType.CurrencyCoin, > 500) => Five,
            (RewardType.CurrencyCoin, _) => Three,
            _ => One,
        };
        foreach (var (i, (x, y, size)) in places.Index())
            things.Add(RewardSpriteTable.NewPicture("Thing", rewards[i % rewards.Count].Type, At(x, y, size, size)));
        if (isLast) return things;
        foreach (var (i, reward) in rewards.Index())
        {
            // With two rewards each count stands below its own picture, smaller and narrower; a
            // single one is centred below the heap. The index must stay within places, so a day
            // with more rewards needs a layout with as many places.
            var (x, size, width) = rewards.Count > 1 ? (places[i].X, 36, 108) : (0, 56, 240);
            things.Add(RewardSpriteTable.NewCount(reward.Type, reward.Count, size, At(x, -76, width, 70)));
        }
        return things;
    }
}
