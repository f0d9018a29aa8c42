/*
 * Registers a builder for the speech bubble's scene tree when the module loads, and ties the
 * bubble's type to the same path. The builder first makes the parts that refer to each other. It
 * nests them afterwards, so the bubble steers the very arrow, fitter and curve player that stand
 * in the tree.
 */
using System.Runtime.CompilerServices;

namespace Velvet.Ui;

public sealed partial class SpeechBubble
{
    private const string Path = "Bubbles/SpeechBubble";

    [ModuleInitializer]
    internal static void Register()
    {
        Templates.Register(Path, Build);
        BubbleExtension.RegisterBubbleResoucePath<SpeechBubble>(Path);
    }

    /// <summary>It stands above the head of whoever speaks.</summary>
    private static SceneObject Build()
    {
        var text = (TextLook.Words with { Size = 36, Color = Palette.Plum }).NewLabel();
        // The zero pivot makes this position the lower left corner, from which the arrow measures
        // its own place. The size only holds until the fitter sets it for a text.
        var background = new RectTransform { Pivot = Vector2.Zero, AnchoredPosition = new(-160, 34), SizeDelta = new(400, 120) };
        var arrow = new SpeechBubbleArrow { Background = background };
        var fitter = new SpeechBubbleContentSizeFitter { Text = text };
        var motion = new UIElementEffectCurveTemplateAction();
        var content = new SceneObject("Content", new RectTransform())
        {
            new SceneObject("BackgroundImage", background)
            {
                fitter,
                new Image { Sprite = Resources.Picture("kit/tooltip"), TakesTouches = false },
                new SceneObject("Text", new RectTransform()) { text },
            },
            new SceneObject("Arrow", new RectTransform { Pivot = new(0.5f, 1), SizeDelta = new(60, 44) })
            {
                arrow,
                new Image { Sprite = Resources.Picture("kit/tooltip-tip"), TakesTouches = false },
            },
        };
        return new("SpeechBubble", new RectTransform { Anchor = Vector2.Zero })
        {
            new SpeechBubble { content = content, Text = text, Arrow = arrow, Fitter = fitter, inOutCurve = motion },
            motion,
            content,
        };
    }
}
