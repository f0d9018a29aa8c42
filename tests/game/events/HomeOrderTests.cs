using Velvet.Home;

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

    private static void AreUnique<T>(IEnumerable<T> places)
    {
        var all = places.ToArray();
        Assert.NotEmpty(all);
        Assert.Distinct(all);
    }
}
