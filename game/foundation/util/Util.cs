using System.IO;

namespace tallowkit;

/// <summary>Random numbers, arrays and file places of the Chip core.</summary>
public static class Util
{
    /// <summary>A whole number from the lower end up to two below the upper end; the lower end when the two are neighbours.</summary>
    public static int RandomRange(int _min, int _max) => _max == _min + 1 ? _min : RandomSource.Range(_min, _max - 1);

    public static float RandomRange(float _min, float _max) => RandomSource.Range(_min, _max);

    public static void Shuffle<T>(IList<T> _list)
    {
        var random = RandomSource.NewStream();
        for (var last = _list.Count - 1; last > 0; last--)
        {
            var other = random.Range(0, last + 1);
            (_list[last], _list[other]) = (_list[other], _list[last]);
        }
    }

    /// <summary>A copy of another size that keeps what fits.</summary>
    public static T[,] ResizeArray<T>(T[,] array, int rows, int cols)
    {
        var resized = new T[rows, cols];
        var keptColumns = Math.Min(cols, array.GetLength(1));
        for (var row = Math.Min(rows, array.GetLength(0)) - 1; row >= 0; row--)
        {
            for (var column = 0; column < keptColumns; column++) resized[row, column] = array[row, column];
        }
        return resized;
    }

    /// <summary>Where the game writes a file, also when its name begins with a slash.</summary>
    public static string GetFilePath(string filename) => Path.Join(Folders.PlayerData, filename);

    /// <summary>Where a packaged raw file lies.</summary>
    public static string GetFileStreamingAssetsPath(string fileName) => Path.Join(Folders.RawFiles, fileName);
}
