using System.IO;

namespace Velvet.Desktop.Running;

/// <summary>Lets one program at a time play with a player's files. The system itself takes it back from a program that ends, however that happens.</summary>
internal sealed class FolderKey : IDisposable
{
    /// <summary>What an error says when another program holds the file: on Linux, macOS and Windows.</summary>
    private static readonly int[] Taken = [11, 35, unchecked((int)0x80070020)];

    private readonly FileStream? file;

    private FolderKey(FileStream? file) => this.file = file;

    /// <summary>None while another program plays with the folder. One in which nobody can write needs no key.</summary>
    public static FolderKey? Take()
    {
        try
        {
            Directory.CreateDirectory(Folders.PlayerData);
            return new(new(Path.Combine(Folders.PlayerData, "in-use"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None));
        }
        catch (IOException error) when (Taken.Contains(error.HResult))
        {
            return null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Nothing can be saved: {error.Message}");
            return new(null);
        }
    }

    public void Dispose() => file?.Dispose();
}
