/*
 * Plays a talk or a cut-scene over the page. Both live in stage.Front, which is active just while
 * one of them plays: a button turns it on, and the controllers' callback turns it off.
 */
using Velvet.Desktop.Gallery;
using Velvet.Developer;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Developer;

/// <summary>A talk and a cut-scene, each by itself.</summary>
internal static class StoryTool
{
    public static SceneObject Build(GalleryStage stage)
    {
        var test = TestingStory.AddTo(stage.Front, "story/c1c1-dialogue-1", "story/c1c1-cutscene-2");
        var theatre = stage.Front;
        theatre.Active = false;
        // Both controllers share one callback, so either brings the page back to its buttons.
        test.dialogController.Callback = test.cutSceneController.Callback = () => theatre.Active = false;
        return new("Story", new RectTransform().Fill())
        {
            new Icon("Clapper", "icons/film", At(0, 320, 420, 420)),
            NewButton("Talk", "workshop.story.talk", -60, test.TestDialog),
            NewButton("Scene", "workshop.story.scene", -270, test.TestCutScene),
        };

        PushButton NewButton(string name, TextKey key, float y, Action play) => new(name, ButtonLook.Large(Tint.Purple), At(0, y, 520, 160))
        {
            Key = key,
            Clicked =
            {
                () =>
                {
                    // Comes before play, since the theatre is inactive at the start and after
                    // every callback.
                    theatre.Active = true;
                    play();
                },
            },
        };
    }
}
