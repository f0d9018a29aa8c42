using Velvet.Home;
using Velvet.HomeMap;

namespace Velvet.Tests.Events;

/// <summary>What several rooms bring home stands and speaks in an order of its own, wherever its files lie.</summary>
public sealed class HomeOrderTests : GameTest
{
    [Fact]
    public void NothingAtHomeLeavesItsOrderToItsFile()
    {
        var buttons = HomeEvent.All.Select(static row => row.Button).OfType<HomeButton>().Distinct().ToArray();
        AreUnique(buttons.Select(static button => (button.IsLeft, button.Place)));
        AreUnique(buttons.Select(static button => button.Rank));
        AreUnique(HomeEvent.All.Select(static row => row.Greeting?.Rank).OfType<int>());
        AreUnique(HomeEvent.All.Select(static row => row.News?.Order).OfType<int>());
        AreUnique(ActivityFace.All.Select(static face => (face.IsLeft, face.Place)));
    }

    /// <summary>On a Friday at the end of a month in winter, for somebody who has bought nothing.</summary>
    /// <param name="isOnMap">False in the dressing room.</param>
    /// <param name="edge">How high the button below them reaches, which adverts lift in the dressing room.</param>
    [Theory]
    [InlineData(false, 578)]
    [InlineData(true, 450)]
    public void NothingCoversAButtonWhenEverythingRuns(bool isOnMap, float edge)
    {
        WallClock.Set(new(2026, 12, 25, 10, 0, 0));
        PlayerData.current = new() { match3Data = { level = 386 }, piggyBankData = { gemCount = 80 } };
        var screen = new SceneObject("Screen", new RectTransform()) { new Canvas() };
        var column = isOnMap ? null : new HomeEventColumn("Right cards", isLeft: false);
        if (column is null) MapButtons.AddTo(screen, MapType.House);
        else screen.Add(column.Item);
        Steps(60);
        if (isOnMap) screen.Find("Right cards/More")!.Get<Button>()!.Clicked.Call();
        Steps(60);

        var buttons = HomeEvent.All.Select(static row => row.Button).OfType<HomeButton>().Where(static look => !look.IsLeft).Distinct()
            .Select(look => screen.Find($"Right cards/{look.Name}")).OfType<SceneObject>().Where(static button => button.Active).ToArray();
        Assert.Equal(10, buttons.Length);
        var places = buttons.Select(static button => ScreenPlace.InPixels((RectTransform)button.Transform)).OrderByDescending(static place => place.Y).ToArray();
        foreach (var (above, below) in places.Zip(places.Skip(1))) Assert.False(above.Overlaps(below));
        Assert.True(places[^1].Y > edge);
    }

    private static void AreUnique<T>(IEnumerable<T> places)
    {
        var all = places.ToArray();
        Assert.NotEmpty(all);
        Assert.Distinct(all);
    }
}
