using Velvet.App;
using Velvet.Shop;
using Velvet.Ui;
using VelvetEngine;
using Xunit;

namespace Velvet.Tests.Ui;

/// <summary>What exists once in the interface.</summary>
public sealed class RootTests : GameTest
{
    [Fact]
    public void TheFirstPartOfASceneTakesThePlaceOfAllBefore()
    {
        Scenes.Register(LoadSceneUtility.DressupScene, static () => { });
        var manager = UIManager_N.Instance!;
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

    /// <summary>Callers wait for the shop only when it has opened.</summary>
    [Fact]
    public void WhoAsksForTheGemShopHearsWhetherItOpened()
    {
        Assert.True(PopupPanelManager.ShowDiamondShopBox());
        Steps(2);
        Assert.Single(World.All<PopupGemStore>());
        World.Quit();
        Assert.False(PopupPanelManager.ShowDiamondShopBox());
    }

    private abstract class Part : UICacheInfo
    {
        public UIHolderType HolderType => default;
        public bool GlobalCache => true;
        public SceneObject CacheSceneObject { get; } = new("Part");
    }

    private sealed class Bar : Part;

    private sealed class Clock : Part;
}
