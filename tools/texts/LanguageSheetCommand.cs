using System.Diagnostics;
using System.IO;
using System.Linq;
using SkiaSharp;
using Velvet.Tools.Commands;
using Velvet.Tools.Pictures;
using Velvet.Ui;
using VelvetEngine;

namespace Velvet.Tools.Texts;

/// <summary>Starts the game at a page of the gallery in one language after the other, and joins the pictures into one.</summary>
public sealed class LanguageSheetCommand : ICommand
{
    private const int Columns = 4;

    public string Name => "languages";

    public string Help => "PAGE FILE.png: draws a page of the gallery in every language; needs a screen, such as xvfb-run gives";

    public int Run(string[] args)
    {
        if (args is not [var page, var file]) return ICommand.Fail(Help);
        var folder = Directory.CreateTempSubdirectory("velvet-languages-").FullName;
        var shots = GameLanguage.All.Select(language => (language.Code, Shot: Shoot(page, language.Code, Path.Combine(folder, language.Code)))).ToArray();
        if (shots.Any(static one => one.Shot is null)) return ICommand.Fail($"The page \"{page}\" cannot be shown.");
        ContactSheet.Draw([.. shots.Select(static one => (one.Code, SKBitmap.Decode(one.Shot)))], new(0, 0, Screen.Width, Screen.Height), Columns, file);
        Directory.Delete(folder, recursive: true);
        return 0;
    }

    /// <summary>The picture of a page a second after its start.</summary>
    private static string? Shoot(string page, string language, string folder)
    {
        using var game = Process.Start(Path.Combine(Repository.Root, "play"), ["--no-sound", "--page", page, "--language", language, "--data", folder, "--shots", folder, "--at", "1", "--quit-after", "1.1"]);
        game.WaitForExit();
        return Directory.Exists(folder) ? Directory.GetFiles(folder, "*.png").FirstOrDefault() : null;
    }
}
