/*
 * Checks what the tables of the home map make of finished tasks: how far a thing is built, whether
 * it is there, and which areas are open. The constructor fills the tables of tasks and things and
 * creates a user who has finished nothing. Tests then move on by calling Finish.
 */
using Velvet.HomeMap;

namespace Velvet.Tests.Home;

public sealed class MapTableTests : GameTest
{
    private readonly UserModel user;

    public MapTableTests()
    {
        TaskConfig.Current.Init(JxJSON.Deserialize("""{"A": {}, "B": {"active": ["A"]}, "C": {"active": ["B"]}}"""));
        // The active tasks come as a list of lists or as a plain list. The last row holds a number
        // and a list where other rows have something else, and reading must get past it.
        MapObjectConfig.Current.Init(JxJSON.Deserialize("""
            {
              "sofa": {"active": [["A"], ["B", ""]], "skinId": "sofa"}, "steps": {"active": ["A", "B", "C"]}, "vase": {"skinId": "vase"},
              "duck": {"special": true}, "ladder": {"show": ["A"], "hide": ["B"]}, "broken": {"active": 5, "special": []}
            }
            """));
        user = UserModel.Create(true, null, UserDataDeserializeType.Local);
    }

    /// <summary>Never a building site once it is built, whatever the player has chosen or not.</summary>
    [Theory]
    [InlineData("sofa", "", -2)]
    [InlineData("sofa", "A", -1)]
    [InlineData("sofa", "A B", 0)]
    [InlineData("steps", "A", -2)]
    [InlineData("steps", "A B C", 0)]
    [InlineData("vase", "", 0)]
    public void AThingShowsHowFarItIsBuilt(string id, string finished, int look)
    {
        Finish(finished);
        // The sofa rises by one with each of its two lists, from -2 to 0. The steps have one plain
        // list, so A alone leaves them at -2. The vase waits for no task and is built from the
        // start.
        Assert.Equal(look, MapObjectConfig.Current.GetItem(id)!.Skin(user));
    }

    [Fact]
    public void AThingIsThereWhileItsTasksOrAnEventWantIt()
    {
        var (duck, ladder) = (MapObjectConfig.Current.GetItem("duck")!, MapObjectConfig.Current.GetItem("ladder")!);
        List<string> told = [];
        EventManager.RegisterEvent<HashSet<string>>(MapObjectConfig.ITEMS_SPECIAL_ACTIVCE_COUNT_CHANGE, changed => told.Add(string.Join(' ', changed)));
        Assert.Equal((false, false), (duck.IsShow(user), ladder.IsShow(user)));
        // The unknown name is in no row, and must not turn up in the message either.
        MapObjectConfig.Current.AddItemsSpecialActiveCount("duck", "unknown");
        // A brings the ladder and B takes it away again, while the duck depends on the count of
        // events alone.
        Finish("A");
        Assert.Equal((true, true), (duck.IsShow(user), ladder.IsShow(user)));
        MapObjectConfig.Current.RemoveItemsSpecialActiveCount("duck");
        Finish("B");
        Assert.Equal((false, false), (duck.IsShow(user), ladder.IsShow(user)));
        // One message for the adding and one for the removing.
        Assert.Equal(["duck", "duck"], told);
    }

    [Fact]
    public void AreasOpenInTheirOrder()
    {
        var areas = AreaConfig.Current;
        areas.Init(JxJSON.Deserialize("""
            {
              "attic": {"order": 3, "active": "B", "finish": ["C"], "mapType": "House"}, "hall": {"order": 1, "finish": ["C"], "mapType": "House"},
              "twin": {"order": 3, "mapType": "House"}, "pier": {"order": 2, "active": "PendingEditing", "mapType": "Island"}
            }
            """));
        // Attic and twin share order 3 and keep their order in the table.
        Assert.Equal(["hall", "pier", "attic", "twin"], areas.items.Select(static area => area.id));
        // The first area of each map type is its entrance: hall for House and pier for Island.
        Assert.Equal(
            (true, true, false),
            (areas.IsEntrance(areas.GetItem("hall")!), areas.IsEntrance(areas.GetItem("pier")!), areas.IsEntrance(areas.GetItem("attic")!)));
        // The hall counts as finished although C is still open. The attic has the same finish list
        // and does not, even once it is active.
        Assert.Equal((true, true), (areas.GetItem("hall")!.IsActive(user), areas.GetItem("hall")!.IsFinished(user)));
        Assert.Equal((false, false), (areas.GetItem("attic")!.IsActive(user), areas.GetItem("pier")!.IsActive(user)));
        Finish("A");
        Assert.Equal((true, false), (areas.GetItem("attic")!.IsActive(user), areas.GetItem("attic")!.IsFinished(user)));
    }

    /// <summary>
    /// Finishes the tasks in the order given, with their events. An empty text finishes none.
    /// </summary>
    private void Finish(string tasks)
    {
        foreach (var task in tasks.Split(' ', System.StringSplitOptions.RemoveEmptyEntries)) user.GetTaskInfo(task).SetStatus(TaskStatus.Finish, triggerEvent: true);
    }
}
