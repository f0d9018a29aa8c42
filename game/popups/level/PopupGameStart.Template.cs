/*
 * Registers and builds the window that comes before a level. Build makes a booster view for each
 * picture, then the window, then the popup, which takes the window's ribbon as its Title and the
 * views as its list. The handlers are added afterwards, because they need the finished popup. A
 * booster is known to the popup by its position in that list.
 */
using System.Collections.Generic;
using System.Runtime.CompilerServices;
using Popup;
using Velvet.Ui;
using VelvetEngine;
using static VelvetEngine.RectTransform;

namespace Velvet.Popups;

public sealed partial class PopupGameStart
{
    /// <summary>
    /// The order decides the index that a press reports. A fourth picture would get index 3, for
    /// which BoosterUtility.GetHeadStartUnlockLevel answers 0.
    /// </summary>
    [Names<Sprite>]
    private static readonly string[] Boosters = ["icons/sparkles", "board/line-x-red", "board/bomb-blue"];

    [ModuleInitializer]
    internal static void Register() => PopupSystem.Register(PopupType.PopupGameStart, Build);

    private static SceneObject Build()
    {
        List<HeadStartBoosterView> boosters = [];
        foreach (var picture in Boosters) boosters.Add(new("Booster", picture, At(0, 0, 264, 232)));
        var window = new PopupWindow("PopupGameStart", width: 960, y: -60);
        var popup = new PopupGameStart
        {
            Card = new(),
            Title = window.Ribbon,
            Goals = new("Goals", At(0, 0, 872, 272)),
            headStartBoosterViews = boosters,
            PlayButton = new("Play", ButtonLook.Large(Tint.Green), At(0, 0, 620, 192)) { Key = "button.play" },
        };
        popup.PlayButton.Clicked.Add(popup.OnEventButtonGamePlay);
        var row = new SceneObject("Boosters", new RectTransform()) { new Row { Spacing = 40 } };
        for (var i = 0; i < boosters.Count; i++)
        {
            // A fresh copy for each round. The handlers would otherwise share i and read it after
            // the loop, so that each booster would report 3.
            var index = i;
            boosters[i].Clicked.Add(() => popup.OnBoosterPressed(index));
            row.Add(boosters[i]);
        }
        window.CloseButton.Clicked.Add(popup.Leave);
        window.Add(popup);
        window.Add(popup.Card);
        foreach (var part in new SceneObject[]
        {
            new Caption("Collect", TextLook.Heading, At(0, 0, 800, 60)) { Key = "level.collect" },
            popup.Goals,
            new Caption("Take along", TextLook.Heading, At(0, 0, 800, 60)) { Key = "level.takeAlong" },
            row,
            popup.PlayButton,
        }) window.Add(part);
        return window;
    }
}
