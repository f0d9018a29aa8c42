using Velvet.App;
using static VelvetEngine.RectTransform;

namespace Velvet.HomeMap;

/// <summary>The way to the other map. It stands there from the task on that has opened it, and jumps in when that has just happened.</summary>
public sealed class MapPortal : Component
{
    public required MapType Target { get; init; }
    public required PushButton Card { get; init; }

    public static void AddTo(SceneObject screen, MapType map)
    {
        var isHouse = map == MapType.House;
        var place = Pinned(Alignment.LowerRight, -76, MapPlaces.Height - 1470 - 148, 160, 148);
        var card = new PushButton(isHouse ? "Island" : "House", ButtonLook.Side, place) { Icon = isHouse ? "icons/palm" : "map-ui/house", Sound = "beach" };
        card.Add(new Jump());
        var portal = new MapPortal { Target = isHouse ? MapType.Island : MapType.House, Card = card };
        card.Clicked.Add(portal.ChangeMap);
        screen.Add(card);
        screen.Add(new SceneObject("Portal", new RectTransform()) { portal });
    }

    public void ChangeMap()
    {
        if (MapScreen.Current is { IsAtRest: true } map) map.TravelTo(Target);
    }

    protected override void OnCreate() => Refresh();
    protected override void OnFrame() => Refresh();

    private void Refresh()
    {
        var isOpen = GameManager_N.Instance?.User?.CurrentTopMap() == MapType.Island;
        if (Card.Item.Active != isOpen) Card.Item.Active = isOpen;
    }
}
