/*
 * Plays a letter banner and a touch ripple by stepping the game world by hand. Each test builds
 * its own scene, starts the effect through the component or a tap, runs steps and reads transforms
 * afterwards. A component has to be in a scene object before it is played or stepped.
 */
using Velvet.Extras;

namespace Velvet.Tests.Ui;

public sealed class BannerTests : GameTest
{
    [Fact]
    public void MiddleLettersComeFirstAndAllEndAtTheirPlace()
    {
        var letters = Enumerable.Range(0, 8).Select(i => new SceneObject($"{i}", new Transform { LocalPosition = new(i, 5) })
        {
            new SceneObject { new WorldLabel { Text = "A", SharedMaterial = new("letter", "brightness") } },
        }.Transform).ToArray();
        var banner = new WellDoneEffectController { characters = letters };
        _ = new SceneObject { banner };
        banner.Play();
        Steps(2);
        // Playing again two steps into the first run must not spoil it: the letters still have to
        // end at full scale and at their own height of 5.
        banner.Play();

        var order = new List<string>();
        for (var i = 0; i < 80; i++)
        {
            World.Step();
            // A name is noted when its letter first has a width above zero, so the list holds the
            // order of appearance.
            order.AddRange(letters.Where(letter => letter.LocalScale.X > 0 && !order.Contains(letter.Owner.Name)).Select(letter => letter.Owner.Name));
        }
        Assert.Equal("4", order[0]);
        Assert.Equal("0", order[^1]);
        Assert.All(letters, letter => Assert.True(letter.LocalScale == Vector3.One && MathF.Abs(letter.LocalPosition.Y - 5) < 0.001f));
    }

    [Fact]
    public void ARingSpreadsWhereTheRectangleIsTouchedAndGoes()
    {
        var pond = new SceneObject("Pond", RectTransform.At(100, 0, 200, 100)) { new UIRipple { Speed = 20 } };
        new SceneObject("UI", new RectTransform()) { new Canvas() }.Add(pond);
        Steps(1);
        // The pond reaches from 0 to 200 right of the centre, so 150 to the left misses it.
        Tap(new(Screen.Width / 2 - 150, Screen.Height / 2));
        Assert.Equal(0, pond.Transform.ChildCount);
        Tap(new(Screen.Width / 2 + 120, Screen.Height / 2));
        // 120 right of the screen's centre is 20 right of the pond's own centre at 100.
        Assert.Equal(20, pond.Transform.GetChild(0).LocalPosition.X, 0.01f);
        Steps(60);
        Assert.Equal(0, pond.Transform.ChildCount);
    }
}
