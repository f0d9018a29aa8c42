using System.Diagnostics;
using System.IO;
using Velvet.Tools.Commands;

namespace Velvet.Tools.Methods;

/// <summary>Lets the game play itself and keeps what had to be compiled meanwhile, so that the next build has it done after its start.</summary>
public sealed class FirstMethodsCommand : ICommand
{
    private const string List = "first-methods.txt";

    public string Name => "first-methods";

    public string Help => $"plays for half an hour at sixty times the speed and writes desktop/{List}: what the game compiles before it is needed";

    public int Run(string[] args)
    {
        if (args.Length > 0) throw new Misuse();
        var program = Path.Combine(Repository.Root, ".build/bin/desktop/release/VelvetParade");
        if (!File.Exists(program)) return ICommand.Fail("./play builds the game first.");
        var (kept, built) = (Path.Combine(Repository.Root, "desktop", List), Path.Combine(Path.GetDirectoryName(program)!, List));
        // What was compiled because of the list would stay on it for ever.
        File.Delete(built);
        var data = Directory.CreateTempSubdirectory("velvet-methods-").FullName;
        var start = new ProcessStartInfo(program, ["--by-itself", "--no-sound", "--seed", "4", "--speed", "60", "--quit-after", "1800", "--data", data]);
        start.Environment["DOTNET_STARTUP_HOOKS"] = typeof(FirstMethodsCommand).Assembly.Location;
        start.Environment[CompiledMethods.FileVariable] = Path.Combine(data, List);
        using var game = Process.Start(start)!;
        game.WaitForExit();
        // A game that failed has not come to all methods.
        if (game.ExitCode == 0) File.Copy(Path.Combine(data, List), kept, overwrite: true);
        File.Copy(kept, built, overwrite: true);
        Directory.Delete(data, recursive: true);
        return game.ExitCode;
    }
}
