using Dressup;
using Story;

namespace Velvet.Developer;

/// <summary>Plays a talk or a cut-scene of a story alone.</summary>
public sealed class TestingStory : Component
{
    private DialogData? dialogView;
    private CutSceneData? cutSceneView;

    /// <summary>The story files of both.</summary>
    [Names<TextAsset>] public required string configDialog { get; init; }
    [Names<TextAsset>] public required string configCutScene { get; init; }
    public required DialogueController dialogController { get; init; }
    public required CutSceneController cutSceneController { get; init; }

    public void TestDialog()
    {
        if (dialogView is null) return;
        Begin(dialogController);
        dialogController.Initialize(dialogView, Cast.NerysEveryday, configC1: false);
    }

    public void TestCutScene()
    {
        if (cutSceneView is null) return;
        Begin(cutSceneController);
        cutSceneController.Initialize(cutSceneView, Cast.NerysEveryday);
    }

    protected override void OnFirstFrame() => (dialogView, cutSceneView) = (Read<DialogData>(configDialog), Read<CutSceneData>(configCutScene));

    private static T? Read<T>([Names<TextAsset>] string path) where T : class =>
        Resources.Load<TextAsset>(path) is { } file ? PlainJson.Read<T>(file.Text) : null;

    private void Begin(StoryPlayer player)
    {
        (dialogController.Owner.Active, cutSceneController.Owner.Active) = (false, false);
        player.Owner.Active = true;
    }
}
