namespace Velvet.Tools.Build;

/// <summary>Why a level cannot be read, and in which line of its file.</summary>
public sealed class LevelFault(string file, int line, string what) : FormatException($"{Repository.Relative(file)}:{line}: {what}")
{
    public string Place => $"{Repository.Relative(file)}:{line}";
    public string What => what;

    /// <summary>Runs what reads a line: whatever it cannot make of it is a fault of that line.</summary>
    public static void Name(string file, int line, Action read)
    {
        try
        {
            read();
        }
        catch (Exception error) when (error is not LevelFault
            && error is FormatException or ArgumentException or OverflowException or InvalidOperationException or KeyNotFoundException or IndexOutOfRangeException)
        {
            // What these say themselves is about lists, not about the line.
            var isCount = error is IndexOutOfRangeException or InvalidOperationException;
            throw new LevelFault(file, line, isCount ? "a word is missing, or there is one too many" : error.Message);
        }
    }
}
