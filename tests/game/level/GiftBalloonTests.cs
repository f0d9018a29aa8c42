/*
 * Checks that a tap on the balloon starts the advert and a swipe across it does not. The test
 * builds a camera, the event system and a canvas, then pushes pointer input with steps between, so
 * that each is handled by itself.
 */
using Velvet.Levels;

namespace Velvet.Tests.Levels;

public sealed class GiftBalloonTests : GameTest
{
    [Theory]
    [InlineData(0, 1)]
    [InlineData(70, 0)]
    public void ASwipeOfThePiecesBelowStartsNoAdvert(float way, int expected)
    {
        new SceneObject("Camera") { new Camera() }.Transform.Position = new(0, 0, -50);
        _ = new SceneObject("Events") { new EventSystem() };
        var watched = 0;
        var balloon = new GiftBalloon(RectTransform.At(0, 0, 158, 200), () => watched++);
        _ = new SceneObject("Screen", new RectTransform()) { new Canvas(), new CanvasTouches(), balloon.Item };
        Steps(5);
        var place = ScreenPlace.InPixels((RectTransform)balloon.Item.Transform);
        // The way is in units of the balloon's width of 158. A way of 70 runs from 35 left of the
        // centre to 35 right, so both ends are on the balloon and only the distance can refuse it.
        var begin = place.Center - new Vector2(place.Width * way / 158 / 2, 0);
        Pointer.Push(new(InputKind.Down, begin));
        Steps(3);
        Pointer.Push(new(InputKind.Move, begin + new Vector2(place.Width * way / 158, 0)));
        Steps(3);
        Pointer.Push(new(InputKind.Up, begin + new Vector2(place.Width * way / 158, 0)));
        Steps(3);
        Assert.Equal(expected, watched);
    }
}
