/*
 * Builds a plain stage with a picture, a person and a card of words, and gives two ways out: the
 * button and the back key. BuildScene puts a LevelShell into the stage itself, so that its OnFrame
 * can look for the key. Both ways end in GoHome, which leaves the change of scene to
 * GameManager_N.
 */
using Dressup;
using Velvet.Ui;
using VelvetEngine;
using static VelvetEngine.RectTransform;

namespace Velvet.App;

/// <summary>The stage of a level that has no board yet: somebody says so, and there is a way home.</summary>
internal sealed class LevelShell : Component
{
    public static void BuildScene()
    {
        SceneSetup.AddCamera(new());
        SceneSetup.AddScreen(new() { Place = CanvasPlace.BeforeCamera }).Add(new SceneObject("Stage", new RectTransform().Fill())
        {
            new LevelShell(),
            new Image { Sprite = Resources.Picture("stage/back") },
            new StoryPerson("Tilda", At(0, 40, 750, 1000)) { Mood = "surprised" },
            new Panel("Card", "kit/card", At(0, -560, 920, 300)) { new Caption("Words", TextLook.Heading, new RectTransform().Fill(60, 40, 60, 40)) { Key = "CommingSoon.textMiddle" } },
            new PushButton("Home", ButtonLook.Side, Pinned(Alignment.UpperLeft, 40, -40, 150, 150)) { Icon = "icons/house", Clicked = { GoHome } },
            new SceneObject("Panels", new RectTransform().Fill()) { new PopupPanelManager() },
        });
    }

    protected override void OnFrame()
    {
        if (BackKey.IsPressed) GoHome();
    }

    /// <summary>
    /// Without a GameManager_N a press does nothing, and the player stays here.
    /// </summary>
    private static void GoHome() => GameManager_N.Instance?.GotoMapScene();
}
