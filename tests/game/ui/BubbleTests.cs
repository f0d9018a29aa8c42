/*
 * Shows thought and speech bubbles over scene objects and checks how they follow, fade, pause, end
 * and get used again. The constructor builds the camera, touch and canvas they need and names
 * their parent, which has to happen before the first bubble is asked for. Each test then gets a
 * bubble for a speaker, starts it with Image or Speak and lets time pass with Steps. IsActive
 * tells whether a bubble is in use, content.Active whether it can be seen, and the two may differ.
 */
using System.Runtime.CompilerServices;
using Velvet.Extras;

namespace Velvet.Tests.Ui;

public sealed class BubbleTests : GameTest
{
    private readonly SceneObject cat = new("Cat");
    private readonly RectTransform screen = new RectTransform().Fill();

    public BubbleTests()
    {
        _ = new SceneObject("Camera", new Transform { LocalPosition = new(0, 0, -50) }) { new Camera() };
        _ = new SceneObject("Events") { new EventSystem() };
        _ = new SceneObject("UI", new RectTransform()) { new Canvas(), new CanvasTouches(), new SceneObject("Bubbles", screen) };
        BubbleExtension.SetBubbleParent(screen);
    }

    [Fact]
    public void AThoughtFollowsItsThinkerAndIsToldWhenItIsTouched()
    {
        var told = new List<string>();
        EventManager.RegisterEvent<string>(ImaginationBubble.OnClickEvent, told.Add);
        var bubble = Think("heart", autoStop: false);
        Steps(20);
        var place = ScreenPlace.PointOf(bubble.content.Find("BackgroundImage")!.Transform);
        cat.Transform.Position += new Vector3(1, 0);
        Steps(1);
        var moved = ScreenPlace.PointOf(bubble.content.Find("BackgroundImage")!.Transform);
        // One unit in the world is 100 on the screen with this camera.
        Assert.Equal(100, moved.X - place.X, 0.1f);

        // PointOf counts from the middle of the screen and Tap from its corner, so half the screen
        // is added.
        Tap(moved + new Vector2(Screen.Width, Screen.Height) / 2);
        Assert.Equal(["heart"], told);
    }

    [Fact]
    public void AThoughtGoesWithItsTimeOrItsThinkerAndIsUsedAgain()
    {
        var bubble = Think("heart", autoStop: true);
        // The lifetime ends between 55 and 65 steps, about one second.
        Steps(55);
        Assert.True(bubble.IsActive);
        Steps(10);
        Assert.False(bubble.IsActive);

        // The same thinker gets its old bubble back, while the dog must not take it as long as it
        // is in use.
        Assert.Same(bubble, Think("dress", autoStop: false));
        var dog = new SceneObject("Dog");
        Assert.NotSame(bubble, BubbleExtension.Bubble<ImaginationBubble>(dog));
        World.Destroy(cat);
        Steps(2);
        Assert.False(bubble.IsActive);
        // Once the cat is destroyed its bubble is free, and the next newcomer gets it.
        Assert.Same(bubble, BubbleExtension.Bubble<ImaginationBubble>(new SceneObject("Bird")));
    }

    /// <summary>Also while it leaves: what is said next stays.</summary>
    [Fact]
    public void WhatIsSaidComesAndGoesWithoutPools()
    {
        var bubble = BubbleExtension.Bubble<SpeechBubble>(cat)!;
        bubble.Speak(0, "Meow!", autoStop: false, usePadding: false);
        // The bubble grows in from a small size, so right after Speak it is still below half.
        Assert.True(bubble.content.Transform.LocalScale.X < 0.5f);
        Steps(30);
        Assert.Equal(1, bubble.content.Transform.LocalScale.X, 0.01f);
        bubble.Stop();
        // Leaving takes at most 15 steps, so after 6 it may still be under way; its end must not
        // switch off the new text.
        Steps(6);
        bubble.Speak(0, "Purr.", autoStop: false, usePadding: false);
        Steps(30);
        Assert.True(bubble.IsActive);
        bubble.Stop();
        Steps(15);
        Assert.False(bubble.IsActive);
        Assert.Empty(Errors);
    }

    /// <summary>A bubble knows who speaks, and with them all pictures of the map that they lived on.</summary>
    [Fact]
    public void BubblesOfAnOldSceneAreForgotten()
    {
        // Only a weak reference is held here, so anything that still keeps the bubble after the
        // change of scene shows up as IsAlive.
        var bubble = ShowInOldScene();
        Scenes.Register("new", static () => { });
        Scenes.Load("new");
        Steps(2);
        Resources.FreeUnused();
        Assert.False(bubble.IsAlive);
    }

    /// <summary>The bubble neither goes nor comes from one picture to the next, and keeps what was left of its time.</summary>
    [Fact]
    public void WhatIsInterruptedFadesAndGoesOn()
    {
        var bubble = Think("heart", autoStop: true);
        Steps(30);
        foreach (var isPaused in new[] { true, false })
        {
            bubble.PauseOrResume(isPaused);
            Steps(6);
            // After 6 steps the fade is under way, neither hidden nor full; after 18 it is over.
            Assert.InRange(bubble.content.Get<FadeGroup>()!.Alpha, 0.05f, 0.95f);
            Steps(12);
            Assert.Equal(!isPaused, bubble.content.Active);
        }
        // 66 steps have passed, more than an undisturbed bubble lives. The 18 paused ones do not
        // count, which leaves 48; with the next 15 it is 63, and the time is up.
        Assert.True(bubble.IsActive);
        Steps(15);
        Assert.False(bubble.IsActive);
    }

    /// <summary>Whenever that happens, also between two texts, and as often as it does.</summary>
    [Fact]
    public void AnInterruptedBubbleIsHidden()
    {
        var bubble = BubbleExtension.Bubble<SpeechBubble>(cat)!;
        // Runs through 0, 20, 40, then each step from 60 to 75, then 95, 115 and 135. The dense
        // part is there to hit the change between the two texts.
        for (var moment = 0; moment < 140; moment += moment is > 55 and < 75 ? 1 : 20)
        {
            bubble.Speak(0.1f, "Meo</n>Purr.", autoStop: true, usePadding: false);
            Steps(moment);
            foreach (var time in new[] { 1, 2 })
            {
                bubble.PauseOrResume(true);
                // A second pause in a row must change nothing.
                bubble.PauseOrResume(true);
                Steps(14);
                Assert.False(bubble.content.Active, $"Interrupted for the {time}. time after {moment} steps");
                if (time == 1) bubble.PauseOrResume(false);
                Steps(1);
            }
            // Somebody else speaks while it still fades.
            bubble.PauseOrResume(false);
            Steps(14);
            bubble.PauseOrResume(true);
            Steps(3);
            // The bubble is taken away three steps into its fade, so the next text must not
            // inherit the pause or a half-faded alpha.
            bubble.IsActive = false;
            bubble.Speak(0, "Hello!", autoStop: false, usePadding: false);
            Steps(14);
            // Content without a FadeGroup counts as fully visible.
            Assert.Equal((true, 1), (bubble.content.Active, bubble.content.Get<FadeGroup>()?.Alpha ?? 1));
            bubble.IsActive = false;
        }
    }

    [Fact]
    public void ALateThoughtIsSeenLater()
    {
        var bubble = Think("heart", autoStop: true, delay: 0.5f);
        // The delay of 0.5 s is 30 steps: at 20 the bubble is taken but not yet seen.
        Steps(20);
        Assert.Equal((true, false), (bubble.IsActive, bubble.content.Active));
        bubble.PauseOrResume(true);
        // A pause also stops the delay, or the thought would appear during these 60 steps. The 15
        // after it make 35 and bring it up.
        Steps(60);
        Assert.False(bubble.content.Active);
        bubble.PauseOrResume(false);
        Steps(15);
        Assert.True(bubble.content.Active);
    }

    [Theory]
    [InlineData(300, 1500)]
    [InlineData(120, 900)]
    [InlineData(960, 1650)]
    [InlineData(540, 150)]
    public void WhatIsSaidCoversNeitherSpeakerNorPriceNorButtons(float x, float y)
    {
        Vector2 size = new(480, 140), speaker = new(x, y);
        var card = new RectTransform { AnchoredPosition = new(400, 1400), Size = new(200, 220) };
        _ = new SceneObject("Card", card);
        // The place without obstacles: centred 40 above the speaker, but 280 from the sides and
        // 290 from the top. For the speaker at 540,150 that is y 190, which lies among the buttons
        // below 320 and has to be raised.
        var usual = new Vector2(Math.Clamp(x - size.X / 2, 280, Screen.Width - 280 - size.X), MathF.Min(y + 40, Screen.Height - 290));

        var corner = new KeptClear(card, Buttons: 320).PlaceFor(usual, size, speaker);
        var place = new Rect(corner.X, corner.Y, size.X, size.Y);
        // The card stands with the middle of its lower edge at 400,1400, so its rectangle begins
        // at x 300.
        Assert.False(place.Overlaps(new(300, 1400, 200, 220)));
        Assert.False(place.Contains(speaker));
        Assert.InRange(place.Y, 320, Screen.Height - 290);
    }

    private ImaginationBubble Think(string thought, bool autoStop, float delay = 0)
    {
        var bubble = BubbleExtension.Bubble<ImaginationBubble>(cat)!;
        // The thought serves as the picture's name and again as the last argument; the touch test
        // expects this text from the click event.
        bubble.Image(delay, thought, autoStop, usePadding: false, thought);
        return bubble;
    }

    /// <summary>A method of its own, so that no local variable keeps the bubble.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private WeakReference ShowInOldScene()
    {
        var bubble = BubbleExtension.Bubble<SpeechBubble>(cat);
        Steps(1);
        return new(bubble);
    }
}
