using Velvet.Ui;
using VelvetEngine;
using static VelvetEngine.RectTransform;

namespace Dressup;

public sealed partial class DialogueView
{
    private const float TopHeight = 184, BottomHeight = 366;

    /// <summary>The bubble leaves room for whoever speaks.</summary>
    private const float BubbleX = 44, BubbleXOfGuest = 372;

    private static readonly Color Bar = Color.Hex("3B1149F2");

    /// <summary>Puts the bar onto a screen, hidden.</summary>
    /// <param name="screen">Where it lies over everything else.</param>
    public static DialogueView AddTo(SceneObject screen)
    {
        var text = new Caption("Text", TextLook.Words with { Size = 50, Color = Palette.Plum }, new RectTransform().Fill(44, 30, 44, 30));
        var view = new DialogueView
        {
            topPanel = new("Top", "kit/pixel", new() { AnchorMin = new(0, 1), AnchorMax = Vector2.One, Pivot = new(0.5f, 1), SizeDelta = new(0, TopHeight) }) { Image = { Color = Bar } },
            botPanel = new("Bottom", "kit/pixel", new() { AnchorMin = Vector2.Zero, AnchorMax = new(1, 0), Pivot = new(0.5f, 0), SizeDelta = new(0, BottomHeight) }) { Image = { Color = Bar } },
            skipButton = new("Skip", ButtonLook.Small(Tint.Purple), Pinned(Alignment.UpperRight, -36, -36, 220, 104)) { Key = "home.skip" },
            bubble = new("Bubble", "kit/tooltip", Pinned(Alignment.LowerLeft, BubbleX, 62, 664, 246)) { text },
            leftCharacter = new("Guest", Pinned(Alignment.LowerLeft, 32, 76, 296, 296)),
            rightCharacter = new("Portrait", Pinned(Alignment.LowerRight, -32, 76, 296, 296)),
            dialogText = text.Label,
        };
        view.skipButton.Clicked.Add(view.Skip);
        screen.Add(new SceneObject("Comments", new RectTransform().Fill()) { new TouchArea(), view, new TouchFeel { Sound = "tab", Target = text.Rect }, view.topPanel, view.botPanel, view.leftCharacter, view.rightCharacter, view.bubble, view.skipButton });
        view.Owner.Active = false;
        return view;
    }
}
