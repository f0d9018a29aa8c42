using System.Runtime.CompilerServices;
using Popup;
using Velvet.Ui;
using VelvetEngine;
using static VelvetEngine.RectTransform;

namespace Dressup;

public sealed partial class PopupTaskDressup
{
    private const float PictureHeight = 486, Head = 110;

    /// <summary>She is seen down to her waist, her head above the frame.</summary>
    private static readonly TaskEffect Face = new() { type = PostFxType.Part, position = [new(0, 20.5f, 0)] };

    [ModuleInitializer]
    internal static void Register() => PopupSystem.Register(PopupType.PopupTaskDressup, Build);

    private static SceneObject Build()
    {
        var percent = new Caption("Percent", TextLook.WhiteNumber with { Lip = 4, LipColor = Color.Hex("6B2350") }, new RectTransform().Fill());
        var tasks = new SceneObject("Tasks", At(0, 0, 868, 560)) { new Column { Spacing = 24, Align = Alignment.UpperCenter } };
        var window = new PopupWindow("PopupTaskDressup", At(0, -20, 960, 1400));
        var popup = new PopupTaskDressup
        {
            Card = new() { From = 0.5f },
            title = new("Title", At(0, 180, 762, 150)),
            progressSlider = new("Progress", At(-50, 50, 700, 64)) { percent },
            progressText = percent.Label,
            picture = new("Heroine", At(0, 700 - 46 - PictureHeight + (PictureHeight + Head) / 2, 820, PictureHeight + Head)),
            taskHolder = tasks,
            PlayButton = new("Play", ButtonLook.Large(Tint.Green), Pinned(Alignment.LowerCenter, 0, -186, 700, 164)) { Key = "button.play", SubtitleKey = "tasks.needCoins", Sound = "pluck", Clicked = { GameDressupController.PlayOn } },
        };
        popup.PlayButton.Item.Active = false;
        window.CloseButton.Clicked.Add(popup.CloseInternal);
        window.Add(popup);
        window.Add(popup.Card);
        foreach (var part in new SceneObject[]
        {
            new Panel("Frame", "kit/tile-lilac", At(0, 700 - 46 - PictureHeight / 2, 868, PictureHeight)),
            popup.picture,
            popup.title,
            popup.progressSlider,
            new Icon("Gift", "icons/gift", At(360, 62, 150, 150)),
        }) window.Add(part);
        tasks.Transform.LocalPosition = new(0, -340);
        window.Add(tasks);
        window.Add(popup.PlayButton);
        return window;
    }
}
