using Velvet.Activities;
using Velvet.Home;
using Velvet.Tests.App;

namespace Velvet.Tests.Events;

public sealed class WelcomeBackTests : SaveTest
{
    [Fact]
    public void WhoWasAwayForThreeDaysIsGreetedOnceWithAGift()
    {
        Model.Instance.Load();
        new SceneObject("Camera") { new Camera() }.Transform.Position = new(0, 0, -50);
        var player = PlayerData.current!;
        player.next3DaysGiftTime = DateTimeUtility.ToText(Noon.AddSeconds(1));
        Assert.False(Greeting.ShowNext(player, isOffer: false));
        player.next3DaysGiftTime = DateTimeUtility.ToText(Noon);
        Assert.True(Greeting.ShowNext(player, isOffer: false));
        Assert.False(Greeting.ShowNext(player, isOffer: false));
        Assert.Single(World.All<PopupWelcomeBack>());
        Assert.Equal((PlayerData.FirstCoins + 500, 50, 3600), (player.cointCount, player.gemCount, player.stamina.GetInfinityRemainingTime()));
        Restart();
        Model.Instance.Load();
        Assert.Equal((50, false), (PlayerData.current!.gemCount, WelcomeBackUtility.Available()));
    }
}
