using System.Globalization;
using System.IO;

namespace Velvet.Tools;

/// <summary>Levels as designers write them: a file for each in a folder of the repository, named after its number.</summary>
public sealed class LevelFolder(string folder)
{
    private readonly string place = Path.Combine(Repository.Root, folder);

    /// <summary>The numbers of all that are written.</summary>
    public IEnumerable<int> Numbers() =>
        Directory.GetFiles(place, "*.txt").Select(static file => int.Parse(Path.GetFileNameWithoutExtension(file), CultureInfo.InvariantCulture)).Order();

    public string FileOf(int number) => Path.Combine(place, $"{number}.txt");
}
