/*
 * Hands one shared context to every build step in turn and then runs it, so that the steps must
 * all have had their turn before any result is counted. The exit code is 1 when something failed
 * or a file could not be read or written, and 0 otherwise; the check command relies on it.
 */
using System.Diagnostics;
using System.IO;
using Velvet.Tools.Build;
using Velvet.Tools.Bundles;
using Velvet.Tools.Pictures;
using Velvet.Tools.Skeletons;
using Velvet.Tools.Stages;
using Velvet.Tools.Tables;
using Velvet.Tools.Texts;
using Velvet.Tools.Trays;

namespace Velvet.Tools.Commands;

/// <summary>Brings the built content up to date.</summary>
public sealed class BuildCommand : ICommand
{
    private static readonly IBuildStep[] Steps =
    [
        new AtlasStep(),
        new CopyStep(),
        new SkeletonStep(),
        new BundleStep(),
        new TextStep(),
        new TableStep(),
        new StageStep(),
        new TrayStep(),
    ];

    public string Name => "build";

    public string Help => "builds content/ into .build/content/; only what has changed is made again";

    public int Run(string[] args)
    {
        var watch = Stopwatch.StartNew();
        var context = new BuildContext();
        foreach (var step in Steps) step.Build(context);

        BuildResult result;
        try
        {
            result = context.Run();
        }
        catch (Exception error) when ((error.InnerException ?? error) is IOException fault)
        {
            // Only an IOException gets here, thrown directly or wrapped one level deep in another
            // error; all else passes on to the caller.
            Console.Error.WriteLine($"The content cannot be built: {fault.Message}");
            return 1;
        }
        // Stays silent when nothing was made and nothing failed.
        if (result.Made + result.Failed > 0)
            Console.WriteLine($"Content: {result.Made} made, {result.Failed} failed, {watch.Elapsed.TotalSeconds:0.0} s");
        return result.Failed > 0 ? 1 : 0;
    }
}
