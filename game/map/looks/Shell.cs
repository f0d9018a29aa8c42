namespace Velvet.HomeMap;

/// <summary>
/// A room without its things, or the garden around the house. It is old until its area is finished; while a room is built, it has walls of its own for
/// that.
/// </summary>
public sealed class Shell(IReadOnlyDictionary<string, MapLayer> layers, string part, string area) : TaskWatcher
{
    private const float ChangeTime = 0.8f, GreenTime = 1.2f;

    /// <summary>Within the orders of a room, over all that stands in it.</summary>
    private const int AboveThings = 900;

    private LivingSprite? shown;
    private RoomState state = (RoomState)(-1);

    public bool HasSite { get; init; }
    public Sway[] Sways { get; init; } = [];

    private MapLayer Layer => layers[state == RoomState.New ? part : state == RoomState.Site && HasSite ? part + "-site" : part + "-old"];

    protected override void OnCreate()
    {
        base.OnCreate();
        Show(RoomStates.Of(area));
    }

    protected override void Refresh()
    {
        var now = RoomStates.Of(area);
        if (now != state) Change(now);
        else if (Owner.Find(BuildingSite.Name) is { } site) BuildingSite.Tidy(site, area);
    }

    private void Show(RoomState now)
    {
        state = now;
        shown = MapScenery.Add(Owner, Layer, "map-shell", Sways);
        if (HasSite && state == RoomState.Site) Owner.Add(BuildingSite.Build(area));
    }

    /// <summary>The new walls come in over the old ones, from the back of the room to its front.</summary>
    private void Change(RoomState now)
    {
        var old = shown!;
        World.Destroy(Owner.Find(BuildingSite.Name));
        Show(now);
        var next = shown!;
        old.SortingOrder--;
        if (HasSite) RoomDust.Rise(Owner, Layer, Layer.Order + AboveThings);
        Tween.Run(HasSite ? ChangeTime : GreenTime, share => next.Shown = share).On(next).Then(() => World.Destroy(old.Owner));
    }
}
