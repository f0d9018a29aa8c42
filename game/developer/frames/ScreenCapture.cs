using System.Collections;
using System.Globalization;
using System.IO;

namespace Velvet.Developer;

/// <summary>Takes pictures of what the player sees, and keeps them among the player's files.</summary>
public sealed class ScreenCapture : Component
{
    /// <summary>The latest picture.</summary>
    [Fresh] public Texture? captureTexture { get; private set; }

    public string saveDir { get; set; } = "ScreenShot";

    public void Take() => StartRoutine(screenCapture2());

    /// <summary>Only keeps the next picture.</summary>
    public IEnumerator screenCapture()
    {
        var picture = Screenshot.Next();
        yield return picture;
        if (picture.Png.Length > 0) captureTexture = Texture.FromBytes("capture", picture.Png);
    }

    /// <summary>Keeps it as a file too.</summary>
    public IEnumerator screenCapture2()
    {
        var picture = Screenshot.Next();
        yield return picture;
        if (picture.Png.Length == 0) yield break;
        captureTexture = Texture.FromBytes("capture", picture.Png);
        var name = getCaptureName();
        if (Files.WriteBytes(name, picture.Png)) Log.Info($"Capture Success: {name}");
    }

    public string getCaptureName()
    {
        var folder = Path.Combine(Folders.PlayerData, saveDir);
        Files.MakeFolder(folder);
        return string.Create(CultureInfo.InvariantCulture, $"{folder}/capture_{WallClock.Now:yyyy-MM-dd_HH-mm-ss}.png");
    }
}
