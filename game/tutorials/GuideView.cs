using System;
using Dressup;
using Velvet.Ui;
using VelvetEngine;
using static VelvetEngine.RectTransform;

namespace Velvet.Tutorials;

/// <summary>
/// Dims the screen but for one thing. It stands among the messages, over all popups. A friend says what to do with it, a hand shows where, and only it can be touched:
/// a press reaches <see cref="triggerButton"/>, which lies over it.
/// </summary>
public sealed class GuideView : Part
{
    private const float FadeTime = 0.25f;

    /// <summary>How far the light reaches beyond the thing.</summary>
    private const float Margin = 24;

    /// <summary>How far from the middle of the screen the friend may stand.</summary>
    private const float HighestFriend = 640;

    /// <summary>Below this the hand comes from above.</summary>
    private const float LowestHand = -620;

    /// <summary>Seconds in which the hand shows a wipe, and in which it goes then.</summary>
    private const float WipeTime = 1;
    private const float WipeFade = 0.2f;

    /// <summary>The colour of what matters in a text.</summary>
    private const string Highlight = "ff8400";

    private readonly RectTransform hole = At(0, 0, 100, 100);
    private readonly Icon hand = new("Hand", "icons/hand-up", At(0, 0, 150, 150));
    private readonly RectTransform friend = At(0, 0, 1000, 550);
    private readonly FadeGroup fade = new();
    private readonly LocalizationText tutorialText = new() { autoDisplayOnAwake = false, overrideFont = false };
    private Transform? target;
    private Tween fading, pointing;

    public GuideView(string name) : base(name, new RectTransform().Fill())
    {
        Add(fade);
        Add(new SceneObject("Hole", hole)
        {
            new Image { Sprite = Resources.Picture("kit/tile-sky"), TakesTouches = false },
            new Mask { ShowsShape = false, IsInverted = true },
            new Panel("Dark", "kit/pixel", At(0, 0, 6000, 6000)) { Image = { Color = Palette.Veil } },
        });
        Add(new SceneObject("Trigger", new RectTransform { Size = new(100, 100) }) { new TouchArea(), triggerButton });
        Friend = new("Friend", friend)
        {
            new StoryPerson("Tilda", Pinned(Alignment.LowerLeft, 20, 170, 340, 380)),
            new Panel("Bubble", "kit/tooltip", Pinned(Alignment.LowerCenter, 0, 0, 980, 200)) { new SceneObject("Text", new RectTransform().Fill(40, 26, 40, 26)) { (TextLook.Words with { Size = 46 }).NewLabel(), tutorialText } },
        };
        Add(Friend);
        Add(hand);
        Item.Active = false;
    }

    /// <summary>Who explains; buttons have room below the words.</summary>
    public SceneObject Friend { get; }

    /// <summary>Lies over the thing that is shown.</summary>
    public Button triggerButton { get; } = new();

    /// <summary>What it points at has gone, so that nobody can press it any more.</summary>
    public bool HasLostTarget => Item.Active && (target == null || !target.Owner.ActiveInScene);

    /// <summary>What stands in round brackets is coloured.</summary>
    public void Show(RectTransform thing, RectTransform pressed, [NamesText] string key)
    {
        target = pressed;
        Show(ScreenPlace.Of(thing), ScreenPlace.PointOf(pressed));
        tutorialText.ApplyTextColorWithKey(key, Highlight);
    }

    /// <summary>Lights a place of the screen, counted from its middle, to be pressed or wiped over. What stands in square brackets is coloured.</summary>
    public void Show(Rect light, Vector2 pressed, [NamesText] string key, Vector2? wipedTo = null)
    {
        target = Rect;
        Show(light, pressed);
        if (wipedTo is { } end) ShowWipe(end - pressed);
        tutorialText.text.IsRich = true;
        tutorialText.text.Text = Texts.Of(key).Replace("[", $"<color=#{Highlight}>").Replace("]", "</color>");
    }

    /// <summary>There is nothing to press but to read on: a touch anywhere will do.</summary>
    public void TakeTouchesEverywhere() => ((RectTransform)triggerButton.Transform).Size = Rect.Size * 2;

    public void Hide()
    {
        fade.BlocksTouches = false;
        fading.Kill();
        fading = Tween.Fade(fade, 0, FadeTime).Then(() => Item.Active = false);
    }

    private void Show(Rect light, Vector2 pressed)
    {
        Put(hole, light);
        Put((RectTransform)triggerButton.Transform, light);
        var isLow = pressed.Y < LowestHand;
        hand.Image.Sprite = Resources.Picture(isLow ? "icons/hand-down" : "icons/hand-up");
        hand.Rect.AnchoredPosition = pressed + new Vector2(0, isLow ? 110 : -90);
        friend.AnchoredPosition = new(0, Math.Clamp(light.Center.Y < 0 ? light.Top + 425 : light.Y - 375, -HighestFriend, HighestFriend));
        Item.Active = true;
        fading.Kill();
        fade.BlocksTouches = true;
        fading = Tween.Fade(fade, 1, FadeTime);
        pointing.Kill();
        hand.Rect.LocalScale = Vector3.One;
        hand.Image.Color = Color.White;
        pointing = Tween.Scale(hand.Rect, 0.85f, 0.4f).Ease(Ease.InOutSine).Loop(backAndForth: true);
    }

    private void ShowWipe(Vector2 way)
    {
        pointing.Kill();
        pointing = Tween.Sequence()
            .Insert(0, Tween.MoveAnchored(hand.Rect, hand.Rect.AnchoredPosition + way, WipeTime).Ease(Ease.Linear))
            .Insert(WipeTime, Tween.Fade(hand.Image, 0, WipeFade))
            .Loop();
    }

    private static void Put(RectTransform place, Rect over) =>
        (place.AnchoredPosition, place.Size) = (over.Center, over.Size + new Vector2(2 * Margin, 2 * Margin));
}
