/*
 * Plays pointer and keyboard input to buttons, switches, sliders and text fields and checks what
 * they report. Controls are placed with Box by centre and size in screen pixels; input waits in
 * Pointer until a step handles it, and Press sends a key and runs that step. Handlers count or
 * collect their calls, so a missing call is noticed as much as one too many. The text field tests
 * click or focus the field first, because typing goes to the field in use.
 */
namespace Velvet.Tests;

public sealed class ControlTests : UiTest
{
    [Fact]
    public void RemovingAllHandlersLeavesTheTemplatesOwn()
    {
        var template = Templates.Build(() =>
        {
            var counter = new Counter();
            // This handler is bound to the template's own counter. Copying has to bind it to the
            // copy's counter, which is why the template's stays at 0 below.
            return new SceneObject("Popup", new RectTransform()) { counter, new Button { Clicked = { counter.Count } } };
        });
        var copy = Templates.Copy(template, Screen.Transform);
        var (button, counter) = (copy.Get<Button>()!, copy.Get<Counter>()!);
        var added = 0;
        button.Clicked.Add(Add);
        // The same handler added twice is called twice, and Remove takes away one of the two:
        // added goes 2, 3, 3 over the three clicks, while the template's handler counts each of
        // them.
        button.Clicked.Add(Add);

        button.Click();
        Assert.Equal((1, 2), (counter.Counted, added));
        button.Clicked.Remove(Add);
        button.Click();
        button.Clicked.RemoveAll();
        button.Click();
        Assert.Equal((3, 3), (counter.Counted, added));
        Assert.Equal(0, template.Get<Counter>()!.Counted);

        void Add() => added++;
    }

    [Fact]
    public void AGroupThatCannotBeUsedDisablesItsButtons()
    {
        var clicks = 0;
        var button = new Button { Clicked = { () => clicks++ } };
        Box("Button", 540, 960, 200, 100).Add(button);
        var group = new FadeGroup();
        Screen.Add(group);

        group.CanBeUsed = false;
        Assert.Equal(ControlState.Disabled, button.State);
        // A click on a disabled button is lost, not saved up for when the group can be used again.
        Click(540, 960);
        group.CanBeUsed = true;
        Assert.Equal(0, clicks);
        Click(540, 960);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void ASwipePressesNoButtonButPushesASwitch()
    {
        var (clicks, toggle) = (0, new Toggle());
        Box("Button", 300, 960, 200, 100).Add(new Button { Clicked = { () => clicks++ } });
        Box("Switch", 700, 960, 200, 100).Add(toggle);
        foreach (var x in new[] { 300, 700 })
        {
            // The swipe begins and ends inside the control, which is 200 wide, so leaving it is
            // not what stops the button.
            Down(x - 50, 960);
            Up(x + 50, 960);
        }
        Assert.Equal((0, true), (clicks, toggle.IsChecked));
    }

    [Fact]
    public void ASwipePressesASwipeButtonOnceWhereverItEnds()
    {
        var clicks = 0;
        Box("Button", 540, 960, 200, 100).Add(new SwipeButton { Clicked = { () => clicks++ } });
        Down(540, 960);
        Move(580, 960);
        // Counted during the move, before the release. Neither leaving the button nor coming back
        // to the start may count again.
        Assert.Equal(1, clicks);
        Move(540, 1300);
        Up(540, 960);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void APressedButtonSitsOnItsLipUntilThePointerLeavesIt()
    {
        var box = Box("Button", 540, 960, 200, 100);
        var face = new RectTransform();
        box.Add(new SceneObject("Face", face));
        box.Add(new Button { Looks = { new SinkLook { Target = face, Depth = 10 } } });

        Down(540, 960);
        Steps(10);
        Assert.Equal(-10, face.AnchoredPosition.Y, 3);
        // The pointer is still down but no longer over the button, so the face rises without a
        // release.
        Move(540, 1300);
        Steps(10);
        Assert.Equal(0, face.AnchoredPosition.Y, 3);
    }

    [Fact]
    public void TogglesAndSlidersTellOnlyChanges()
    {
        var told = new List<object>();
        var toggle = new Toggle { Changed = { value => told.Add(value) } };
        var slider = new Slider { Changed = { value => told.Add(value) } };
        Box("Toggle", 540, 960, 100, 100).Add(toggle);
        Box("Slider", 540, 400, 400, 50).Add(slider);

        // The toggle is already off, so there is no change to tell. SetSilently changes it without
        // telling, and the click back to false is the first entry.
        toggle.IsChecked = false;
        toggle.SetSilently(true);
        Click(540, 960);
        slider.Value = 0.5f;
        slider.Value = 0.5f;
        // The slider reaches from 340 to 740, so the click sets (640 - 340) / 400 = 0.75.
        Click(640, 400);
        Assert.Equal([false, 0.5f, 0.75f], told);
    }

    [Fact]
    public void TypedTextGoesToTheFieldThatWasClicked()
    {
        var told = new List<string>();
        var field = new InputField { MaxLength = 4 };
        field.Changed.Add(text =>
        {
            told.Add(text);
            // Changes the text from within its own event. That must neither raise the event again
            // nor move the caret, or the letters that follow would land in the wrong place.
            field.Text = text.ToUpperInvariant();
        });
        field.Ended.Add(text => told.Add("end " + text));
        Box("Field", 540, 960, 400, 100).Add(field);

        // No field is in use yet, so these letters are lost.
        Type("no");
        Click(540, 960);
        Type("ab");
        Press(Key.Left);
        // The caret stands between A and B. "c" and "d" fill the four places and "e" is refused
        // without an event, so Backspace removes the D.
        Type("cde");
        Press(Key.Backspace);
        Click(100, 100);
        Assert.Equal(["a", "Ab", "AcB", "ACdB", "ACB", "end ACB"], told);

        static void Type(string text)
        {
            Pointer.Push(new(InputKind.Text, Text: text));
            Steps(1);
        }
    }

    [Fact]
    public void KeysAndLettersOfOneStepCountInTheirOrder()
    {
        var told = new List<string>();
        var field = new InputField();
        field.Accepted.Add(() => told.Add(field.Text));
        Box("Field", 540, 960, 400, 100).Add(field);
        Click(540, 960);
        Pointer.Push(new(InputKind.Text, Text: "Milas"));
        // Everything up to Enter is handled in one step. If the letters were taken before the
        // keys, "Milasou" would lose its end and leave "Milas".
        foreach (var key in new[] { Key.Backspace, Key.Backspace }) Pointer.Push(new(InputKind.Key, Key: key));
        Pointer.Push(new(InputKind.Text, Text: "ou"));
        Press(Key.Enter);
        Assert.Equal(["Milou"], told);
    }

    [Fact]
    public void ATextFieldCountsWholeCharacters()
    {
        var field = new InputField { MaxLength = 9 };
        Box("Field", 540, 960, 400, 100).Add(field);
        Click(540, 960);
        // The length counts UTF-16 units: 1 + 5 + 1 + 2 = 9 just fits. Backspace and the arrow
        // keys, however, go by visible characters, so the astronaut's five units vanish at once.
        Pointer.Push(new(InputKind.Text, Text: "a👩‍🚀é😀"));
        Press(Key.Backspace);
        Assert.Equal("a👩‍🚀é", field.Text);
        Press(Key.Left);
        Press(Key.Backspace);
        Assert.Equal("aé", field.Text);
        // Eight digits and the two units of the face make 10. The face is dropped whole, because
        // half of it would be invalid text.
        field.Text = "12345678😀";
        Assert.Equal("12345678", field.Text);
    }

    [Fact]
    public void MarkedTextGivesWayToWhatIsTyped()
    {
        var field = new InputField { Text = "Mila", MaxLength = 4 };
        Box("Field", 540, 960, 400, 100).Add(field);
        field.Focus();
        field.MarkAll();
        // The field is full, so this fits only if the marked text is removed before the length is
        // checked.
        Pointer.Push(new(InputKind.Text, Text: "Max"));
        Steps(1);
        Assert.Equal("Max", field.Text);
        field.MarkAll();
        // Moving the caret takes the mark away, so the next Backspace removes one letter instead
        // of the whole text.
        Press(Key.End);
        Press(Key.Backspace);
        Assert.Equal("Ma", field.Text);
        field.MarkAll();
        Press(Key.Backspace);
        Assert.Equal("", field.Text);
    }

    [Theory]
    [InlineData("Mila", 1)]
    [InlineData("ليلى", -1)]
    public void TheCaretGoesTheWayThatANameIsRead(string name, int way)
    {
        var (caret, label) = (new RectTransform { SizeDelta = new(5, 50) }, new Label { Align = Alignment.MiddleLeft, FollowsReading = true });
        var field = new InputField { Label = label, Caret = caret };
        var box = Box("Field", 540, 960, 400, 100);
        box.Add(field);
        box.Add(new SceneObject("Text", new RectTransform().Fill()) { label, new SceneObject("Caret", caret) });
        Click(540, 960);
        field.Text = name;
        Press(Key.End);
        var end = caret.LocalPosition.X;
        Press(Key.Home);
        // The field is 400 wide around its centre, so reading starts at -200 from the left, or at
        // 200 for Arabic. From there the end lies one text width further in the direction of
        // reading.
        Assert.Equal(-200 * way, caret.LocalPosition.X, 1f);
        Assert.Equal(way * label.WidthOf(name), end - caret.LocalPosition.X, 1f);
    }

    [Fact]
    public void EscapeBelongsToTheFieldThatIsTypedIn()
    {
        Box("Field", 540, 960, 400, 100).Add(new InputField());
        Click(540, 960);
        Assert.True(InputField.IsTyping);
        Press(Key.Escape);
        // Still typing in the step that brings Escape, so others who look at the key then can tell
        // that it was meant for the field.
        Assert.True(InputField.IsTyping);
        Steps(2);
        Assert.False(InputField.IsTyping);
    }

    private static void Press(Key key)
    {
        Pointer.Push(new(InputKind.Key, Key: key));
        Steps(1);
    }

    private sealed class Counter : Component
    {
        [Fresh] public int Counted { get; private set; }

        public void Count() => Counted++;
    }
}
