/*
 * Lays out one bay on a result card and shows or hides its parts to suit a truck. The constructor
 * builds everything once and ends with the bay empty; after that Show alone decides what is seen,
 * and Clear is Show without a truck. The rolling truck is open to callers, who can let it roll in.
 */
using System.Globalization;
using Velvet.BoardCore;
using static VelvetEngine.RectTransform;

namespace Velvet.Developer;

/// <summary>A place for a truck on the card of a result: with the gold that it brings, or on a stand with a light behind it for a new one.</summary>
public sealed class TruckBay : Part
{
    private readonly bool hasStand;
    private readonly Caption heading;
    private readonly SceneObject gold, stand;
    private readonly Label number = (TextLook.Number with { Color = Palette.Berry, Size = 50 }).NewLabel(align: Alignment.MiddleLeft);

    public TruckBay(string name, TextKey title, float truckWidth, float lift, RectTransform place, bool hasStand = false) : base(name, place)
    {
        // Half the height of the truck, so that its lower edge meets that of the bay. The drawing
        // is 444 by 404, and 202 / 444 is about 0.455: a truck 222 wide is 202 high, and its
        // middle lies 101 above the edge. The lift is added on top.
        var height = -place.Height / 2 + truckWidth * 0.455f;
        Truck = new("Truck", At(0, height + lift, truckWidth, truckWidth));
        Add(new Ui.Panel("Ground", "kit/tray-pale", new RectTransform().Fill()));
        Add(heading = new("Heading", TextLook.Heading with { Size = 40 }, Pinned(Alignment.UpperCenter, 0, -12, place.Width - 30, 60)) { Key = title });
        stand = new("Stand", new RectTransform().Fill())
        {
            new Icon("Light", "effects/glow", At(0, 0, 330, 300)) { Image = { Color = Color.Hex("FFE27A") } },
            new Icon("Disc", "older/stand", At(0, lift + 4 - place.Height / 2, truckWidth * 0.92f, truckWidth * 0.235f)),
        };
        this.hasStand = hasStand;
        // Cuts off what reaches over the edge, such as a truck that starts its way at the left.
        // Heading and gold stay outside the window.
        Add(new SceneObject("Window", new RectTransform().Fill(8, 8, 8, 8)) { new ClipArea(), stand, Truck });
        Add(gold = new("Gold", Pinned(Alignment.LowerCenter, 20, 10, 200, 60))
        {
            new Icon("Coin", "icons/coin", Pinned(Alignment.MiddleLeft, 0, 0, 56, 56)),
            new SceneObject("Number", new RectTransform().Fill(left: 70)) { number },
        });
        // Comes last, since Show touches the heading, the stand and the gold.
        Clear();
    }

    public RollingTruck Truck { get; }

    public void Clear() => Show(null);

    /// <summary>An empty bay says nothing.</summary>
    public void Show(FoodTruckinfo? truck, int goldplus = 0)
    {
        (Truck.Item.Active, heading.Item.Active, gold.Active) = (truck is not null, truck is not null, goldplus > 0);
        stand.Active = hasStand && truck is not null;
        if (truck is not null) Truck.Grade = truck.grade;
        // Written even for no gold; "+0" is then not seen, because the gold is hidden.
        number.Text = string.Create(CultureInfo.InvariantCulture, $"+{goldplus}");
    }
}
