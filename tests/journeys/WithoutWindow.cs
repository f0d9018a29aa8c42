/*
 * Gives tests a folder for the player's files and helpers that begin and step a world.
 * Folders.PlayerData is shared by the whole process, so the constructor points it to a temporary
 * folder and Dispose puts the old one back.
 */
using System.IO;
using Velvet.Desktop.Running;
using Velvet.Services;

namespace Velvet.Tests;

/// <summary>The real game in this process, stepped by the test.</summary>
public abstract class WithoutWindow : IDisposable
{
    /// <summary>
    /// Field initialisers run before the constructor's body, so this still gets the old folder.
    /// </summary>
    private readonly string ownFiles = Folders.PlayerData;
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("velvet-journey-");

    protected WithoutWindow()
    {
        ContentFolder.Find();
        StartScenes.Register();
        Folders.PlayerData = Path.Combine(folder.FullName, "data");
    }

    public void Dispose()
    {
        Folders.PlayerData = ownFiles;
        folder.Delete(recursive: true);
    }

    /// <summary>A new world on an ordinary day.</summary>
    protected static void Begin()
    {
        World.Begin(1);
        Preferences.DeleteAll();
        WallClock.Set(new(2026, 3, 2, 12, 0, 0), 1);
        Platform.Stage = new StandInStage();
        Texts.Load();
    }

    protected static void Steps(int count)
    {
        for (var i = 0; i < count; i++) World.Step();
    }

    protected static void Until(Func<bool> condition)
    {
        // Gives up after 9000 steps. The condition is asked once more afterwards, so asking must
        // not change its answer.
        for (var i = 0; i < 9000 && !condition(); i++) World.Step();
        Assert.True(condition());
    }
}
