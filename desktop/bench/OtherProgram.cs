using System.Diagnostics;
using System.IO;
using Velvet.Desktop.Running;

namespace Velvet.Desktop.Bench;

/// <summary>Programs that are measured from outside.</summary>
internal static class OtherProgram
{
    /// <summary>Builds a project of the repository; answers its program, or none when it cannot be built.</summary>
    public static string? Build(string folder)
    {
        if (ProgramFolder.With("velvet.slnx") is not { } repository) return null;
        using var build =
            Process.Start(new ProcessStartInfo(
                "dotnet", ["build", Path.Combine(repository, folder), "-c", "Release", "-v", "q", "-nologo", "-noConsoleLogger"]))!;
        build.WaitForExit();
        var name = Path.GetFileName(folder);
        return build.ExitCode == 0 ? Path.Combine(repository, ".build", "bin", name, "release", name) : null;
    }

    /// <summary>Runs this program once more; answers the last line that it prints.</summary>
    /// <param name="arguments">Its options.</param>
    /// <param name="shaders">Where the driver keeps what it has compiled; none is the usual place.</param>
    public static string RunSelf(string arguments, string? shaders = null) => Run(Environment.ProcessPath!, arguments, shaders);

    /// <summary>Runs a program; answers the last line that it prints. One that fails has no figure, and says why.</summary>
    public static string Run(string program, string arguments, string? shaders = null)
    {
        var start = new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true, RedirectStandardError = true };
        if (shaders is not null) start.Environment["MESA_SHADER_CACHE_DIR"] = shaders;
        using var process = Process.Start(start)!;
        var errors = process.StandardError.ReadToEndAsync();
        var text = process.StandardOutput.ReadToEnd().Trim();
        process.WaitForExit();
        if (process.ExitCode != 0) throw new StartException($"{Path.GetFileName(program)} {arguments} has failed: {errors.Result.Trim()}");
        return text[(text.LastIndexOf('\n') + 1)..];
    }
}
