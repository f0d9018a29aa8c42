using Velvet.People;
using Velvet.Tutorials;
using static VelvetEngine.RectTransform;

namespace Match3;

/// <summary>
/// Dims the screen but for what it is about. It stands among the messages, over all popups. A friend says what to do with it, a hand shows where, and only it
/// can be touched: a press reaches <see cref="triggerButton"/>, which lies over it.
/// </summary>
public partial class TutorialView : Part
{
    private const float FadeTime = 0.25f;

    /// <summary>A touch just beside the light counts too.</summary>
    private const float Grace = 24.8f;

    /// <summary>How far from the middle of the screen the friend may stand; below her words is room for a button.</summary>
    private const float HighestFriend = 728, LowestFriend = -640;

    /// <summary>How far the friend's middle stays from what she stands above, with room for that button, and from what she stands below.</summary>
    private const float ToLower = 400, ToUpper = 350;

    /// <summary>Between the light and the name of what stands in it.</summary>
    private const float NameGap = 20;

    /// <summary>Below this the hand comes from above.</summary>
    private const float LowestHand = -620;

    /// <summary>Seconds in which the hand shows a wipe, and in which it goes then.</summary>
    private const float WipeTime = 1;
    private const float WipeFade = 0.2f;

    /// <summary>The colour of what matters in a text.</summary>
    private const string Highlight = "D8387C";

    /// <summary>The bubble's height with one line; what does not fit gets a second one.</summary>
    private const float OneLine = 170, TwoLines = 230;

    private readonly Icon hand = new("Hand", "icons/hand-up", At(0, 0, 150, 150));
    private readonly RectTransform friend = At(0, 0, 1000, 500);
    private readonly FadeGroup fade = new() { Alpha = 0 };
    private readonly TouchFeel feel = new();
    private readonly Panel bubble;
    private readonly TouchesAround around = new();
    private readonly Panel namePlate = new("Name of lit", "kit/pill", At(0, 0, 300, 72));
    private readonly Caption nameOfLit = new("Name", TextLook.WhiteNumber with { Size = 40 }, new RectTransform().Fill(20, 4, 20, 4));
    private Tween fading, pointing;

    static TutorialView() => World.OnReset(static () => HasTaught = false);

    public TutorialView(string name) : base(name, new RectTransform().Fill())
    {
        Add(fade);
        Add(canvasMask);
        canvasMask.Add(dark);
        Add(new SceneObject("Trigger", new RectTransform { Size = new(100, 100) }) { new Hitbox(), triggerButton, feel });
        Words.LeastSize = 36;
        bubble = new("Bubble", "kit/card", Pinned(Alignment.LowerCenter, 0, 0, 980, OneLine))
        {
            new SceneObject("Text", new RectTransform().Fill(30, 46, 30, 54)) { Words },
            new SpeakerTag { Key = "people.Tilda" },
        };
        Friend = new("Friend", friend)
        {
            new StoryPerson("Tilda", Pinned(Alignment.LowerLeft, 20, 100, 340, 380)),
            bubble,
        };
        Friend.Add(skipButton);
        Add(Friend);
        namePlate.Add(nameOfLit);
        Add(namePlate);
        Add(hand);
        Add(new SceneObject("Around", new RectTransform().Fill()) { new FadeGroup { IgnoresGroupsAbove = true }, around });
        around.Owner.Active = Item.Active = false;
    }

    /// <summary>Who explains; buttons have room below the words.</summary>
    public SceneObject Friend { get; }

    /// <summary>Round things stand in round light.</summary>
    public bool IsRound { private get; set; }

    /// <summary>Lies over the thing that is shown. Two pieces are swapped by a swipe.</summary>
    public Button triggerButton { get; } = new SwipeButton();

    /// <summary>Leaves the whole guide, beside who explains. Only there when it is wanted, and once all is to be seen.</summary>
    public PushButton skipButton { get; } = new("Skip", ButtonLook.Quiet, Pinned(Alignment.LowerRight, -20, 230, 240, 86))
    {
        Icon = "kit/glyph-skip",
        Key = "board.skip",
    };
    public bool showSkipButton { private get; init; }

    public bool IsShown { get; private set; }

    /// <summary>Nothing but what is told of can be touched.</summary>
    public bool CoversRest { set => around.Owner.Active = value; }

    /// <summary>Something has been explained since the latest level began, or since the player last came home. Home then tells of nothing new itself.</summary>
    public static bool HasTaught { get; set; }

    /// <summary>The words in the bubble: one line is best.</summary>
    public Label Words { get; } = (TextLook.Words with { Size = 46 }).NewLabel();

    /// <summary>Shows a thing and where to press. What stands in round brackets is coloured.</summary>
    public void Show(RectTransform thing, RectTransform pressed, [NamesText] string key)
    {
        feel.Target = pressed;
        Light(ScreenPlace.Of(thing));
        Point(ScreenPlace.Of(thing), ScreenPlace.HandOn(pressed));
        Say(key, '(', ')');
    }

    /// <summary>Lights a place of the screen, counted from its middle, to be pressed or wiped over. What stands in square brackets is coloured.</summary>
    public void Show(Rect light, Vector2 pressed, [NamesText] string key, Vector2? wipedTo = null)
    {
        Light(light);
        ShowLit(light, pressed, key, wipedTo);
    }

    /// <summary>The same for what has been lit before, place by place.</summary>
    /// <param name="around">All that is lit.</param>
    public void ShowLit(Rect around, Vector2 pressed, [NamesText] string key, Vector2? wipedTo = null)
    {
        feel.Target = slotMasks[0].Transform;
        Point(around, pressed);
        if (wipedTo is { } end) ShowWipe(end - pressed);
        Say(key, '[', ']');
    }

    /// <summary>Lights places of the screen and says what is there. Touches go on to what lies below them, and to the board, if there is one.</summary>
    public void Tell(IReadOnlyList<Rect> lights, [NamesText] string key, Rect? board = null)
    {
        Light([.. lights]);
        var all = lights.Aggregate(VelvetEngine.Rect.Around);
        ShowLit(all, all.Center, key);
        hand.Item.Active = fade.BlocksTouches = false;
        around.Open = board is { } played ? [.. lights, played] : [.. lights];
        around.Owner.Active = true;
    }

    /// <summary>Says what the lit thing is called, on the side where there is more room.</summary>
    public void Name(Rect light, [NamesText] string key)
    {
        nameOfLit.Key = key;
        var way = light.Center.X < 0 ? 1 : -1;
        namePlate.Rect.AnchoredPosition = light.Center + new Vector2(way * (light.Width / 2 + Margin + NameGap + namePlate.Rect.Width / 2), 0);
        namePlate.Item.Active = true;
    }

    /// <summary>There is nothing to press but to read on: a touch anywhere will do.</summary>
    public void TakeTouchesEverywhere() => ((RectTransform)triggerButton.Transform).Size = Rect.Size * 2;

    public void Hide()
    {
        if (IsShown) HastyTouches.HoldBack();
        IsShown = fade.BlocksTouches = around.Owner.Active = false;
        fading.Kill();
        fading = Tween.Fade(fade, 0, FadeTime).Then(() => Item.Active = false);
    }

    private void Point(Rect light, Vector2 pressed)
    {
        SetTrigger(light);
        PutHand(pressed);
        var top = MathF.Max(light.Top, hand.Rect.AnchoredPosition.Y + hand.Rect.Height / 2);
        SetCharacterPosition(light.Center.Y < 0 ? top + ToLower : light.Y - ToUpper);
        IsShown = Item.Active = fade.BlocksTouches = HasTaught = true;
        namePlate.Item.Active = false;
        fading.Kill();
        skipButton.Item.Active = false;
        fading = Tween.Fade(fade, 1, FadeTime).Then(() => skipButton.Item.Active = showSkipButton && fade.BlocksTouches);
    }

    private void SetTrigger(Rect light)
    {
        var trigger = (RectTransform)triggerButton.Transform;
        (trigger.AnchoredPosition, trigger.Size) = (light.Center, light.Size + new Vector2(2 * Margin + Grace, 2 * Margin + Grace));
    }

    private void PutHand(Vector2 pressed)
    {
        var isLow = pressed.Y < LowestHand;
        hand.Item.Active = true;
        hand.Image.Sprite = Resources.Picture(isLow ? "icons/hand-down" : "icons/hand-up");
        hand.Rect.AnchoredPosition = pressed + new Vector2(0, isLow ? 110 : -90);
        pointing.Kill();
        hand.Rect.LocalScale = Vector3.One;
        hand.Image.Color = Color.White;
        pointing = Tween.Scale(hand.Rect, 0.85f, 0.4f).Ease(Ease.InOutSine).Loop(backAndForth: true);
    }

    /// <summary>She stands where she hides nothing.</summary>
    private void SetCharacterPosition(float y) => friend.AnchoredPosition = new(0, Math.Clamp(y, LowestFriend, HighestFriend));

    /// <summary>A rich text that colours what stands in the brackets, and drops these.</summary>
    public static string Coloured([NamesText] string key, char from, char to, string color = Highlight) =>
        Texts.Of(key).Replace($"{from}", $"<color=#{color}>").Replace($"{to}", "</color>");

    private void Say([NamesText] string key, char from, char to)
    {
        Write(Coloured(key, from, to));
        ShowText();
    }

    private void Write(string text)
    {
        Words.IsRich = true;
        Words.Text = text;
        bubble.Rect.Height = OneLine;
        if (Words.ShownSize <= Words.LeastSize) bubble.Rect.Height = TwoLines;
    }

    /// <summary>The bubble pops up a little.</summary>
    public void ShowText()
    {
        Tween.KillOf(bubble.Rect);
        bubble.Rect.LocalScale = new(0.8f, 0.8f, 1);
        Tween.Scale(bubble.Rect, 1, 0.2f).Ease(Ease.OutBack);
    }

    private void ShowWipe(Vector2 way)
    {
        pointing.Kill();
        pointing = Tween.Sequence()
            .Insert(0, Tween.MoveAnchored(hand.Rect, hand.Rect.AnchoredPosition + way, WipeTime).Ease(Ease.Linear))
            .Insert(WipeTime, Tween.Fade(hand.Image, 0, WipeFade))
            .Loop();
    }
}
