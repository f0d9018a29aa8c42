using Velvet.Skeletons;
using Velvet.Ui;
using VelvetEngine;
using static VelvetEngine.RectTransform;

namespace Dressup;

public sealed partial class DialogueView
{
    private const float TopHeight = 184, BottomHeight = 366;

    private static readonly Color Bar = Color.Hex("3B1149F2");

    /// <summary>Puts the bar onto a screen, hidden.</summary>
    /// <param name="screen">Where it lies over everything else.</param>
    /// <param name="name">Who speaks.</param>
    public static DialogueView AddTo(SceneObject screen, [Names<SkeletonDataAsset>("Characters/")] string name)
    {
        var speaker = new StoryPerson(name, At(0, -16, 300, 330));
        var text = new Caption("Text", TextLook.Words with { Size = 50, Color = Palette.Plum }, new RectTransform().Fill(44, 30, 44, 30));
        var view = new DialogueView
        {
            topPanel = new("Top", "kit/pixel", new() { AnchorMin = new(0, 1), AnchorMax = Vector2.One, Pivot = new(0.5f, 1), SizeDelta = new(0, TopHeight) }) { Image = { Color = Bar } },
            botPanel = new("Bottom", "kit/pixel", new() { AnchorMin = Vector2.Zero, AnchorMax = new(1, 0), Pivot = new(0.5f, 0), SizeDelta = new(0, BottomHeight) }) { Image = { Color = Bar } },
            skipButton = new("Skip", ButtonLook.Small(Tint.Purple), Pinned(Alignment.UpperRight, -36, -36, 220, 104)) { Key = "home.skip" },
            bubble = new Panel("Bubble", "kit/tooltip", Pinned(Alignment.LowerLeft, 44, 62, 664, 246)) { text },
            portrait = new SceneObject("Portrait", Pinned(Alignment.LowerRight, -32, 76, 296, 296)) { new Panel("Ring", "kit/mark", new RectTransform().Fill()), new SceneObject("Face", new RectTransform().Fill(10, 10, 10, -30)) { new ClipArea(), speaker } },
            speaker = speaker,
            dialogText = text.Label,
        };
        view.skipButton.Clicked.Add(view.Skip);
        screen.Add(new SceneObject("Comments", new RectTransform().Fill()) { new TouchArea(), view, view.topPanel, view.botPanel, view.portrait, view.bubble, view.skipButton });
        view.Owner.Active = false;
        return view;
    }
}
