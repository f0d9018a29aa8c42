/*
 * Checks how a ScrollView moves its content under a finger, after the release and when its
 * position is written. The constructor puts a view of 400 by 500 in the middle of the screen and
 * takes a step, so that the tests start with the content laid out. Position.Y is 1 at the top of
 * the content and 0 at its end.
 */
namespace Velvet.Tests;

public sealed class ScrollTests : UiTest
{
    private readonly ScrollView scroll;
    private readonly RectTransform content;

    public ScrollTests()
    {
        // Hung from the upper edge and 1500 high, the content has 1000 to scroll in a view of 500.
        content = new RectTransform { AnchorMin = new(0, 1), AnchorMax = new(1, 1), Pivot = new(0.5f, 1), SizeDelta = new(0, 1500) };
        scroll = new ScrollView { Content = content };
        var view = Box("View", 540, 960, 400, 500);
        view.Add(new ClipArea());
        view.Add(new SceneObject("Content", content));
        view.Add(scroll);
        Steps(1);
    }

    [Fact]
    public void AFlickGoesOnAndStops()
    {
        Assert.Equal(1, scroll.Position.Y);
        Down(540, 900);
        for (var y = 900; y <= 1100; y += 25) Move(540, y);
        var atRelease = scroll.Position.Y;
        Up(540, 1100);
        Steps(60);
        // The list must run on after the release by more than 0.05, yet not reach its end, or the
        // stop would prove nothing about slowing down.
        Assert.InRange(scroll.Position.Y, 0.05f, atRelease - 0.05f);
        var resting = scroll.Position.Y;
        Steps(600);
        Assert.Equal(Vector2.Zero, scroll.Velocity);
        Assert.InRange(scroll.Position.Y, 0, resting);
    }

    [Fact]
    public void PulledBeyondItsEndItSpringsBack()
    {
        Down(540, 1100);
        Move(540, 1080);
        Move(540, 800);
        // The finger goes down by 300 in all, but beyond its end the content follows only in part.
        Assert.InRange(-content.AnchoredPosition.Y, 50, 200);
        Up(540, 800);
        Steps(120);
        Assert.Equal(1, scroll.Position.Y, 3);
    }

    [Fact]
    public void ContentRestsAtTheTopWhereverItsViewHangs()
    {
        var inner = new RectTransform { AnchorMin = new(0, 1), AnchorMax = Vector2.One, Pivot = new(0.5f, 1), SizeDelta = new(0, 300) };
        var list = new ScrollView { Content = inner };
        content.Owner.Add(new SceneObject("List", RectTransform.Pinned(Alignment.LowerCenter, 0, 0, 400, 500))
        {
            list,
            new SceneObject("Frame", new RectTransform().Fill()) { new SceneObject("Inner", inner) },
        });
        Steps(60);
        // The content is lower than its view, 300 against 500, and the view hangs from the bottom,
        // yet it must rest at the upper edge.
        Assert.Equal(0, inner.AnchoredPosition.Y);
    }

    [Fact]
    public void AWrittenPositionIsToldOnceAsItWasWritten()
    {
        Steps(1);
        var told = "";
        scroll.Moved.Add(position => told += $"{position.Y} ");
        scroll.Position = new(0, 1.5f);
        Assert.Equal("", told);
        Steps(1);
        // The value is told in the next step and as written, though 1.5 lies beyond the top at 1.
        Assert.Equal("1.5 ", told);
    }

    [Fact]
    public void AButtonInsideIsClickedUnlessTheListWasDragged()
    {
        var clicks = 0;
        content.Owner.Add(new SceneObject("Row", new RectTransform().Fill()) { new Image(), new Button { Clicked = { () => clicks++ } } });
        Down(540, 960);
        Move(540, 1000);
        Up(540, 1000);
        // The release is still over the row, but the 40 pixels before it made this a drag.
        Assert.Equal(0, clicks);
        Click(540, 960);
        Assert.Equal(1, clicks);
        // The view ends at 960 + 250 = 1210, so this click is above it.
        Click(540, 1300);
        Assert.Equal(1, clicks);
    }
}
