/*
 * Checks three tools for building maps: the sorting of environment pictures, the list of layer
 * switches and the test texts of speech bubbles. The first works on a plain object tree, the
 * second needs a canvas above its view, and the third keeps its chosen key in static state that
 * lasts until the tool is destroyed.
 */
using Velvet.Extras;

namespace Velvet.Tests.Map;

public sealed class MapToolTests : GameTest
{
    [Fact]
    public void PicturesKeepTheirOrderAndCommonOnesHide()
    {
        var (a, b, common, below) = (NewPicture("sofa"), NewPicture("rug"), NewPicture("x_zelenv_common"), NewPicture("sofa", order: -1));
        var root = new SceneObject("ZelEnv") { new SceneObject("Room") { a, b, common, below } };
        EditorMapEnvTools.setEnvOrder(root);
        // A second run must give the same orders, not count on from the first.
        EditorMapEnvTools.setEnvOrder(root);
        // Pictures are numbered from 30000 in the order of the children. The common one gets its
        // fixed order, and a negative order is kept.
        Assert.Equal([30000, 30001, EditorMapEnvTools.orderCommon, -1], new[] { a, b, common, below }.Select(static item => item.Get<SpriteRenderer>()!.SortingOrder));
        Assert.False(common.Active);
        // The path leaves out the root and adds the given child name, whether or not such a child
        // exists.
        Assert.Equal("Room/rug/Light", EditorMapEnvTools.GetPath(b.Transform, "Light"));
    }

    [Fact]
    public void TheFirstRowSwitchesAllLayers()
    {
        List<string> told = [];
        _ = new SceneObject("UI", new RectTransform()) { new Canvas(), PropertyLayersView.New(new RectTransform { Size = new(300, 100) }, out var view) };
        Show("Sky", "Room", "Garden");
        // Three layers make four rows, because the first one switches all.
        Assert.Equal((true, 4), (view.toggleEyeAll!.IsChecked, view.items.ChildCount));
        view.toggleEyeAll.IsChecked = false;
        Assert.Equal(["Sky False", "Room False", "Garden False"], told);
        Show("Sky");
        // Rows are kept for reuse: with one layer left, the two spare rows stay in the list under
        // the name "Item".
        Assert.Equal(["ALL", "Sky", "Item", "Item"], view.items.Children.Select(static row => row.Owner.Name));

        void Show(params string[] names) =>
            view.SetView(
                names,
                [.. names.Select(static _ => true)],
                [.. names.Select(static _ => false)],
                (name, on) => told.Add($"{name} {on}"),
                static (_, _) => { });
    }

    [Fact]
    public void BubblesSayTheChosenTextAndThenTheirOwnAgain()
    {
        // Before any tool exists there is no test key, and asking for it gives an empty text.
        Assert.Equal((false, ""), (TestSpeechBubble.IsTestBubbleKey(), TestSpeechBubble.TestBubbleKey()));
        var tool = new TestSpeechBubble { text = new(), testBubbles = ["sb.a", "sb.b"] };
        _ = new SceneObject("Tool") { tool, tool.text };
        List<string> said = [];
        for (var i = 0; i < 4; i++)
        {
            tool.TestBubbles();
            said.Add(TestSpeechBubble.TestBubbleKey());
        }
        // Each call moves one key on. After the last comes one empty turn, in which bubbles say
        // their own text, and then the first key again.
        Assert.Equal(["sb.a", "sb.b", "", "sb.a"], said);
        Assert.Equal("Bubble:0/2", tool.text.Text);
        World.Destroy(tool.Owner);
        // The key is static, so the tool must clear it when it goes.
        Assert.False(TestSpeechBubble.IsTestBubbleKey());
    }

    private static SceneObject NewPicture(string name, int order = 0) =>
        new(name) { new SpriteRenderer { Sprite = new(name, Texture.FromPixels(name, 1, 1, [default]), new(0, 0, 1, 1)), SortingOrder = order } };
}
