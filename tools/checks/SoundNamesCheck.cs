using System.IO;

namespace Velvet.Tools.Checks;

/// <summary>Each further name of a sound must lead to a file and must be given once: otherwise the game is silent there, or wrong.</summary>
public sealed class SoundNamesCheck : ICheck
{
    public IEnumerable<Fault> Run()
    {
        var list = Path.Combine(Repository.Content, "sounds", "names.txt");
        var seen = new HashSet<string>();
        foreach (var line in File.ReadLines(list).Where(l => l.Length > 0 && l[0] != '#'))
        {
            if (line.Split(" = ") is not [var name, var file]) yield return new Fault(Repository.Relative(list), $"'{line}' is not NAME = FILE");
            else if (!Exists("sounds", file) && !Exists("music", file))
                yield return new Fault(Repository.Relative(list), $"'{name}' leads to '{file}', which is missing");
            else if (!seen.Add(name)) yield return new Fault(Repository.Relative(list), $"'{name}' stands there twice");
        }
    }

    private static bool Exists(string folder, string file) => File.Exists(Path.Combine(Repository.Content, folder, file + ".ogg"));
}
