/*
 * Plays a dialogue or a cut-scene from a story file, outside the story's normal course. AddTo
 * builds a stage, creates both players on it and puts stage and test into the given object.
 * TestDialog and TestCutScene then work alike: Begin leaves only the wanted player active, Read
 * turns the file into data, and Initialize hands that data to the player.
 */
using Dressup;
using Story;

namespace Velvet.Developer;

/// <summary>Plays a talk or a cut-scene of a story alone.</summary>
public sealed class TestingStory : Component
{
    /// <summary>The story files of both.</summary>
    [Names<TextAsset>] public required string configDialog { get; init; }
    [Names<TextAsset>] public required string configCutScene { get; init; }
    public required DialogueController dialogController { get; init; }
    public required CutSceneController cutSceneController { get; init; }

    /// <summary>A stage of its own with both players.</summary>
    public static TestingStory AddTo(SceneObject place, [Names<TextAsset>] string dialog, [Names<TextAsset>] string cutScene)
    {
        var stage = new StoryStage("Stage");
        var test = new TestingStory
        {
            configDialog = dialog,
            configCutScene = cutScene,
            dialogController = StoryManager.NewDialogue(stage),
            cutSceneController = StoryManager.NewCutScene(stage),
        };
        place.Add(stage);
        place.Add(test);
        return test;
    }

    public void TestDialog()
    {
        // The player's object is switched on before Initialize, so it is already active when it
        // gets its data.
        Begin(dialogController);
        dialogController.Initialize(new(Read<DialogData>(configDialog), bundle: null), configC1: false, configBgImg: false);
    }

    public void TestCutScene()
    {
        Begin(cutSceneController);
        cutSceneController.Initialize(new(Read<CutSceneData>(configCutScene), bundle: null), configC1: false);
    }

    /// <summary>
    /// Both results are taken as present: the path must name an existing text asset whose JSON
    /// holds a T.
    /// </summary>
    private static T Read<T>([Names<TextAsset>] string path) => PlainJson.Read<T>(Resources.Load<TextAsset>(path)!.Text)!;

    private void Begin(StoryPlayer player)
    {
        (dialogController.Owner.Active, cutSceneController.Owner.Active) = (false, false);
        // Comes after both were switched off, so changing from one player to the other never
        // leaves two active.
        player.Owner.Active = true;
    }
}
