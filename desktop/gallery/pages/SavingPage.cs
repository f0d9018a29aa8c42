using System.IO;
using Velvet.App;
using Velvet.Assets;

namespace Velvet.Desktop.Gallery;

/// <summary>What a player sees when the game can be neither read nor saved.</summary>
[GalleryPage(PageGroup.Outside, "Saving", "icons/disk")]
internal static class SavingPage
{
    /// <summary>A file below this one can be written once it is a folder.</summary>
    private static string Obstacle => Path.Combine(Folders.PlayerData, "obstacle");

    public static SceneObject Build(GalleryStage stage) => new Openers("Saving",
    [
        ("Full disk", static () =>
        {
            Files.WriteText(Obstacle, "");
            SavedFiles.Write(Path.Combine(Obstacle, "record"), []);
        }),
        ("Room again", MakeRoom),
        ("Unreadable", FailToRead),
    ])
    {
        new Leaving(),
    };

    private static void MakeRoom()
    {
        Files.Delete(Obstacle);
        SavedFiles.WriteAgain();
        if (Directory.Exists(Obstacle)) Directory.Delete(Obstacle, recursive: true);
    }

    /// <summary>The first attempts are made without a word.</summary>
    private static void FailToRead()
    {
        while (World.Find("Launch failure") is null) LaunchFailure.Handle(LaunchFailure.NoRecords, static () => { });
    }

    /// <summary>Other pages can be saved.</summary>
    private sealed class Leaving : Component
    {
        protected override void OnDestroyed() => MakeRoom();
    }
}
