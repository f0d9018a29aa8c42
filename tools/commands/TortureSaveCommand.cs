using System;
using System.Collections.Generic;
using System.Diagnostics;
using System.IO;
using System.Linq;
using System.Threading;
using Velvet.Foundation;

namespace Velvet.Tools.Commands;

/// <summary>Proves that no crash costs a save: a process that does nothing but save is killed again and again.</summary>
public sealed class TortureSaveCommand : ICommand
{
    private const int Kills = 200;
    private const string Key = "torture";

    public string Name => "torture-save";

    public string Help => "kills a saving process 200 times; after every kill the save must be whole";

    public int Run(string[] args)
    {
        if (args is [var given]) return SaveForever(given);

        var folder = Directory.CreateTempSubdirectory("velvet-torture-").FullName;
        var (random, latest, whole, midway) = (new Random(), 0, 0, 0);
        for (var kill = 0; kill < Kills; kill++)
        {
            KillASaver(folder, TimeSpan.FromMilliseconds(random.NextDouble() * 30));
            if (File.Exists(SavePath(folder) + "_temp") || File.Exists(ListPath(folder) + "_temp")) midway++;
            var found = ReadSave(folder);
            if (found > latest) whole++;
            else Console.Error.WriteLine($"Kill {kill + 1}: save {found} after save {latest}");
            latest = Math.Max(found, latest);
        }
        Directory.Delete(folder, recursive: true);
        Console.WriteLine($"{whole} of {Kills} restarts read a whole save.");
        Console.WriteLine($"{midway} kills came in the middle of a write; {latest} saves were written.");
        return whole == Kills ? 0 : 1;
    }

    private static string SavePath(string folder) => Path.Combine(folder, "user.db");
    private static string ListPath(string folder) => Path.Combine(folder, "queue.bin");

    private static void KillASaver(string folder, TimeSpan after)
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!, ["torture-save", folder]) { RedirectStandardOutput = true };
        using var saver = Process.Start(start)!;
        saver.StandardOutput.ReadLine();
        Thread.Sleep(after);
        saver.Kill();
        saver.WaitForExit();
    }

    private static int SaveForever(string folder)
    {
        for (var number = ReadSave(folder) + 1; ; number++)
        {
            var text = MakeSave(number);
            if (!FileUtil.SafeWriteAllBytes(SavePath(folder), JxXXTea.Encrypt(text, Key))) return 1;
            if (!FileUtil.SafeBinaryFormatterWrite(ListPath(folder), new List<string> { text })) return 1;
            Console.WriteLine(number);
        }
    }

    /// <summary>The number of the save in both files, which may be one apart; -1 when one is not whole, 0 before the first.</summary>
    private static int ReadSave(string folder)
    {
        if (FileUtil.SafeReadAllBytes(SavePath(folder)) is not { } bytes) return 0;
        var save = Check(JxXXTea.DecryptToString(bytes, Key));
        var list = FileUtil.SafeBinartFormatterReadList<string>(ListPath(folder));
        return save > 0 && Check(list.SingleOrDefault()) is var other && (other == save || other == save - 1) ? save : -1;
    }

    private static int Check(string? text)
    {
        var number = StringUtil.DeserializeFromStringToJxJson(text)?.GetInt("number") ?? 0;
        return number > 0 && text == MakeSave(number) ? number : 0;
    }

    /// <summary>Its length changes, so that a mix of two saves is found out.</summary>
    private static string MakeSave(int number)
    {
        var save = JxJSONObject.CreateDict();
        save.Add("number", number);
        for (var i = 0; i < 1000 + number % 500; i++) save.Add($"level{i}", number + i);
        return save.ToString();
    }
}
