/*
 * Checks how wins lead along the stage map, what a visit there does to the player's own data, and
 * how trucks are joined, carried and kept in the car port. The tests of wins need no scene: they
 * put a StageWay over a GameData from At. The others build the map with Open and step the world,
 * then read the managers' shared instances. Loading the map again rebuilds it, so the port is
 * fetched anew afterwards; loading "elsewhere" ends the visit.
 */
using Velvet.BoardCore;
using Velvet.Developer;

namespace Velvet.Tests.Board;

/// <summary>The stage map with its car port, and who walks there.</summary>
public sealed class StageMapTests : GameTest
{
    private static GameData At(int part, int stage, int stars) => new() { CurrentPart = part, CurrentStage = stage, MyStar = stars };

    /// <summary>
    /// Both scenes stay registered, so a test can load the map again and get the same screen, or
    /// leave it for the empty scene.
    /// </summary>
    private static void Open(GAMESTATE screen)
    {
        Scenes.Register(StageMap.SceneName, () => StageMap.Build(screen));
        Scenes.Register("elsewhere", static () => { });
        Scenes.Load(StageMap.SceneName);
        Steps(10);
    }

    /// <summary>
    /// The new stars count at the gate behind stage 24: 46 + 3 = 49 keeps the player there, 47 + 3
    /// = 50 lets him on to 25.
    /// </summary>
    [Theory]
    [InlineData(0, 17, 45, 18)]
    [InlineData(0, 24, 46, 24)]
    [InlineData(0, 24, 47, 25)]
    [InlineData(1, 5, 90, 30)]
    [InlineData(7, 3, 90, 30)]
    public void AWinLeadsOnIfTheGateLetsIn(int part, int stage, int stars, int then)
    {
        var data = At(part, stage, stars);
        var way = new StageWay(data);
        way.Win(way.TotalnowStage, 3);
        Assert.Equal((then, stars + 3), (way.TotalnowStage, data.MyStar));
    }

    /// <summary>
    /// The wins bring 1, then 2 more, then no stars, since two are fewer than the best of three.
    /// Gold and the step to stage 10 come once.
    /// </summary>
    [Fact]
    public void AStageGivesItsGoldOnceAndOnlyItsNewStars()
    {
        var data = At(0, 9, 0);
        var way = new StageWay(data);
        way.Win(9, 1);
        way.Win(9, 3);
        way.Win(9, 2);
        Assert.Equal((50, 3, 3, 10), (data.MyGold, data.MyStar, way.StarsOf(9), way.TotalnowStage));
    }

    [Fact]
    public void AVisitToTheStageMapLeavesThePlayerAsBefore()
    {
        var player = PlayerData.current = new() { cointCount = 7 };
        SecurityPlayerPrefs.SetInt("MyGold", 12);
        Open(GAMESTATE.WorldMap);
        Assert.NotSame(player, PlayerData.current);
        // Hands over a finished stage, which the map shows in a GameResultPop when it is loaded
        // again.
        StageVisitor.Current!.Played = new(17, 3, Score: 5000);
        Scenes.Load(StageMap.SceneName);
        Steps(20);
        World.First<GameResultPop>()!.BackButtonClick();
        Steps(300);
        Assert.Equal((48, 18, true), (GameManager.Instance.m_GameData.MyStar, GameManager.Instance.m_GameData.CurrentStage, GameManager.Instance.m_isTouch));
        Scenes.Load("elsewhere");
        Steps(10);
        Assert.Same(player, PlayerData.current);
        // The gold saved before the visit must still be 12, whatever was won on the map.
        Assert.Equal((12, 7, null), (SecurityPlayerPrefs.GetInt("MyGold", 0), player.cointCount, StageVisitor.Current));
        Assert.Empty(Errors);
    }

    [Fact]
    public void TwoEqualTrucksBecomeABetterOneThatIsKept()
    {
        Open(GAMESTATE.CarPort);
        var port = CarPortManager.Instance;
        // The better truck stands in the second one's place, and the first place becomes free for
        // the truck added next.
        port.FoodTruckCombine(port.m_MyFoodTruckList[1], port.m_MyFoodTruckList[4]);
        port.AddFoodTruck(1);
        Scenes.Load(StageMap.SceneName);
        Steps(10);
        Assert.Equal([3, 1, 4, 0, 3, 1], CarPortManager.Instance.m_MyFoodTruckList.Select(static truck => truck.m_Item?.grade ?? 0));
        // A truck without a place waits until two become one.
        port = CarPortManager.Instance;
        port.AddFoodTruck(1);
        // Places 1 and 5 both hold grade 1. Place 5 becomes grade 2, and the waiting truck moves
        // into place 1.
        port.FoodTruckCombine(port.m_MyFoodTruckList[1], port.m_MyFoodTruckList[5]);
        Assert.Equal([3, 1, 4, 0, 3, 2], port.m_MyFoodTruckList.Select(static truck => truck.m_Item?.grade ?? 0));
        // The last place opens far on the way.
        (GameManager.Instance.m_GameData.CurrentPart, GameManager.Instance.m_GameData.CurrentStage) = (1, 4);
        port.AddFoodTruck(5);
        Assert.Equal(5, port.m_MyFoodTruckList[CarPortManager.LockedPlace].m_Item?.grade);
        Scenes.Load("elsewhere");
        Steps(10);
    }

    [Fact]
    public void ATouchOnTheGroundSendsWhatIsCarriedHome()
    {
        Open(GAMESTATE.CarPort);
        var port = CarPortManager.Instance;
        var grades = Grades();
        var carried = port.m_MyFoodTruckList[0];
        carried.OnDragBegin(new());
        Assert.True(port.Cursor.Owner.Active);
        World.First<BGManager>()!.OnClick(new());
        // The click has already ended the carrying, so this late end of the drag must change
        // nothing.
        carried.OnDragEnd(new());
        Assert.Equal((false, false, true), (port.Cursor.Owner.Active, carried.m_isFoodTruckMove, carried.m_sprIcon.Item.Active));
        Assert.Equal(grades, Grades());

        // Reads the list anew at each call; an empty place gives null.
        List<int?> Grades() => [.. port.m_MyFoodTruckList.Select(static truck => truck.m_Item?.grade)];
    }

    [Fact]
    public void TheCursorStaysWithinThePort()
    {
        // Each axis is held by itself: x is raised from 0 to 0.15 and y lowered from 1 to 0.73.
        Assert.Equal(new Vector2(0.15f, 0.73f), CursorManager.Hold(new(0, 1)));
        Assert.Equal(new Vector2(0.5f, 0.2f), CursorManager.Hold(new(0.5f, -1)));
    }
}
