/*
 * Builds the popup that tells a level's goals, and registers the builder when the module loads, so
 * that opening it by its type finds it.
 */
using System.Runtime.CompilerServices;
using Popup;
using static VelvetEngine.RectTransform;

namespace Velvet.Levels;

public sealed partial class PopupGameMessageStart
{
    [ModuleInitializer]
    internal static void Register() => PopupSystem.Register(PopupType.PopupGameMessageStart, Build);

    private static SceneObject Build()
    {
        // One transform for two: the popup moves it as its Banner, and the object below hangs on
        // it, so card, ribbon and goals travel together.
        var banner = At(0, 0, 960, 430);
        var goals = new GoalRow("Goals", At(0, -40, 860, 250));
        return new("PopupGameMessageStart", new RectTransform().Fill())
        {
            new PopupGameMessageStart { Goals = goals, Banner = banner },
            new SceneObject("Banner", banner)
            {
                new Image { Sprite = Resources.Picture("kit/card") },
                new Ribbon("Level", Pinned(Alignment.UpperCenter, 0, 76, 700, Ribbon.Height)) { Key = "level.collect" },
                goals,
            },
        };
    }
}
