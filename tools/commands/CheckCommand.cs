/*
 * Builds the content first and gives up with 1 if that fails, then runs every check through
 * Faultless, waits for the faults and prints them by file. The folder for player data is
 * redirected before the first check runs, as the checks may open templates that write there.
 */
using System.IO;
using Velvet.Tools.Checks;

namespace Velvet.Tools.Commands;

/// <summary>Names every fault that the checks find in the content.</summary>
public sealed class CheckCommand : ICommand
{
    /// <summary>
    /// These objects can be created before the build has run and the folder is set, so their
    /// constructors must not read built content.
    /// </summary>
    private static readonly ICheck[] Checks =
    [
        new AnimationNamesCheck(),
        new AtlasCheck(),
        new ChaptersCheck(),
        new CodeNamesCheck(),
        new CopyCheck(),
        new CreditsCheck(),
        new FontCheck(),
        new GridPiecesCheck(),
        new GridsCheck(),
        new LessonsCheck(),
        new RoadCheck(),
        new MotionCheck(),
        new LayerCheck(),
        new PictureCheck(),
        new SoundCheck(),
        new SoundNamesCheck(),
        new SettingsCheck(),
        new StagesCheck(),
        new StoryCheck(),
        new TemplateCheck(),
        new MapCheck(),
        new MapDataCheck(),
        new TextCheck(),
        new TraysCheck(),
    ];

    public string Name => "check";

    public string Help => "builds the content and names each fault in it; ends with 1 if there is any. What had none is not checked again until it changes";

    public int Run(string[] args)
    {
        // The checks read what is built.
        if (new BuildCommand().Run([]) != 0) return 1;
        // What templates store while they are opened is no part of the player's own data.
        Folders.PlayerData = Path.Combine(Repository.Root, ".build", "player");
        // The sort is stable, so faults of the same file keep the order in which they came.
        var faults = Awaited.TakeFrom([.. Checks.SelectMany(Faultless.Run)]).OrderBy(f => f.File, StringComparer.Ordinal).ToArray();
        foreach (var fault in faults) Console.WriteLine($"{fault.File}: {fault.Message}");
        Console.WriteLine(faults.Length == 0 ? "Content: no faults" : $"Content: {faults.Length} faults");
        return faults.Length == 0 ? 0 : 1;
    }
}
