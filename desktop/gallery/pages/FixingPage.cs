using Velvet.Activities;
using Velvet.Desktop.Staging;
using VelvetEngine;

namespace Velvet.Desktop.Gallery;

/// <summary>The first room to fix, as it comes at main level 5.</summary>
[GalleryPage(PageGroup.Screens, "Fixing", "icons/hammer", IsWhole = true)]
internal static class FixingPage
{
    public static SceneObject Build(GalleryStage _)
    {
        var player = TrialPlayer.Begin();
        player.mainLevel = 5;
        var stage = new SceneObject("Stage", new RectTransform().Fill());
        MiniGameController.Fill(stage);
        stage.Add(new Beginner());
        return stage;
    }

    private sealed class Beginner : Component
    {
        protected override void OnFirstFrame() => MiniGameController.Current!.Init(MiniGameDataTable.Instance!.GetData(5));
    }
}
