using System.IO;
using Velvet.App;
using Velvet.Assets;
using Velvet.Popups;

namespace Velvet.Desktop.Gallery;

/// <summary>What a player sees when the game can be neither read nor saved.</summary>
[GalleryPage(PageGroup.Outside, "Saving", "icons/disk")]
internal static class SavingPage
{
    /// <summary>A file in the place of a folder: what is saved below it fails, as on a full disk, until it is gone.</summary>
    private static string Obstacle => Path.Combine(Folders.PlayerData, "obstacle");

    public static SceneObject Build(GalleryStage stage) => new Openers("Saving",
    [
        ("Full disk", static () =>
        {
            Files.WriteText(Obstacle, "");
            SavedFiles.Write(Path.Combine(Obstacle, "record"), []);
        }),
        ("Another game", static () => KeptGameNotice.Tell("609", "/home/player/.local/share/velvet-parade/other-game-1224331507", static () => { })),
        ("Room again", MakeRoom),
        ("Unreadable", FailToRead),
    ])
    {
        new Leaving(),
    };

    private static void MakeRoom()
    {
        File.Delete(Obstacle);
        SavedFiles.WriteAgain();
        if (File.Exists(Obstacle)) File.Delete(Obstacle);
        if (Directory.Exists(Obstacle)) Directory.Delete(Obstacle, recursive: true);
    }

    /// <summary>Fails again and again until the player is told of it: the first times, the game only tries once more.</summary>
    private static void FailToRead()
    {
        while (World.Find("Launch failure") is null) LaunchFailure.Handle(LaunchFailure.NoRecords, static () => { });
    }

    /// <summary>Lets the game save again when the page closes.</summary>
    private sealed class Leaving : Component
    {
        protected override void OnDestroyed() => MakeRoom();
    }
}
