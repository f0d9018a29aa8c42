/*
 * Finds the music scores and the effect lines, keeps those that the arguments select, and renders
 * them in parallel into OGG files. Sounds pairs each name with an action that does the work only
 * when Run calls it, so choosing by name renders nothing. Both kinds end in Write, music as stereo
 * and effects as mono.
 */
using System.IO;
using System.Threading.Tasks;
using Velvet.Tools.Commands;

namespace Velvet.Tools.Sounds;

/// <summary>Renders the recipes beside this file into content/, where the results are kept.</summary>
public sealed class SoundsCommand : ICommand
{
    private const int EffectQuality = 5;
    private const int MusicQuality = 4;

    private static readonly string Recipes = Path.Combine(Repository.Root, "tools", "sounds");

    public string Name => "sounds";

    public string Help => "[NAME...]: renders sounds and music from tools/sounds/, all of them or those whose names begin like this";

    public int Run(string[] args)
    {
        // An argument is a prefix, so "ti" picks both "tick" and "tile"; with several arguments,
        // one match is enough.
        var wanted = Sounds().Where(s => args.Length == 0 || args.Any(s.Name.StartsWith)).ToArray();
        if (wanted.Length == 0) throw new Misuse("No sound is called that.");
        try
        {
            Parallel.ForEach(wanted, new ParallelOptions { MaxDegreeOfParallelism = 4 }, sound => sound.Make());
        }
        catch (AggregateException e)
        {
            // Parallel.ForEach gathers the faults of its workers into one exception and starts no
            // further sounds after a fault, but files already written stay.
            foreach (var fault in e.InnerExceptions) Console.Error.WriteLine(fault.Message);
            return 1;
        }
        Console.WriteLine($"{wanted.Length} sounds rendered");
        return 0;
    }

    private static IEnumerable<(string Name, Action Make)> Sounds()
    {
        foreach (var score in Directory.EnumerateFiles(Path.Combine(Recipes, "music"), "*.txt"))
        {
            var name = Path.GetFileNameWithoutExtension(score);
            yield return (name, () => Write(Music.Render(score), 2, MusicQuality, Path.Combine("music", name)));
        }
        foreach (var line in File.ReadLines(Path.Combine(Recipes, "effects.txt")).Where(l => l.Length > 0 && l[0] != '#'))
        {
            // Only the first "=" divides the line, so a recipe may contain others.
            var halves = line.Split('=', 2, StringSplitOptions.TrimEntries);
            // "tick quiet = ..." gives the name "tick" at Quiet, while "tick = ..." has no second
            // word and falls back to Middle.
            var (name, level) = halves[0].Split(' ', StringSplitOptions.RemoveEmptyEntries) is [var first, var word]
                ? (first, Enum.Parse<SoundLevel>(word, ignoreCase: true))
                : (halves[0], SoundLevel.Middle);
            yield return (name, () => Write(new Effect(halves[^1], level).Render(), 1, EffectQuality, Path.Combine("sounds", name)));
        }
    }

    private static void Write(float[] samples, int channels, int quality, string file) =>
        Programs.Pack(samples, channels, quality, Path.Combine(Repository.Content, file + ".ogg"));
}
