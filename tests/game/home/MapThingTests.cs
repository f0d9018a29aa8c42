/*
 * Checks two things about objects on the home map: that a shake ends at the scale it began from,
 * also when it is started again, and that someone who walks gets a drawing order fitting their
 * place. ComeToLife builds the objects, and the results are read from them directly.
 */
using Velvet.HomeMap;

namespace Velvet.Tests.Home;

public sealed class MapThingTests : GameTest
{
    public MapThingTests() => MapObjectConfig.Current.Init(JxJSON.Deserialize("""{"vase": {"clickAnim": "shake"}}"""));

    [Fact]
    public void AThingThatIsTouchedAgainShakesFromItsPlaceOfRest()
    {
        // A scale of 2 at rest shows a shake that would end at a plain 1.
        var holder = new SceneObject("Skins", new Transform { LocalScale = new(2, 2, 1) }) { new SceneObject("0"), new SceneObject("-1") };
        var thing = new MapEnviromentObject();
        Scenes.ComeToLife(() => new SceneObject("vase(Clone)") { thing, holder, new SceneObject("Collider") });
        Assert.Equal(("vase", "vase"), (thing.id, thing.Owner.Name));
        thing.SetSkin(0);
        thing.OnClick();
        Steps(5);
        // The first shake is still under way, so the second click finds a changed scale and must
        // not take it for the resting one.
        Assert.NotEqual(2, holder.Transform.LocalScale.X);
        thing.OnClick();
        Steps(60);
        Assert.Equal(new(2, 2, 1), holder.Transform.LocalScale);
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData(700, 1400, 6262)]
    [InlineData(540, 480, 1300)]
    [InlineData(290, 1325, 5300)]
    public void WhoeverWalksIsDrawnWhereTheyStand(float x, float y, int order)
    {
        Scenes.ComeToLife(() =>
        {
            var ground = new SceneObject("Ground", new Transform { LocalPosition = new(0, 398, 0), LocalRotation = Quaternion.Euler(90, 0, 0) });
            MapOrderTags.AddTo(ground, MapType.House);
        });
        var place = MapPlaces.Local(x, y);
        // The flat place gives x and z. The height is that of the ground, which is turned to lie
        // flat.
        var walker = new Walker { Place = new(place.X, 398, place.Y) };
        walker.UpdateOrder();
        Assert.InRange(walker.Order, order - 12, order + 12);
    }

    /// <summary>
    /// Stands at a fixed place and keeps the order it is given, so that it can be read.
    /// </summary>
    private sealed class Walker : MapSortingOrderItem
    {
        public Vector3 Place { get; init; }
        public int Order { get; private set; }

        public override Vector3 CheckPositon() => Place;
        public override void SetOrder(int order) => Order = order;
    }
}
