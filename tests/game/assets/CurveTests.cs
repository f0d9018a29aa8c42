/*
 * Checks how objects are made from a path and how curve players move a target over time. The
 * constructor registers a template whose curve is a straight line, which keeps expected positions
 * easy to work out. Play takes a player of that template, sets its timing, target and callbacks
 * and then starts it; the callbacks write words into a shared list, whose order and length the
 * tests compare. The expected values count sixty steps as one second.
 */
using Velvet.Assets;

namespace Velvet.Tests.Assets;

/// <summary>Objects and curve players by path, with pools and without.</summary>
public sealed class CurveTests : GameTest
{
    /// <summary>
    /// A straight line with slope 1 from 0 to 2 seconds, so its value equals its time. With
    /// distanceX 10 a full play moves the target by 2 * 10 = 20.
    /// </summary>
    private static readonly Curve Even = new(new CurveKey(0, 0, 1, 1), new CurveKey(2, 2, 1, 1));

    private readonly List<string> heard = [];
    private readonly SceneObject card;

    public CurveTests()
    {
        card = new("Card");
        Templates.Register("CurveTemplate/even", static () => new SceneObject("Even") { new CurveTemplate { animX = Even, info = { distanceX = 10 } }, new PooledObj() });
    }

    [Fact]
    public void AnObjectOfAPathIsPooledOrCopiedOrTheTemplateItself()
    {
        // The pool entry sits in the third list. With it in place, even instantiate: false yields
        // an object that belongs to a pool.
        _ = new SceneObject("Pools")
        {
            new SceneObjectPoolManager { configArray = [new(), new(), new() { array = [new() { path = "CurveTemplate/even", countConfig = 1 }] }] },
        };
        var pooled = AssetUtility.InstantiatePrefab("CurveTemplate/even", instantiate: false)!;
        Assert.True(pooled.Get<PooledObj>()!.pool != null);

        // No pool holds this path, so instantiate: false gives the inert template itself, which
        // must not be changed, while the default gives a copy. The path works with and without its
        // ending.
        var template = AssetUtility.InstantiatePrefab("CurveTemplate/window1_in.prefab", instantiate: false)!;
        Assert.True(template.IsInert);
        Assert.NotSame(template, AssetUtility.InstantiatePrefab("CurveTemplate/window1_in"));
        Assert.Null(AssetUtility.InstantiatePrefab("CurveTemplate/none"));
    }

    [Fact]
    public void CurvesStretchToTheirDurationAndEndOnce()
    {
        var curve = Play(duration: 0.5f, delay: 0.25f);
        // Delay and duration add up: 0.25 + 0.5 = 0.75. After 15 steps the delay is just over and
        // x is 0, after 30 the curve is half done and x is 10, and after 50 it has ended at 20.
        Assert.Equal(0.75f, curve.Length);
        Steps(15);
        Assert.Equal(0, card.Transform.LocalPosition.X, 2);
        Steps(15);
        Assert.Equal(10, card.Transform.LocalPosition.X, 2);
        Steps(20);
        Assert.Equal(20, card.Transform.LocalPosition.X, 2);
        Assert.Equal(["half", "end"], heard);
    }

    /// <summary>
    /// Float sums such as 0.61 + 0.09 need not come out exact, and steps need not land on the end.
    /// The 60 steps outlast each case, so both words must be heard once.
    /// </summary>
    [Theory]
    [InlineData(0.61f, 0.09f)]
    [InlineData(0.53f, 0.22f)]
    [InlineData(0.3f, 0)]
    public void APlayThatRanToItsEndSaysSo(float duration, float delay)
    {
        Play(duration, delay);
        Steps(60);
        Assert.Equal(["half", "end"], heard);
    }

    [Fact]
    public void ALoopTellsItsProgressOnceALap()
    {
        // The halves of laps of 0.5 seconds fall at 0.25, 0.75 and 1.25. The next would come at
        // 1.75, after the 100 steps are over, and a loop reports no end.
        Play(duration: 0.5f, delay: 0).info.loop = true;
        Steps(100);
        Assert.Equal(["half", "half", "half"], heard);
    }

    [Fact]
    public void APlayerOutOfThePoolHasForgottenItsLastPlay()
    {
        _ = new SceneObject("Pools")
        {
            new SceneObjectPoolManager { configArray = [new(), new(), new() { array = [new() { path = "CurveTemplate/even", countConfig = 1 }] }] },
        };
        var curve = Play(duration: 0.1f, delay: 0);
        // Three steps are half of the 0.1 seconds, so the player is still running when its target
        // is destroyed and has to report an interruption.
        Steps(3);
        World.Destroy(card);
        Steps(1);
        Assert.Equal("interrupted", heard[^1]);

        var again = AssetUtility.CreateCurveTemplate("even")!;
        // The pool holds one player, so the same object comes back. Its length is again the 2
        // seconds of its own curve, without the duration that Play had set.
        Assert.Same(curve, again);
        Assert.Equal((false, 10, 2, null), (again.isExecute, again.info.distanceX, again.Length, again.endCallBack));
    }

    [Fact]
    public void APathSwingsSidewaysAndMovesWithOthersWhenItOnlyAdds()
    {
        // With moveTo off the player adds its change to the position instead of setting it, so the
        // loop's own moves along z survive: 60 * 1 = 60. After one second Even gives 1, which
        // makes x 3 * 1 = 3, and the path curve is at its peak of 1, where y is 3.
        var player = new CurveTemplate
        {
            dir = Even,
            path = new Curve(new CurveKey(0, 0), new CurveKey(1, 1), new CurveKey(2, 0)),
            animX = Even,
            info = { path = 0, distanceX = 3, moveTo = false, autoDestroy = false },
        };
        new SceneObject("Player").Add(player);
        player.target = card.Transform;
        player.isExecute = true;
        for (var i = 0; i < 60; i++)
        {
            World.Step();
            card.Transform.LocalPosition += new Vector3(0, 0, 1);
        }
        Assert.True(Vector3.Distance(new(3, 3, 60), card.Transform.LocalPosition) < 0.01f);
    }

    [Fact]
    public void AFlightEndsWhereItsOwnerTakesOver()
    {
        var manager = new AnimCurveManager();
        new SceneObject("Curves").Add(manager);
        var arrived = 0;
        // Both flights move the same card, and just one of the two callbacks may run. At step 29
        // none has, though the card is already within 0.25 of its goal.
        manager.CurveFlyTo(new(card, 4, 6, 1, 1, 0.5f) { endCallBack = () => arrived++ }, "KeyCurve");
        manager.CurveFlyTo(new(card, 4, 6, 1, 1, 0.5f) { endCallBack = () => arrived++ }, "TicketFlyToTrainCurve");
        Steps(29);
        Assert.Equal(0, arrived);
        Assert.True(Vector3.Distance(new(4, 6), card.Transform.LocalPosition) < 0.25f);
        Steps(10);
        Assert.Equal(1, arrived);
    }

    private CurveTemplate Play(float duration, float delay)
    {
        var curve = AssetUtility.CreateCurveTemplate("even")!;
        (curve.info.duration, curve.info.delay, curve.target) = (duration, delay, card.Transform);
        (curve.endCallBack, curve.interruptCallBack) = (() => heard.Add("end"), () => heard.Add("interrupted"));
        curve.progressCallBacks.Add(new(0.5f, () => heard.Add("half")));
        // Set last, since it starts the play, and timing, target and callbacks should be in place
        // by then.
        curve.isExecute = true;
        return curve;
    }
}
