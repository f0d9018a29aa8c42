/*
 * Runs the black screen in and out on a bare canvas, without a map, and checks at both ends what
 * IsShow reports.
 */
using Velvet.HomeMap;

namespace Velvet.Tests.Map;

public sealed class BlackScreenTests : GameTest
{
    [Fact]
    public void TheOldRoomIsNotSeenAgainBeforeTheNextOneOpens()
    {
        BlackScreen.AddTo(new SceneObject("Screen", new RectTransform()) { new Canvas() });
        var dark = BlackScreen.Current!;
        dark.ZoomIn();
        Steps(120);
        Assert.True(dark.IsShow);
        dark.ZoomOut();
        Steps(120);
        Assert.False(dark.IsShow);
    }
}
