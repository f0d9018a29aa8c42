/*
 * Builds the popup that offers things to buy, and ties its pieces to the members that Show and
 * InitTask work on. Register hands Build to the popup system under its type. InitTask later fills
 * in the texts, the picture and the tasks and sets the height of the window, so the content hangs
 * from the upper edge and only the play button follows the lower one.
 */
using System.Runtime.CompilerServices;
using Popup;
using static VelvetEngine.RectTransform;

namespace Dressup;

public sealed partial class PopupTaskDressup
{
    /// <summary>Height of the card without any tasks.</summary>
    private const float EmptyHeight = 826;

    /// <summary>The frame of her picture, and how far her head and arms stand out above it.</summary>
    private const float FrameWidth = 874, FrameHeight = 486, Head = 150;

    /// <summary>She is seen down to her waist.</summary>
    private static readonly TaskEffect Face = new() { type = PostFxType.Part, position = [new(0, 20.5f, 0)] };

    [ModuleInitializer]
    internal static void Register() => PopupSystem.Register(PopupType.PopupTaskDressup, Build);

    private static SceneObject Build()
    {
        // The bar holds this caption as a child and progressText is its label, so what InitTask
        // writes there is seen on the bar.
        var percent = new Caption("Percent", TextLook.OnBar with { Size = 50 }, new RectTransform().Fill());
        var window = new PopupWindow("Card", At(0, -20, 960, EmptyHeight));
        // Her picture begins 150 - 34 = 116 above the card and is 486 + 150 = 636 high, so it ends
        // at -520, exactly where the frame does: -34 - 486. Change these numbers together.
        var popup = new PopupTaskDressup
        {
            Card = new() { From = 0.5f },
            Window = window.Rect,
            Currencies = CurrencyBar.ToLookAt(),
            title = new("Title", Pinned(Alignment.UpperCenter, 0, -466, 762, 136), hasTails: true),
            progressSlider = new("Progress", Pinned(Alignment.UpperCenter, -64, -660, 700, 64)) { percent },
            progressText = percent.Label,
            place = new("Place", new RectTransform().Fill()),
            picture = new("Heroine", Pinned(Alignment.UpperCenter, 0, Head - 34, 820, FrameHeight + Head)),
            taskHolder = new("Tasks", Pinned(Alignment.UpperCenter, 0, -774, 874, 600)) { new Column { Spacing = Gap, Align = Alignment.UpperCenter } },
            PlayButton = new("Play", ButtonLook.Large(Tint.Green), Pinned(Alignment.LowerCenter, 0, -186, 700, 164))
            {
                Key = "button.play",
                SubtitleKey = "tasks.needCoins",
                Sound = "pluck",
                Clicked = { GameDressupController.PlayOn },
            },
        };
        window.CloseButton.Clicked.Add(popup.CloseInternal);
        window.Add(popup.Card);
        window.Above.Add(new Aura("Light", 0, -200));
        // The order is the depth. She comes after the frame and outside its mask, so that her head
        // can stand out above it, while the place and the sun are cut off at its edge.
        foreach (var part in new SceneObject[]
        {
            new Panel("Frame", "kit/row", Pinned(Alignment.UpperCenter, 0, -34, FrameWidth, FrameHeight))
            {
                new Panel("Window", "kit/frame-lilac", new RectTransform().Fill(10, 10, 10, 10))
                {
                    new Mask(),
                    popup.place,
                    new Aura("Sun", 0, 20, hasRays: false),
                },
            },
            popup.picture,
            popup.title,
            popup.progressSlider,
            new Icon("Gift", "icons/gift", Pinned(Alignment.UpperCenter, 346, -602, 160, 160)),
            popup.taskHolder,
        }) window.Add(part);
        // Pinned below the lower edge, it moves down as the card grows: three tasks make it 826 +
        // 3 * (268 + 36) = 1738 high.
        window.Add(popup.PlayButton);
        return new("PopupTaskDressup", new RectTransform().Fill()) { popup, window, popup.Currencies };
    }
}
