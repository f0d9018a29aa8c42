/*
 * Checks where rectangles, rows and grids end up and when objects come to life. Objects are put on
 * the screen that UiTest builds, then a step or Layouts.Update places them, and the tests read
 * offsets and sizes back. NewRow builds a layout 1000 wide with numbered children, and Lefts reads
 * the left edges of those that are shown.
 */
namespace Velvet.Tests;

public sealed class LayoutTests : UiTest
{
    [Fact]
    public void WhatIsWrittenInPlayComesToLifeWhole()
    {
        var seen = "";
        var probe = new Probe();
        // The probe is written before the title, yet it must find both the canvas above and the
        // label below. So Created may run only once the whole card hangs on the screen.
        probe.Created = () => seen = $"{probe.Owner.GetAbove<Canvas>()?.Owner} {probe.Owner.GetBelow<Label>()?.Text}";
        var card = new SceneObject("Card", new RectTransform()) { probe, new SceneObject("Title", new RectTransform()) { new Label { Text = "Hello" } } };
        Assert.Equal("", seen);
        Screen.Add(card);
        Assert.Equal("Canvas Hello", seen);
    }

    [Theory]
    [InlineData(CanvasPlace.OverAll, 0, 0, 1080, 1920)]
    [InlineData(CanvasPlace.BeforeCamera, -5.4f, -9.6f, 5.4f, 9.6f)]
    public void ACanvasFillsTheScreenOrTheViewOfItsCamera(CanvasPlace place, float left, float low, float right, float high)
    {
        var canvas = new Canvas { Place = place };
        var inside = new RectTransform();
        new SceneObject("UI", new RectTransform()) { canvas, new SceneObject("All", inside.Fill()) };
        Steps(1);

        Span<Vector3> corners = stackalloc Vector3[4];
        inside.GetWorldCorners(corners);
        // Corner 0 is the lower left and corner 2 the upper right. The camera sees 9.6 units up
        // and down, and 9.6 * 1080 / 1920 = 5.4 to each side. The size inside the canvas stays in
        // pixels either way.
        Assert.Equal([left, low, right, high], [corners[0].X, corners[0].Y, corners[2].X, corners[2].Y], (a, b) => MathF.Abs(a - b) < 0.001f);
        Assert.Equal(new Vector2(1080, 1920), inside.Size);
    }

    [Fact]
    public void SizesAndMarginsFollowFromEachOther()
    {
        var parent = new RectTransform { Size = new(400, 200) };
        var child = new RectTransform { AnchorMin = new(0, 0.5f), AnchorMax = new(1, 1), Pivot = new(0, 1) };
        Screen.Add(new SceneObject("Parent", parent) { new SceneObject("Child", child) });

        child.OffsetMin = new(10, 20);
        child.OffsetMax = new(-30, -5);
        // The anchors span 0 to 400 across and 100 to 200 upwards. The edges are thus at 10 and
        // 370, and at 120 and 195, which gives 360 by 75.
        Assert.Equal(new Vector2(360, 75), child.Size);
        child.Size = new(100, 50);
        // The pivot is the upper left corner, so a new size leaves that corner where the offsets
        // put it.
        Assert.Equal(new Vector2(10, -5), child.AnchoredPosition);
        parent.Size = new(500, 200);
        // The anchors are 100 further apart now, and the width grows by as much, from 100 to 200.
        // The height of the parent did not change.
        Assert.Equal(new Vector2(200, 50), child.Size);
    }

    [Fact]
    public void WhatHangsByItsMiddleStaysInItsPlace()
    {
        var icon = RectTransform.Pinned(Alignment.MiddleLeft, 30, 5, 80, 60);
        Screen.Add(new SceneObject("Icon", icon));
        var middle = icon.Middle;
        // Hung by its middle, the icon has its position there, and the change must not move it on
        // the screen.
        Assert.Equal(middle, icon.ByMiddle().Position);
        Assert.Equal(middle, icon.Middle);
    }

    [Fact]
    public void ARowClosesTheGapOfAHiddenChild()
    {
        var row = NewRow(new Row { Spacing = 10, Align = Alignment.MiddleLeft, Padding = new(5, 0, 0, 0) }, 3);
        Layouts.Update();
        // Children are 100 wide: 5 of padding, then 5 + 100 + 10 = 115, then 225.
        Assert.Equal([5, 115, 225], Lefts(row));

        row.Transform.GetChild(1).Owner.Active = false;
        Steps(1);
        Assert.Equal([5, 115], Lefts(row));
    }

    [Fact]
    public void CellsShareWhatIsLeftAndShrinkToTheirLeast()
    {
        var row = NewRow(new Row { SizesCells = true, Align = Alignment.MiddleLeft }, 2);
        row.Transform.GetChild(0).Owner.Add(new CellSize { Preferred = new(300, -1), Min = new(200, 0) });
        row.Transform.GetChild(1).Owner.Add(new CellSize { Preferred = new(100, -1), Grow = Vector2.One, Min = new(100, 0) });
        Steps(1);
        // The cells want 300 and 100 of the 1000. The 600 left over go to the second, the only one
        // that grows, which makes it 700 wide.
        Assert.Equal([0, 300], Lefts(row));
        Assert.Equal(700, ((RectTransform)row.Transform.GetChild(1)).Width, 3);

        ((RectTransform)row.Transform).Width = 350;
        Steps(1);
        // The wish for 400 is 50 more than there is. The second cell is already at its least of
        // 100, so the first gives up all 50.
        Assert.Equal([0, 250], Lefts(row));
    }

    [Fact]
    public void AGridBreaksWhereItsWidthEnds()
    {
        var grid = NewRow(new Grid { CellSize = new(300, 100), Spacing = new(20, 10), Align = Alignment.UpperLeft }, 4);
        Steps(1);
        // Three cells and two gaps take 940 of the 1000, and a fourth cell would need 1260. It
        // starts a second row 110 below the top, so two rows are 210 high.
        Assert.Equal([0, 320, 640, 0], Lefts(grid));
        Assert.Equal(-110, ((RectTransform)grid.Transform.GetChild(3)).OffsetMax.Y, 3);
        Assert.Equal(new Vector2(940, 210), grid.Get<Grid>()!.PreferredSize);
    }

    private SceneObject NewRow(LayoutGroup layout, int children)
    {
        var row = new SceneObject("Row", new RectTransform { Size = new(1000, 400) }) { layout };
        for (var i = 0; i < children; i++) row.Add(new SceneObject($"{i}", new RectTransform()));
        Screen.Add(row);
        return row;
    }

    private static float[] Lefts(SceneObject row) =>
        [.. row.Transform.Children.Where(child => child.Owner.Active).Cast<RectTransform>().Select(child => child.OffsetMin.X)];
}
