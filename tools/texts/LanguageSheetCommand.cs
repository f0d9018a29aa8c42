using System.Diagnostics;
using System.IO;
using System.Linq;
using SkiaSharp;
using Velvet.Tools.Commands;
using Velvet.Ui;

namespace Velvet.Tools.Texts;

/// <summary>Starts the game at a page of the gallery in one language after the other, and joins the pictures into one.</summary>
public sealed class LanguageSheetCommand : ICommand
{
    private const int Columns = 4;
    private const float Scale = 0.45f;
    private static readonly SKSizeI Screen = new((int)(1080 * Scale), (int)(1920 * Scale));

    public string Name => "languages";

    public string Help => "PAGE FILE.png: draws a page of the gallery in every language; needs a screen, such as xvfb-run gives";

    public int Run(string[] args)
    {
        if (args is not [var page, var file]) return ICommand.Fail(Help);
        var folder = Directory.CreateTempSubdirectory("velvet-languages-").FullName;
        using var sheet = new SKBitmap(Screen.Width * Columns, Screen.Height * ((GameLanguage.All.Length + Columns - 1) / Columns));
        using (var canvas = new SKCanvas(sheet))
        {
            foreach (var (number, language) in GameLanguage.All.Index())
            {
                if (Shoot(page, language.Code, Path.Combine(folder, language.Code)) is not { } shot) return ICommand.Fail($"The page \"{page}\" cannot be shown.");
                using var picture = SKBitmap.Decode(shot);
                canvas.DrawBitmap(picture, SKRect.Create(number % Columns * Screen.Width, number / Columns * Screen.Height, Screen.Width, Screen.Height), new SKSamplingOptions(SKCubicResampler.Mitchell));
            }
        }
        using (var stream = File.Create(file)) sheet.Encode(stream, SKEncodedImageFormat.Png, 100);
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
