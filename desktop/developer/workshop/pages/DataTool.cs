/*
 * Runs two checks of the game's tables at the press of a button and lists what they log. The
 * checks return nothing that is used here, so Find listens to the log while they run.
 */
using Velvet.Desktop.Gallery;
using Velvet.Developer;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Developer;

/// <summary>Asks the tables of the map whether their ids and pictures exist.</summary>
internal static class DataTool
{
    public static SceneObject Build(GalleryStage _)
    {
        GameConfig.Instance!.LoadAtOnce();
        // Bears the name of its card, by which Workshop looks up the number of faults.
        var found = new FoundList("Data", At(0, -120, 900, 1000));
        return new("Data", new RectTransform().Fill())
        {
            new PushButton("Check", ButtonLook.Large(Tint.Green), Pinned(Alignment.UpperCenter, 0, -40, 520, 150))
            {
                Key = "workshop.data.check",
                Clicked = { () => found.Show(Find()) },
            },
            found,
        };
    }

    /// <summary>What the checks write into the log.</summary>
    private static List<string> Find()
    {
        List<string> found = [];
        Log.Written += Hear;
        CheckGameConfig.CheckAreaId();
        ConfigUnitTesting.Test();
        Log.Written -= Hear;
        return found;

        // Takes messages of every kind, so a plain note counts as much as an error.
        void Hear(string message, string stack, LogKind kind) => found.Add(message);
    }
}
