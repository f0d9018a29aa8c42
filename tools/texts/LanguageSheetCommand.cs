/*
 * Runs the game once for each language, takes one picture from each run and draws them all on one
 * sheet. The runs come one after the other, and all have ended before the pictures are checked; a
 * single missing one stops the command before anything is drawn.
 */
using System.Diagnostics;
using System.IO;
using SkiaSharp;
using Velvet.Tools.Commands;
using Velvet.Tools.Pictures;

namespace Velvet.Tools.Texts;

/// <summary>Starts the game in one language after the other, and joins the pictures into one.</summary>
public sealed class LanguageSheetCommand : ICommand
{
    private const int Columns = 4;

    public string Name => "languages";

    public string Help =>
        "FILE.png --page buttons: draws what the game shows after two seconds in every language; takes all options of ./play and needs a screen, such as xvfb-run gives";

    public int Run(string[] args)
    {
        if (args is not [var file, .. var options] || options.Length == 0) throw new Misuse();
        var folder = Directory.CreateTempSubdirectory("velvet-languages-").FullName;
        var shots = GameLanguage.All.Select(language => (language.Code, Shot: Shoot(options, language.Code, Path.Combine(folder, language.Code)))).ToArray();
        if (shots.Any(static one => one.Shot is null)) return ICommand.Fail("There is no picture: see what the game says.");
        ContactSheet.Draw([.. shots.Select(static one => (one.Code, SKBitmap.Decode(one.Shot)))], new(0, 0, Screen.Width, Screen.Height), Columns, file);
        // Comes last because the pictures are decoded from this folder.
        Directory.Delete(folder, recursive: true);
        return 0;
    }

    /// <summary>
    /// Gives the path of a picture, or null when the run left none. Each language has a data folder
    /// of its own, so no run finds what another has saved.
    /// </summary>
    private static string? Shoot(string[] options, string language, string folder)
    {
        // The picture is due at 2 seconds and the game quits at 2.1, so the end has to stay behind
        // the shot.
        using var game = Process.Start(
            Path.Combine(Repository.Root, "play"),
            [.. options, "--no-sound", "--language", language, "--data", folder, "--shots", folder, "--at", "2", "--quit-after", "2.1"]);
        game.WaitForExit();
        return Directory.Exists(folder) ? Directory.GetFiles(folder, "*.png").FirstOrDefault() : null;
    }
}
