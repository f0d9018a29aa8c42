using System.Diagnostics;
using System.IO;
using Velvet.Desktop.Running;

namespace Velvet.Desktop.Bench;

/// <summary>Programs that are measured from outside.</summary>
internal static class OtherProgram
{
    /// <summary>Builds and runs a project of the repository; answers what it prints, or none when it cannot run.</summary>
    public static string? RunProject(string folder, string arguments)
    {
        if (ProgramFolder.With("velvet.slnx") is not { } repository) return null;
        using var build =
            Process.Start(new ProcessStartInfo(
                "dotnet", ["build", Path.Combine(repository, folder), "-c", "Release", "-v", "q", "-nologo", "-noConsoleLogger"]))!;
        build.WaitForExit();
        if (build.ExitCode != 0) return null;
        var program = Path.Combine(repository, ".build", "bin", Path.GetFileName(folder), "release", Path.GetFileName(folder));
        using var process = Process.Start(new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true })!;
        var text = process.StandardOutput.ReadToEnd().Trim();
        process.WaitForExit();
        return process.ExitCode == 0 ? text : null;
    }

    /// <summary>Runs this program once more; answers the last line that it prints.</summary>
    public static string RunSelf(string arguments)
    {
        using var process = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, arguments) { RedirectStandardOutput = true })!;
        var text = process.StandardOutput.ReadToEnd().Trim();
        process.WaitForExit();
        return text[(text.LastIndexOf('\n') + 1)..];
    }
}
