/*
 * Builds the ice-cream car with its queue, its ways home and its customers. AddTo makes the wait
 * points first, then the car that refers to them, and then the customers, who need the car and
 * enter its pool while they are built. Everything is added to the same ground, and the customers
 * stay switched off until the car calls them. An IcecreamVisits component gets the finished car
 * last.
 */
using Velvet.Skeletons;

namespace Velvet.HomeMap;

/// <summary>Where the ice-cream car stands in the garden, and who queues there.</summary>
public static class IcecreamStand
{
    /// <summary>
    /// Also gives the depth of the car's touch box: -6190 / 1000f is -6.19, while the customers'
    /// boxes lie at -8.4.
    /// </summary>
    private const int CarOrder = 6190;
    /// <summary>
    /// ShadowAlpha has the same value as the one to which IcecreamCarCustomer fades the shadow in.
    /// </summary>
    private const float CarSize = 0.76f, ShadowAlpha = 0.3f;

    /// <summary>
    /// The order is the order of the queue: the first place becomes WaitPoints[0], the hatch, and
    /// each later one moves up to the one before it.
    /// </summary>
    private static readonly (int X, int Y)[] Queue = [(704, 1390), (738, 1413), (772, 1436), (806, 1456)];

    private static readonly Customer[] Customers =
    [
        new("Map/People/customer-1-front", "Map/People/customer-1-back", "sb.ice.7", "sb.ice.8", "sb.ice.9"),
        new("Map/People/customer-2-front", "Map/People/customer-2-back", "sb.ice.10", "sb.ice.11", "sb.ice.12"),
        new("Map/People/customer-3-front", "Map/People/customer-3-back", "sb.ice.13", "sb.ice.14", "sb.ice.15"),
        new("Map/People/customer-4-front", "Map/People/customer-4-back"),
    ];

    public static void AddTo(SceneObject ground, PassingTalks talks)
    {
        var points = Queue.Select((place, i) => NewPoint(ground, $"Queue {i}", place)).ToList();
        var figure = MapFigure.New("Map/Life/icecream-car", "stillC");
        // Given to the car as SpeakPoint and also added beneath the car's object, so its position
        // is relative to the car.
        var speaker = new SceneObject("speakPoint", new Transform { LocalPosition = new(0.42f, 1.4f, 0) });
        var car = new IcecreamCar
        {
            WaitPoints = points,
            EndPoint1 = NewPoint(ground, "endPoint1", (470, 1392)),
            EndPoint2 = NewPoint(ground, "endPoint2", (1070, 1100)),
            WayToEnd2 = [MapPlaces.Local(872, 1404), MapPlaces.Local(905, 1290), MapPlaces.Local(1000, 1190)],
            skel = figure,
            SpeakPoint = speaker,
            Talks = talks,
        };
        ground.Add(new SceneObject("Ice-cream car")
        {
            car,
            MapFigure.Place(figure, "Figure", CarOrder, default, CarSize),
            speaker,
            new SceneObject("Touch", new Transform { LocalPosition = new(0, 0, -CarOrder / 1000f) })
            {
                new BoxCollider { Size = new(1.5f, 1.4f), Offset = new(0, 0.7f) },
            },
        });
        // NewCustomer also puts each one into the car's pool, so the car must exist by now.
        foreach (var customer in Customers) ground.Add(NewCustomer(car, customer));
        ground.Add(new SceneObject("Ice-cream visits")
        {
            new IcecreamVisits { Car = car, From = MapPlaces.Local(1060, 1064), To = MapPlaces.Local(640, 1346) },
        });
    }

    private static Transform NewPoint(SceneObject ground, string name, (int X, int Y) place)
    {
        // Customers copy and walk to the LocalPosition of these points, which fits only because
        // points and customers are children of the same ground.
        var point = new Transform { LocalPosition = MapPlaces.Local(place.X, place.Y) };
        ground.Add(new SceneObject(name, point));
        return point;
    }

    private static SceneObject NewCustomer(IcecreamCar car, Customer who)
    {
        var (front, back) = (MapFigure.New(who.Front, "idle"), MapFigure.New(who.Back, "idle"));
        // Alpha 0 keeps the shadow unseen until Init fades it in.
        var shadow = new SpriteRenderer { Sprite = Resources.Picture("effects/glow"), Color = Color.Hex("4A1B52") with { A = 0 } };
        var head = new SceneObject("Head", new Transform { LocalPosition = new(0, 1.3f, 0) });
        var customer = new IcecreamCarCustomer { Car = car, dataAsset = front, dataBeiAsset = back, Shadow = shadow, Head = head, Lines = who.Lines };
        // Needs no Reset, because a new customer is already in the Freeze state.
        car.CustomerPool.Add(customer);
        var item = new SceneObject("Customer")
        {
            customer,
            new CharactorComponent { target = shadow, FullAlpha = ShadowAlpha, Figures = [front, back] },
            new SceneObject("Shadow", new Transform { LocalScale = new(0.3f, 0.1f, 1) }) { shadow },
            MapFigure.Place(front, "SkelZheng", 0),
            MapFigure.Place(back, "SkelBei", 0),
            head,
            new SceneObject("Touch", new Transform { LocalPosition = new(0, 0, -8.4f) }) { new BoxCollider { Size = new(0.5f, 1.2f), Offset = new(0, 0.6f) } },
        };
        // Must be switched off by hand: he starts as Freeze, so SetState would return early and
        // not do it. ComeACustomer switches him on.
        item.Active = false;
        return item;
    }

    /// <summary>
    /// Left out, Lines is an empty array and not null, as for the fourth customer, who then says
    /// nothing when clicked.
    /// </summary>
    private sealed record Customer(
        [property: Names<SkeletonDataAsset>] string Front, [property: Names<SkeletonDataAsset>] string Back, [property: NamesText] params string[] Lines);
}
