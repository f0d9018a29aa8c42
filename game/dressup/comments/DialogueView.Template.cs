/*
 * Builds the bar in which somebody talks and hands back the view that runs it. AddTo makes the
 * parts, gives the view those it changes later, and hangs everything under one full-size object.
 * The two bars hang beside Talk and not in it, so they can slide while Talk fades with the bubble,
 * the faces and the skip button.
 */
using static VelvetEngine.RectTransform;

namespace Dressup;

public sealed partial class DialogueView
{
    private const float TopHeight = 184, BottomHeight = 366;

    /// <summary>The bubble leaves room for whoever speaks.</summary>
    private const float BubbleX = 44, BubbleXOfGuest = 372;

    /// <summary>From the middle of the bubble to its tip.</summary>
    private const float TipX = 361;

    /// <summary>Puts the bar onto a screen, hidden.</summary>
    /// <param name="screen">Where it lies over everything else.</param>
    public static DialogueView AddTo(SceneObject screen)
    {
        var text = new Caption(
            "Text", TextLook.Words with { Size = 50, Color = Palette.Plum }, new RectTransform().Fill(44, 30, 30, 30), align: Alignment.MiddleLeft);
        var next = new Icon("Next", "kit/glyph-down", Pinned(Alignment.LowerRight, -24, -56, 52, 52)) { Image = { Color = Color.Hex("FFC23C") } };
        // Half of the bubble's width of 664 is 332, so the middle of the tip lies 29 beyond its
        // edge; ShowSpeaker mirrors this to -361 for a guest.
        var tip = new Icon("Tip", "kit/bubble-tip", At(TipX, 39, 66, 84));
        var view = new DialogueView
        {
            Talk = new("Talk", new RectTransform().Fill()),
            topPanel = new("Top", isUpper: true, TopHeight),
            botPanel = new("Bottom", isUpper: false, BottomHeight),
            skipButton = StoryBar.NewSkip(),
            bubble = new("Bubble", "kit/tooltip", Pinned(Alignment.LowerLeft, BubbleX, 62, 664, 246)) { text, next, tip },
            next = next,
            Tip = tip.Rect,
            leftCharacter = new("Guest", Pinned(Alignment.LowerLeft, 32, 76, 296, 296)),
            rightCharacter = new("Portrait", Pinned(Alignment.LowerRight, -32, 76, 296, 296)),
            dialogText = text.Label,
        };
        view.skipButton.Clicked.Add(view.Skip);
        screen.Add(new SceneObject("Comments", new RectTransform().Fill())
        {
            new Hitbox(), view, new TouchFeel { Sound = "tab", Target = text.Rect }, view.topPanel, view.botPanel, view.Talk,
        });
        foreach (var part in new Part[] { view.bubble, view.leftCharacter, view.rightCharacter, view.skipButton }) view.Talk.Add(part);
        // The view gets its owner by being added above, so this has to come after it.
        // ShowNextDialogue wakes the owner, and Finish does nothing while it sleeps.
        view.Owner.Active = false;
        return view;
    }
}
