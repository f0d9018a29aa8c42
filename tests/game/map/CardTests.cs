/*
 * Lays five cards out on a bare canvas and checks with raw touches at one spot when they open.
 */
using Velvet.HomeMap;

namespace Velvet.Tests.Map;

public sealed class CardTests : GameTest
{
    [Fact]
    public void ACardThatComesUnderTheFingerWaitsForATouchOfItsOwn()
    {
        new SceneObject("Camera") { new Camera() }.Transform.Position = new(0, 0, -50);
        _ = new SceneObject("Events") { new EventSystem() };
        var opened = 0;
        var cards = Enumerable.Range(0, 5).Select(i => new MapButtonEntry($"Card {i}", "icons/smile", () => opened++) { IsWanted = static () => true });
        _ = new SceneObject("Screen", new RectTransform()) { new Canvas(), new CanvasTouches(), new MapButtonGroup("Cards", isLeft: true, cards).Item };
        Steps(60);
        var arrow = ScreenPlace.InPixels((RectTransform)World.Find("More")!.Transform).Center;
        // The pause comes after its touch: the second touch follows the first by 9 steps and opens
        // nothing, the third follows the second by 80 and opens one card.
        foreach (var (pause, expected) in new[] { (9, 0), (80, 0), (9, 1) })
        {
            Pointer.Push(new(InputKind.Down, arrow));
            Pointer.Push(new(InputKind.Up, arrow));
            Steps(pause);
            Assert.Equal(expected, opened);
        }
    }
}
