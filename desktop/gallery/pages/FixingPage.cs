/*
 * Shows a row of numbered buttons, one for each entry of MiniGameDataTable, over a stage that
 * holds one room at a time. Begin clears the stage, fills a new room and starts it with the data
 * of its level. The first room opens without a press, on the first frame.
 */
using Velvet.Activities;
using Velvet.Desktop.Staging;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>All rooms to fix; the first comes at main level 5.</summary>
[GalleryPage(PageGroup.Screens, "Fixing", "icons/hammer", IsWhole = true)]
internal static class FixingPage
{
    public static SceneObject Build(GalleryStage _)
    {
        var player = TrialPlayer.Begin();
        var stage = new SceneObject("Stage", new RectTransform().Fill());
        var rooms = new SceneObject("Rooms", Pinned(Alignment.UpperCenter, 0, -20, 700, 100)) { new Row { Spacing = 20 } };
        foreach (var (i, game) in MiniGameDataTable.Instance!.data.Index())
            rooms.Add(new PushButton($"Room {i + 1}", ButtonLook.Round(Tint.Purple), At(0, 0, 100, 100))
            {
                Text = $"{i + 1}",
                Clicked = { () => Begin(game.level) },
            });
        // Beginner comes after the stage and the buttons, and the table needs at least one entry
        // for it.
        return new("Page", new RectTransform().Fill()) { stage, rooms, new Beginner { First = () => Begin(MiniGameDataTable.Instance!.data[0].level) } };

        void Begin(int level)
        {
            player.mainLevel = level;
            // Copied to a list first, because destroying a child can change the collection that is
            // being walked.
            foreach (var old in stage.Transform.Children.ToList()) World.Destroy(old.Owner);
            var room = new SceneObject("Room", new RectTransform().Fill());
            MiniGameController.Fill(room);
            stage.Add(room);
            // Current is read after Fill and after the room has joined the stage.
            MiniGameController.Current!.Init(MiniGameDataTable.Instance!.GetData(level));
        }
    }

    /// <summary>
    /// Puts the first Begin off until the page has its first frame, instead of running it while
    /// Build is still at work.
    /// </summary>
    private sealed class Beginner : Component
    {
        public required System.Action First { get; init; }

        protected override void OnFirstFrame() => First();
    }
}
