/*
 * Checks in which order a camera draws, mostly as a list of names from the first drawn to the
 * last. The constructor places the camera, New puts a sprite at a depth, and Drawn fills the
 * camera's order, which Names then sorts and reads. A group appears as one entry with its own
 * sorted members in brackets. The same order object is filled again at each call, so a test can
 * change the scene between two calls.
 */
namespace Velvet.Tests;

public sealed class DrawOrderTests : WorldTest
{
    [Fact]
    public void ASpriteOfAGivenHeightKeepsItsShape()
    {
        // The height of 2 gives a width of 2 * 300 / 100 = 6, and the scale of 2 then doubles
        // both.
        var renderer = new SpriteRenderer { Sprite = new("wide", Texture.White, new(0, 0, 300, 100)), Height = 2 };
        new SceneObject("Sprite") { renderer }.Transform.LocalScale = new(2, 2, 1);
        Assert.Equal(new Vector3(12, 4), renderer.Bounds.Size);
    }

    private readonly Camera camera = new();

    public DrawOrderTests() => new SceneObject("Camera") { camera }.Transform.Position = new(0, 0, -50);

    [Fact]
    public void LayerThenOrderThenDepthThenTree()
    {
        var above = SortingLayers.Find("AboveGrid");
        New("tree1", 40);
        New("tree2", 40);
        New("nearer", 39.99999f);
        // This one is the nearest to the camera and is still drawn first, because its order counts
        // before its depth.
        New("behind all", -20, order: -150);
        New("order", 90, order: 40_000);
        // The orders lie beyond what 16 signed bits hold, and the lowest of them still comes last,
        // because the layer counts first.
        New("layer", 90, layer: above, order: -40_000);
        Assert.Equal("behind all, tree1, tree2, nearer, order, layer", Drawn());
    }

    [Fact]
    public void TheOrderIsMendedWhenThingsMoveComeAndGo()
    {
        var pieces = Enumerable.Range(0, 200).Select(i => New($"{i:000}", i)).ToArray();
        // The camera looks from -50 towards greater depths, so 199 is the furthest and comes
        // first.
        Assert.Equal(pieces.Select(p => p.Owner.Name).Reverse(), Drawn().Split(", "));

        pieces[7].Transform.Position = new(0, 0, 500);
        pieces[8].Enabled = false;
        World.Destroy(pieces[9].Owner);
        New("new", 6.5f);
        var drawn = Drawn().Split(", ");
        Assert.Equal("007", drawn[0]);
        // The last nine are 010, new, and 006 down to 000: 007 has moved to the front of the list,
        // 008 is off and 009 destroyed.
        Assert.Equal(["010", "new", "006"], drawn[^9..^6]);

        // The array still holds the renderer whose owner was destroyed, hence the test against
        // null. Turning the depths round takes 007 from 500 to -500, from first to last.
        foreach (var piece in pieces) if (piece != null) piece.Transform.Position = new(0, 0, -piece.Transform.Position.Z);
        Assert.Equal("007", Drawn().Split(", ")[^1]);

        // What was away for a while holds no old place.
        (pieces[8].Enabled, pieces[7].Enabled) = (true, false);
        // Of 201 ever made, 009 is destroyed and 007 is off.
        Assert.Equal(199, Drawn().Split(", ").Distinct().Count());
        (camera.Enabled, pieces[7].Enabled) = (false, true);
        // 007 came back while the camera was off, and must be found once the camera is on again.
        camera.Enabled = true;
        Assert.Equal(200, Drawn().Split(", ").Distinct().Count());
    }

    [Fact]
    public void ATieFollowsTheTreeAfterItHasChanged()
    {
        var (first, second) = (New("first", 0), New("second", 0));
        Assert.Equal("first, second", Drawn());
        second.Transform.MoveFirst();
        Assert.Equal("second, first", Drawn());
        first.Transform.SetParent(second.Transform);
        // The child moves along with its parent, so both still tie in depth, and the parent comes
        // first.
        second.Transform.Position = new(0, 0, 1);
        Assert.Equal("second, first", Drawn());
    }

    [Fact]
    public void AGroupStandsAsOneAmongTheOthers()
    {
        var group = new SortingGroup { SortingOrder = 1 };
        var home = new SceneObject("group") { group };
        // The order of 999 counts only inside the group, which stands among the others with its
        // own order of 1. Without the group it counts among all.
        home.Add(New("inside", 0, order: 999).Owner);
        New("before", 0, order: 2);
        New("behind", 0);
        Assert.Equal("behind, group(inside), before", Drawn());

        group.Enabled = false;
        Assert.Equal("behind, before, inside", Drawn());
        group.Enabled = true;
        group.SortingOrder = -1;
        Assert.Equal("group(inside), behind, before", Drawn());
    }

    [Fact]
    public void ACameraDrawsItsLayersOnly()
    {
        New("board", 0);
        New("effect", 0).Owner.SetRenderLayer(RenderLayers.GameEffect);
        Assert.Equal("board, effect", Drawn());
        camera.Layers = 1 << RenderLayers.GameEffect;
        Assert.Equal("effect", Drawn());

        var group = new SceneObject("group") { new SortingGroup() };
        New("lifted", 0).Transform.SetParent(group.Transform);
        // Only the member is on the drawn layer, not the object with the group, and yet the group
        // appears with it.
        group.Transform.GetChild(0).Owner.SetRenderLayer(RenderLayers.GameEffect);
        Assert.Equal("effect, group(lifted)", Drawn());
    }

    private static SpriteRenderer New(string name, float depth, int layer = 0, int order = 0)
    {
        var renderer = new SpriteRenderer { SortingLayer = layer, SortingOrder = order };
        new SceneObject(name) { renderer }.Transform.Position = new(0, 0, depth);
        return renderer;
    }

    private string Drawn()
    {
        camera.Drawn.Fill(camera);
        return Names(camera.Drawn);
    }

    private static string Names(DrawOrder order)
    {
        order.Sort();
        return string.Join(
            ", ",
            Enumerable.Range(0, order.Count)
                .Select(i => order[i] is SortingGroup group ? $"{group.Owner.Name}({Take(group.Members)})" : order[i].Owner.Name));
    }

    /// <summary>
    /// Reads a group's members before emptying them, so that the next filling does not meet the
    /// names of this one.
    /// </summary>
    private static string Take(DrawOrder members)
    {
        var names = Names(members);
        members.Clear();
        return names;
    }
}
