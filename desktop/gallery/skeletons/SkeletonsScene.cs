/*
 * Sets up the page: a camera, two backdrops, a board of jellies, the skeleton stage and its panel.
 * The stage is made before the panel, which drives both it and the camera. The second backdrop is
 * given the same distance that the panel moves the camera by.
 */
using Velvet.Desktop.Staging;

namespace Velvet.Desktop.Gallery;

/// <summary>Every skeleton of the game on a stage, beside a board of jellies that fall asleep when the camera looks away.</summary>
[GalleryPage(PageGroup.Content, "Skeletons", "icons/people")]
internal static class SkeletonsScene
{
    private const int Columns = 9;
    private const int Rows = 3;
    private const float BoardHeight = 4.85f;

    public static void Build()
    {
        var camera = SceneSetup.AddCamera(new());
        Stage.AddBackdrop("backgrounds/room");
        Stage.AddBackdrop("backgrounds/hills", SkeletonPanel.Away);
        AddBoard();
        var stage = new SkeletonStage();
        _ = new SceneObject("Stage") { stage };
        stage.Transform.Position = new(0, 0.25f);
        SceneSetup.AddScreen(new()).Add(new SkeletonPanel { Stage = stage, Camera = camera.Transform });
    }

    private static void AddBoard()
    {
        Stage.NewPanel("kit/board", new(Columns + 0.5f, Rows + 0.5f), pixelsPerUnit: 1).Transform.Position = new(0, BoardHeight);
        for (var i = 0; i < Columns * Rows; i++)
        {
            // Centres the grid on the board: jelly 0 lies at (-4, 3.85) and jelly 26 at (4, 5.85).
            // The whole-number division i / Columns gives the row.
            var place = new Vector2(i % Columns - (Columns - 1) / 2f, BoardHeight + i / Columns - (Rows - 1) / 2f);
            // The remainder plus 1 keeps the colour between 1 and BreathingJelly.Colours.
            BreathingJelly.Add((i * 5 + i / Columns) % BreathingJelly.Colours + 1, place, RandomSource.Range(0.8f, 1.2f));
        }
    }
}
