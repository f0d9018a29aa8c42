using System.IO;
using Velvet.Assets;
using Velvet.Sessions;
using Velvet.Tools.Torture;

namespace Velvet.Tools.Commands;

/// <summary>Proves that no crash costs a save: a game in which the player earns and saves without end is killed again and again.</summary>
public sealed class TortureSaveCommand : ICommand
{
    private const int Kills = 200;

    public string Name => "torture-save";

    public string Help => "kills a saving game 200 times; after every kill the player's records must be whole";

    public int Run(string[] args)
    {
        if (args is [var given]) return PlayForever(given);

        var folder = Directory.CreateTempSubdirectory("velvet-torture-").FullName;
        var (random, latest, whole, midway, between) = (new Random(), 0, 0, 0, 0);
        for (var kill = 0; kill < Kills; kill++)
        {
            DoomedGame.Kill(Name, folder, TimeSpan.FromMilliseconds(random.NextDouble() * 30));
            if (RemoveHalves(folder)) midway++;
            if (File.Exists(Path.Combine(folder, "data/pending.json"))) between++;
            var found = Load(folder);
            if (found > latest) whole++;
            else Console.Error.WriteLine($"Kill {kill + 1}: save {found} after save {latest}");
            latest = Math.Max(found, latest);
        }
        Directory.Delete(folder, recursive: true);
        Console.WriteLine($"{whole} of {Kills} restarts read whole records.");
        Console.WriteLine($"{midway} kills came in the middle of a write, {between} between the two records; {latest} saves were written.");
        return whole == Kills ? 0 : 1;
    }

    private static string ListPath => Folders.PlayerData + "/queue.bin";

    /// <summary>What a killed write leaves beside the file that it was for.</summary>
    private static bool RemoveHalves(string folder)
    {
        string[] halves = [.. Directory.GetFiles(folder, "*.new", SearchOption.AllDirectories), .. Directory.GetFiles(folder, "*_temp", SearchOption.AllDirectories)];
        Array.ForEach(halves, File.Delete);
        return halves.Length > 0;
    }

    private static int PlayForever(string folder)
    {
        for (var number = Load(folder) + 1; number > 0; number++)
        {
            World.Step();
            (PlayerData.current!.gemCount, UserModel.Current!.StarInfo.Base) = (number, number);
            if (!PlayerFiles.Save() || !FileUtil.SafeBinaryFormatterWrite(ListPath, new List<int> { number })) return 1;
            Console.WriteLine(number);
        }
        return 1;
    }

    /// <summary>Starts a game with what was saved. Tells the number of the save, which the list may have one apart; -1 when something is not whole.</summary>
    private static int Load(string folder)
    {
        World.Begin();
        DoomedGame.Load(folder);
        GameManager_N.Instance!.InitUser();
        var (gems, stars, listed) = (PlayerData.current!.gemCount, UserModel.Current!.StarInfo.Star, FileUtil.SafeBinartFormatterReadList<int>(ListPath).SingleOrDefault());
        return SavedFiles.HasLost || gems != stars || Math.Abs(gems - listed) > 1 ? -1 : Math.Min(gems, listed);
    }
}
