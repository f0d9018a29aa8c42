using Dressup;
using Velvet.Desktop.Staging;

namespace Velvet.Desktop.Gallery;

/// <summary>How a chapter ends at home: in confetti, and with the light that stays behind the heroine.</summary>
[GalleryPage(PageGroup.Screens, "Chapter complete", "icons/sparkles", IsWhole = true)]
internal static class ChapterEndPage
{
    public static SceneObject Build(GalleryStage _)
    {
        var record = TrialPlayer.Begin().dressupData;
        record.Initialize();
        record.SetupNextStory();
        Match3.TutorialView.HasTaught = true;
        var home = new SceneObject("Home", new RectTransform().Fill());
        GameDressupController.Fill(home);
        home.Add(new Celebrates());
        return home;
    }

    private sealed class Celebrates : Component
    {
        protected override void OnFirstFrame() => Owner.Get<PostDressupCompleteEffect>()!.Play(0, null);
    }
}
