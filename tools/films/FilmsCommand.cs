using System.Diagnostics;
using System.IO;
using System.Threading.Tasks;
using SkiaSharp;
using Velvet.Tools.Commands;

namespace Velvet.Tools.Films;

/// <summary>
/// Lets the game play the recordings beside this file and keeps what is seen of its board as films, each a bundle of its own.
/// The first line of a recording says which level it plays, and from when to when it is filmed.
/// </summary>
public sealed class FilmsCommand : ICommand
{
    private const int AtOnce = 4;

    /// <summary>The game keeps thirty pictures a second; a film has half of them.</summary>
    private const int Step = 2;

    private const int Side = 400, Quality = 50;

    /// <summary>Pixels of the window in which the boards of events lie.</summary>
    private const string Window = "540x960";
    private static readonly SKRect Board = SKRect.Create(30, 250, 480, 480);

    private static readonly string Recordings = Path.Combine(Repository.Root, "tools", "films");

    public string Name => "films";

    public string Help => "[NAME...]: films what is new in a level from the recordings in tools/films, all of them or those named; needs a screen, such as that of xvfb-run";

    public int Run(string[] args)
    {
        var all = Directory.GetFiles(Recordings, "*.txt");
        if (args.Except(all.Select(Path.GetFileNameWithoutExtension)).FirstOrDefault() is { } unknown) throw new Misuse($"There is no recording \"{unknown}\".");
        var wanted = Array.FindAll(all, file => args.Length == 0 || args.Contains(Path.GetFileNameWithoutExtension(file)));
        var shots = new string[wanted.Length];
        Parallel.For(0, wanted.Length, new() { MaxDegreeOfParallelism = AtOnce }, i => shots[i] = Shoot(wanted[i]));
        // Kept once all games have ended: one that starts after its content has changed would first be built anew.
        var lengths = wanted.Zip(shots, Keep).ToArray();
        return lengths.Length > 0 && lengths.All(static length => length > 0) ? 0 : 1;
    }

    /// <summary>Plays a recording; answers the folder of its pictures.</summary>
    private static string Shoot(string recording)
    {
        var shots = Directory.CreateTempSubdirectory("velvet-film-").FullName;
        using var game = Process.Start(
            Path.Combine(Repository.Root, "play"),
            ["--input", recording, "--window", Window, "--no-sound", "--data", Path.Combine(shots, "player"), "--shots", shots]);
        game.WaitForExit();
        return shots;
    }

    private static int Keep(string recording, string shots)
    {
        var name = Path.GetFileNameWithoutExtension(recording);
        var pictures = Directory.GetFiles(shots, "*.png").Order(StringComparer.Ordinal).Where(static (_, i) => i % Step == 0).ToArray();
        Console.WriteLine($"{name}: {pictures.Length} pictures");
        if (pictures.Length > 0)
        {
            var bundle = Path.Combine(Repository.Content, "bundles", "film-" + name);
            if (Directory.Exists(bundle)) Directory.Delete(bundle, recursive: true);
            var folder = Directory.CreateDirectory(Path.Combine(bundle, "Assets", "Films", name)).FullName;
            foreach (var (i, picture) in pictures.Index()) Shrink(picture, Path.Combine(folder, $"{i:000}.webp"));
        }
        Directory.Delete(shots, recursive: true);
        return pictures.Length;
    }

    private static void Shrink(string picture, string file)
    {
        using var shot = SKImage.FromEncodedData(picture);
        using var small = new SKBitmap(Side, Side, SKColorType.Rgba8888, SKAlphaType.Opaque);
        using var canvas = new SKCanvas(small);
        canvas.DrawImage(shot, Board, SKRect.Create(Side, Side), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        using var stream = File.Create(file);
        small.Encode(stream, SKEncodedImageFormat.Webp, Quality);
    }
}
