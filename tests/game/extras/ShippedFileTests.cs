/*
 * Loads encrypted config files from a temporary folder and checks the order of the reports. The
 * folder is a static setting: the constructor redirects it and Dispose puts it back, so that later
 * tests find the usual one. Files must be written before LoadConfigs is called, and the steps let
 * the queue run.
 */
using System.IO;
using Velvet.Extras;

namespace Velvet.Tests.Assets;

public sealed class ShippedFileTests : GameTest
{
    /// <summary>
    /// Field initialisers run before the constructor's body, so this still holds the old folder.
    /// </summary>
    private readonly string content = Folders.Content;

    public ShippedFileTests() => Folders.Content = Directory.CreateTempSubdirectory("velvet-files").FullName;

    public override void Dispose()
    {
        base.Dispose();
        Folders.Content = content;
    }

    [Fact]
    public void FilesComeOneAfterAnotherAndADamagedOneHoldsUpNothing()
    {
        Settings.Set("configResourceKey", "Zr8mKp4tLe");
        Directory.CreateDirectory(Path.Combine(Folders.RawFiles, "config"));
        Write("good", JxXXTea.Encrypt("""{"a": 1}""", "Zr8mKp4tLe"));
        Write("damaged", [1, 2, 3, 4, 5]);
        Write("last", JxXXTea.Encrypt("{}", "Zr8mKp4tLe"));
        var loader = ResourceManagerSingletonN.Instance!;
        var told = "";
        loader.ItemLoadComplete.Add(item => told += $"{item.name}:{loader.IsConfigLoaded(item.name)} ");
        loader.AllLoadComplete.Add(() => told += "all");

        loader.LoadConfigs(["good", "damaged", "missing", "last"]);
        Steps(20);

        // A broken and a missing file are both reported as complete but not loaded, and the next
        // one follows.
        Assert.Equal("good:True damaged:False missing:False last:True all", told);
        Assert.Equal(1, loader.GetConfig("good", remove: true)!.GetInt("a"));
        // Taking it with remove has emptied the place.
        Assert.Null(loader.GetConfig("good", remove: true));
        // "last" was loaded as a config and must not be found as a prefab.
        Assert.Null(loader.GetPrefab("last", remove: false));
        // One error for the damaged file and one for the missing one.
        Assert.Equal(2, Errors.Count);
    }

    private static void Write(string name, byte[] bytes) => File.WriteAllBytes(Path.Combine(Folders.RawFiles, "config", name + ".conf"), bytes);
}
