using Velvet.Sessions;
using Velvet.Shop;

namespace Velvet.Tests.Ui;

/// <summary>What exists once in the interface.</summary>
public sealed class RootTests : GameTest
{
    [Fact]
    public void TheFirstPartOfASceneTakesThePlaceOfAllBefore()
    {
        Scenes.Register(LoadSceneUtility.DressupScene, static () => { });
        var manager = UIManager_N.Instance!;
        // The second load proves that parts of the earlier scene give way to new ones, while
        // within one scene the first Bar wins and the late one is refused and its object
        // destroyed.
        foreach (var load in new[] { 1, 2 })
        {
            Scenes.Load(LoadSceneUtility.DressupScene);
            Steps(1);
            var (first, second, late) = (new Bar(), new Clock(), new Bar());
            Assert.True(manager.AddCacheSceneObject<Bar>(first), $"load {load}");
            Assert.True(manager.AddCacheSceneObject<Clock>(second));
            Assert.False(manager.AddCacheSceneObject<Bar>(late));
            Steps(1);
            Assert.Equal((first, second), (manager.GetCacheSceneObject<Bar>(), manager.GetCacheSceneObject<Clock>()));
            Assert.True(late.CacheSceneObject == null);
        }
    }

    /// <summary>
    /// A part cached under the first canvas has to move below the second, or it would stay on the
    /// one that was replaced.
    /// </summary>
    [Fact]
    public void ANewCanvasTakesOverFromTheOneBefore()
    {
        var (manager, bar) = (UIManager_N.Instance!, new Bar());
        Canvas[] canvases = [new(), new()];
        foreach (var canvas in canvases) _ = new SceneObject("UI", new RectTransform()) { canvas };
        manager.SetCanvas(canvases[0]);
        manager.AddCacheSceneObject<Bar>(bar);
        manager.SetCanvas(canvases[1]);
        Assert.Same(canvases[1].Owner, bar.CacheSceneObject.Transform.Root.Owner);
    }

    /// <summary>The answer tells whether the shop has opened, since callers wait for it then.</summary>
    [Fact]
    public void WhoLacksCoinsIsLedToTheShopThatSellsThem()
    {
        Assert.True(PopupPanelManager.ShowDiamondShopBox());
        Steps(2);
        Assert.Single(World.All<PopupShop>());
        // After the world has quit no shop can open, so the answer must be false.
        World.Quit();
        Assert.False(PopupPanelManager.ShowDiamondShopBox());
    }

    /// <summary>
    /// Parts are cached by their type, so Bar and Clock need no content of their own to be told
    /// apart.
    /// </summary>
    private abstract class Part : UICacheInfo
    {
        public UIHolderType HolderType => default;
        public bool GlobalCache => true;
        public SceneObject CacheSceneObject { get; } = new("Part");
    }

    private sealed class Bar : Part;

    private sealed class Clock : Part;
}
