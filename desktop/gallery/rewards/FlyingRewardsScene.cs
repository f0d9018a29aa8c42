/*
 * Builds a gallery page whose buttons send rewards flying. Build sets up camera, backdrop, pools
 * and a trial player, then adds the player bar and the buttons to one screen. After that the click
 * handlers do the work, each holding the icon or coin controller made with its button. Giver also
 * pays its reward into the player's model, while Jumper and Thrower just start a flight.
 */
using Velvet.Assets;
using Velvet.Desktop.Staging;
using Velvet.Extras;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>The bar of the home map, and rewards that fly there; what has no counter leaves by the corner.</summary>
[GalleryPage(PageGroup.Screens, "Flying rewards", "icons/money-bag")]
internal static class FlyingRewardsScene
{
    private static readonly SystemAwardItem[] Rewards =
    [
        new(SysteItemType.Star, 0, 1),
        new(SysteItemType.Diamond, 0, 250),
        new(SysteItemType.Prop, PropsType.Cross, 2),
        new(SysteItemType.UnlimitEnergy, 0, 1800),
    ];

    public static void Build()
    {
        SceneSetup.AddCamera(new());
        Stage.AddBackdrop("backgrounds/room");
        _ = new SceneObject("Pools") { new SceneObjectPoolManager() };
        TrialPlayer.BeginOnHill();
        var screen = SceneSetup.AddScreen(new() { Place = CanvasPlace.BeforeCamera, Distance = 50 });
        screen.Add(new UserInfoBar("Player"));
        // The index places the button: the four rewards get x -360, -120, 120 and 360, and a fifth
        // would land at 600.
        for (var i = 0; i < Rewards.Length; i++) screen.Add(Giver(Rewards[i], i * 240 - 360));
        screen.Add(Jumper(screen));
        screen.Add(Thrower());
    }

    private static PushButton Giver(SystemAwardItem reward, float x)
    {
        var button = new PushButton($"{reward.type}", ButtonLook.Side, At(x, -200, 200, 200));
        // Without a view, or without a FlyProp on it, the button is returned with no click
        // handler: it shows but gives nothing.
        if (AssetUtility.CreateRewardItem(reward, button.Item.Transform)?.Get<FlyProp>() is not { } icon) return button;
        button.Clicked.Add(() =>
        {
            // The reward is booked before the icon flies, so the player has it however the flight
            // goes.
            UserModel.Current!.GetAward(reward, TrackGotSource.none);
            icon.Fly();
        });
        return button;
    }

    /// <summary>A reward that is shown large before it flies.</summary>
    private static PushButton Jumper(SceneObject screen)
    {
        // A point of no size with two users: the screen holds it as an object, and the icon takes
        // it as the place to jump out to.
        var stop = At(0, 300, 0, 0);
        screen.Add(new SceneObject("Stop", stop));
        var icon = new FlyPropJumpOut
        {
            jumpOutTarget = stop,
            jumpOutTargetScale = new(2.4f, 2.4f, 1),
            _jumpCurve = Resources.Load<Curve>("smooth")!,
            _scaleCurve = Resources.Load<Curve>("pop-in")!,
        };
        return new("Jump", ButtonLook.Side, At(-120, -500, 200, 200))
        {
            Inside = { new Icon("Bomb", "icons/bomb", At(0, 0, 130, 130)) { icon } },
            Clicked = { () => Jump(icon) },
        };
    }

    private static void Jump(FlyPropJumpOut icon)
    {
        // The item is made anew for each click and must be in place before Fly.
        icon.item = new(SysteItemType.StartProp, StartPropType.Square, 1);
        icon.Fly();
    }

    /// <summary>Coins that swing through the world, as they do when something is paid at home.</summary>
    private static PushButton Thrower()
    {
        var hand = new Transform { Position = new(1.2f, -5) };
        _ = new SceneObject("Hand", hand);
        // One controller serves all clicks on this button; a click hands it just the target and
        // drops the out value.
        var coins = FlyingCoinsController.NewInWorld("Coins", "icons/coin", hand);
        return new("Throw", ButtonLook.Side, At(120, -500, 200, 200))
        {
            Icon = "icons/coin",
            Clicked = { () => coins.StartWithTarget(new(-3, 5), out _, null) },
        };
    }
}
