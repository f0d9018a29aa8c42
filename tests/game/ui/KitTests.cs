/*
 * Checks the building blocks of the screens: buttons, popups, fades, bars and small movements. The
 * constructor sets up a camera, events and a canvas that takes touches; tests add a part to this
 * shared screen, let steps pass and touch it through Press, which taps the middle of the screen.
 * Several tests call HastyTouches.Surprise, which makes parts that come last or lie pale hold back
 * their answer for a while. Question, at the end, is a small popup used to test copying from a
 * template.
 */
namespace Velvet.Tests.Ui;

public sealed class KitTests : GameTest
{
    private readonly SceneObject screen;

    public KitTests()
    {
        new SceneObject("Camera") { new Camera() }.Transform.Position = new(0, 0, -50);
        _ = new SceneObject("Events") { new EventSystem() };
        screen = new SceneObject("Screen", new RectTransform()) { new Canvas(), new CanvasTouches() };
    }

    [Fact]
    public void PopupsCopiedFromOneTemplateWorkApartFromEachOther()
    {
        // Both copies come from one template, whose goal starts at 24. Clicking the second must
        // bring only its own number to 23 and close only itself.
        var template = Templates.Build(Question.Build);
        var (first, second) = (Templates.Copy(template, screen.Transform).Get<Question>()!, Templates.Copy(template, screen.Transform).Get<Question>()!);
        Steps(30);

        second.Yes!.Click();
        Assert.Equal(("24", "23"), (Number(first), Number(second)));

        Steps(60);
        // A destroyed component compares equal to null although the variable still holds it, which
        // is how the closed popup is recognised.
        Assert.Equal((true, false), (first != null, second != null));
    }

    /// <summary>Half of it hangs below the button, and both give way under the finger.</summary>
    [Fact]
    public void ATouchOnANamePressesItsButton()
    {
        var pressed = 0;
        screen.Add(new PushButton("Clothes", ButtonLook.Side, RectTransform.At(0, 0, 208, 176)) { Plate = "home.clothes", Clicked = { () => pressed++ } });
        Steps(100);
        var plate = ScreenPlace.InPixels((RectTransform)World.Find("Plate")!.Transform);
        // The point lies just one pixel inside the plate's edge, where a button that gives way
        // could most easily draw the plate from under the finger.
        Tap(new(plate.Center.X, plate.Y + 1), steps: 20);
        Assert.Equal(1, pressed);
    }

    /// <summary>However often it is asked to, and also in the middle of it.</summary>
    [Fact]
    public void WhatComesAndGoesNeverDoesSoAtOnce()
    {
        var cover = new SceneObject("Cover", new RectTransform()) { Active = false };
        screen.Add(cover);
        // The keys are steps. The wish at 36 comes six steps after the fade-out began, so it has
        // to turn round a running fade.
        var wishes = new Dictionary<int, Action>
        {
            [0] = () => cover.FadeIn(),
            [30] = () => cover.FadeOut(),
            [36] = () => cover.FadeIn(),
            [60] = () => cover.FadeOut(),
        };
        var before = 0f;
        for (var step = 0; step < 90; step++)
        {
            wishes.GetValueOrDefault(step)?.Invoke();
            Steps(1);
            // An inactive cover counts as 0, so switching it on or off while it is bright would
            // show as a jump. The cover is built without a FadeGroup; fading in provides it.
            var now = cover.Active ? cover.Get<FadeGroup>()!.Alpha : 0;
            // At most 0.2 a step means that a full fade takes five steps or more.
            Assert.InRange(now - before, -0.2f, 0.2f);
            before = now;
            // Steps 29 and 59 are the last before a fade-out, when the cover must be fully there.
            if (step is 29 or 59) Assert.Equal((1, true), (now, cover.IsShown));
        }
        Assert.False(cover.Active);
    }

    [Fact]
    public void AFriendBlinks()
    {
        screen.Add(new Friend("Friend", "brick1_0", RectTransform.At(0, 0, 200, 200)));
        var eye = screen.GetBelow<Velvet.Skeletons.MySkeletonGraphic>()!.Skeleton!.bones.First(static bone => bone.data.name.StartsWith("eye", StringComparison.Ordinal));
        var heights = new List<float>();
        for (var i = 0; i < 600; i++)
        {
            Steps(1);
            // The bone's d stands for the height of the eye, and its sign does not matter. Ten
            // seconds of steps must contain a moment when the eye is less than half as high as at
            // its widest.
            heights.Add(MathF.Abs(eye.d));
        }
        Assert.True(heights.Min() < heights.Max() / 2);
    }

    [Fact]
    public void PartsMayComeAndGoInPlay()
    {
        var number = new CountingNumber();
        var counter = new SceneObject("Counter", new RectTransform()) { new Label(), number };
        screen.Add(counter);
        screen.Add(new TextField("Name", RectTransform.At(0, 0, 400, 90)));
        // Setting the value starts a count, and the counter is destroyed nine steps later. Neither
        // that nor the text field added in play may leave an error.
        number.Value = 500;
        Steps(9);
        World.Destroy(counter);
        Steps(2);
        Assert.Empty(Errors);
    }

    [Fact]
    public void RaysTurn()
    {
        screen.Add(new Aura("Aura", 0, 0));
        Steps(300);
        Assert.NotEqual(0, World.Find("Rays")!.Transform.LocalAngles.Z);
    }

    [Fact]
    public void WhatSwaysComesBackToWhereItWas()
    {
        var place = RectTransform.At(0, 10, 100, 100);
        var balloon = new SceneObject("Balloon", place) { new Swaying() };
        screen.Add(balloon);
        for (var i = 0; i < 5; i++)
        {
            Steps(50);
            // Switches off and on in the middle of a sway. If the height of that moment were taken
            // as the new place of rest, the errors would add up over the five rounds.
            balloon.Active = false;
            balloon.Active = true;
        }
        Assert.Equal(10, place.AnchoredPosition.Y, 0.01f);
    }

    [Theory]
    [InlineData(ProgressType.Speed)]
    [InlineData(ProgressType.Step)]
    public void ABarMovesOnEvenlyAndTellsWhereItIs(ProgressType type)
    {
        var (told, image, label) = ("", new Image(), new Label());
        // Step moves 0.05 for each step and Speed 3 a second, which is also 3 / 60 = 0.05, so both
        // types share the same expected numbers.
        var bar = new ProgressSteps
        {
            fillImage = image,
            progressText = label,
            progressType = type,
            progressStep = 0.05f,
            progressSpeed = 3,
            MaxValue = 2,
            finishedCallback = () => told += "full ",
        };
        screen.Add(new SceneObject("Bar", new RectTransform()) { image, label, bar });
        bar.SetValueTween(1, () => told += "half ");
        Steps(10);
        // Ten steps make 10 x 0.05 = 0.5 of a maximum of 2, a quarter. Eleven more would reach
        // 1.05, so the bar has arrived at 1 and told "half".
        Assert.Equal((0.25f, "25%", ""), (MathF.Round(image.Fill, 3), label.Text, told));
        Steps(11);
        // A target below the present value does not move the bar back: it stays at 1, and the
        // callback runs at once.
        bar.SetValueTween(0.5f, () => told += "passed ");
        Assert.Equal((1, "half passed "), (bar.CurrValue, told));
        // 9 is beyond the maximum and ends at 100%. The second call must not tell "full" again.
        bar.SetValueImmedia(9);
        bar.SetValueImmedia(9);
        Assert.Equal(("100%", "half passed full "), (label.Text, told));
    }

    /// <summary>A finger that is quicker than the button neither stops it nor makes it smaller for good.</summary>
    [Theory]
    [InlineData(3)]
    [InlineData(12)]
    [InlineData(60)]
    public void WhatIsPressedWhileItComesGrowsToItsFullSize(int after)
    {
        var button = new PushButton("Button", ButtonLook.Large(Tint.Green), RectTransform.At(0, 0, 400, 180));
        screen.Add(button);
        button.Rect.LocalScale = Vector3.Zero;
        // The button grows for 0.3 s, about 18 steps. Presses after 3 and 12 steps fall into the
        // growth, the one after 60 comes when it is over.
        Tween.Scale(button.Rect, 1, 0.3f);
        Steps(after);
        Press();
        Steps(60);
        Assert.Equal(Vector3.One, button.Rect.LocalScale);
    }

    /// <summary>Taps a price after so many steps each. It is there at once where the player has asked for it, and comes last where he has not.</summary>
    [Theory]
    [InlineData(false, 1, 30)]
    [InlineData(true, 0, 50)]
    [InlineData(true, 1, 80)]
    [InlineData(true, 0, 40, 30, 30, 30)]
    [InlineData(true, 1, 40, 30, 30, 70)]
    public void NobodyPaysForWhatHeHasNotSeen(bool comesByItself, int paid, params int[] pauses)
    {
        var clicks = 0;
        if (comesByItself) HastyTouches.Surprise();
        screen.Add(new PushButton("Buy", ButtonLook.Large(Tint.Green), RectTransform.At(0, 0, 400, 180)) { ComesLast = true, Clicked = { () => clicks++ } });
        // An early touch prolongs the wait. A single touch after 80 steps pays, but touches at 40,
        // 70, 100 and 130 pay nothing; with a last pause of 70 the fourth one counts. Without a
        // surprise, one step is enough.
        foreach (var pause in pauses)
        {
            Steps(pause);
            Press();
        }
        Assert.Equal(paid, clicks);
    }

    /// <summary>Not even in the first picture, whatever else moves it, and also when it was away in between.</summary>
    [Fact]
    public void WhatComesLastIsNotSeenBeforeThat()
    {
        var clicks = 0;
        var button = new PushButton("Buy", ButtonLook.Large(Tint.Green), RectTransform.At(0, 0, 400, 180)) { ComesLast = true, Clicked = { () => clicks++ } };
        screen.Add(button);
        // Read before any step has run, so the button must be invisible from the moment it is
        // added.
        Assert.Equal(0, button.Item.Get<FadeGroup>()!.Alpha);
        button.Item.Active = false;
        HastyTouches.Surprise();
        // The fade-in works on the same FadeGroup and must not light up the button while it waits.
        button.Item.FadeIn();
        Steps(30);
        Assert.Equal(0, button.Item.Get<FadeGroup>()!.Alpha);
        button.Item.Active = false;
        // The waiting goes on while the button is away, so on its return it is bright after one
        // step and the first touch counts.
        Steps(60);
        button.Item.Active = true;
        Steps(1);
        Press();
        Assert.Equal((1, 1), (button.Item.Get<FadeGroup>()!.Alpha, clicks));
    }

    /// <summary>And the first touch once it is bright, even while it still grows.</summary>
    [Fact]
    public void WhatIsPaleAnswersNothing()
    {
        var clicks = 0;
        var button = new PushButton("Buy", ButtonLook.Large(Tint.Green), RectTransform.At(0, 0, 400, 180))
        {
            LiesPaleFirst = true,
            Clicked = { () => clicks++ },
        };
        screen.Add(button);
        HastyTouches.Surprise();
        Steps(30);
        Press();
        var group = button.Item.Get<FadeGroup>()!;
        // Strictly between 0 and 1: the button is already visible but still pale, and the touch
        // just made has not counted.
        Assert.True(group.Alpha is > 0 and < 1);
        Assert.Equal(0, clicks);
        // Alpha has to reach exactly 1; the next touch follows without a further step, so nothing
        // may delay the answer.
        Until(() => group.Alpha == 1);
        Press();
        Assert.Equal(1, clicks);
    }

    /// <summary>It unfolds from its first picture on, and is whole when it comes back and nothing surprises the player any more.</summary>
    [Fact]
    public void ACardIsFoldedWhileItsLowerEndIsMissing()
    {
        var window = new PopupWindow("Offer", width: 900) { Inside = { new SceneObject("Goals", RectTransform.At(0, 0, 800, 200)) } };
        window.AddLast(new SceneObject("Prices", RectTransform.At(0, 0, 800, 300)));
        screen.Add(window);
        HastyTouches.Surprise();
        Steps(30);
        // The window already takes up its whole height of 720, while the face is 334 shorter: the
        // 300 of the prices and 34 more.
        Assert.Equal((720, 386), (window.Rect.Height, window.Face.Height));
        var end = window.Item.Find("Last")!.Get<FadeGroup>()!;
        // Stops at the first step in which the lower end can be seen. It must still be below 1, as
        // it fades in and does not appear at a stroke.
        Until(() => end.Alpha > 0);
        Assert.True(end.Alpha < 1);
        window.Item.Active = false;
        Steps(60);
        window.Item.Active = true;
        Steps(1);
        // The waiting time ran out while the window was away, so the face is whole at once and
        // does not unfold again.
        Assert.Equal(720, window.Face.Height);
    }

    [Fact]
    public void AButtonThatCannotBeUsedStaysStillAndSilent()
    {
        var clicks = 0;
        var button = new PushButton("Buy", ButtonLook.Large(Tint.Green), RectTransform.At(0, 0, 400, 180))
        {
            Text = "Buy",
            CanBeUsed = false,
            Clicked = { () => clicks++ },
        };
        screen.Add(button);
        Steps(1);
        Press();
        // Checked right after the touch: no click, no voice and no change of size. Once the button
        // can be used, the same touch gives one click and one voice.
        Assert.Equal((0, 0, Vector3.One), (clicks, Audio.Voices.Count, button.Rect.LocalScale));

        button.CanBeUsed = true;
        Press();
        Assert.Equal((1, 1), (clicks, Audio.Voices.Count));
        Steps(60);
        Assert.Equal(Vector3.One, button.Rect.LocalScale);
    }

    /// <summary>
    /// Goes through the popup's own Goal, so a copy that pointed at another popup's goal would give
    /// the wrong number.
    /// </summary>
    private static string Number(Question popup) => popup.Goal!.Item.Find("Number")!.Get<Label>()!.Text;

    private static void Press() => Tap(new(Screen.Width / 2f, Screen.Height / 2f));

    /// <summary>Asks for a piece and closes itself.</summary>
    private sealed class Question : Component
    {
        public CollectBlockPlayView? Goal { get; set; }
        public Button? Yes { get; set; }

        public static SceneObject Build()
        {
            var goal = new CollectBlockPlayView("Goal", "pieces/strawberry", RectTransform.At(0, 0, 160, 186), 24);
            var yes = new PushButton("Yes", ButtonLook.Large(Tint.Green), RectTransform.At(0, -200, 400, 180)) { Text = "Yes" };
            var jump = new Jump();
            var popup = new PopupWindow("Question", width: 700) { Title = "Well?", Inside = { goal, yes, jump, new Question { Goal = goal, Yes = yes.Button } } };
            // The handler captures the goal and jump built here. A click in a copy has to reach
            // the copy's own ones, which the test of the two popups proves.
            yes.Clicked.Add(() =>
            {
                goal.Feed();
                jump.Leave();
            });
            return popup;
        }
    }
}
