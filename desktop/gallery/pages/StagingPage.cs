using Dressup;
using Story;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>Every way in which a painting of a story can come to life.</summary>
[GalleryPage(PageGroup.Screens, "Staging", "icons/book", IsWhole = true)]
internal static class StagingPage
{
    private const string Painting = "cutscenes/c1-three-summers";

    public static SceneObject Build(GalleryStage _)
    {
        var stage = new StoryStage("Stage");
        var ways = new ScrollList("Ways", Pinned(Alignment.LowerCenter, 0, 40, 1040, 260), cell: new(310, 110), spacing: new(10, 12));
        stage.Players.Add(ways);
        foreach (var state in Enum.GetValues<ConfigState>())
        {
            ways.Add(new PushButton(state.ToString(), ButtonLook.Small(Tint.Purple), At(0, 0, 310, 110))
            {
                Text = state.ToString().Replace('_', ' '),
                Clicked =
                {
                    () =>
                    {
                        var staging = new Story.Staging(state);
                        stage.Show(Painting, staging.IsCut);
                        staging.Begin(stage.Picture);
                    },
                },
            });
        }
        stage.Show(Painting);
        return stage;
    }
}
