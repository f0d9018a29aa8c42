using System.IO;

namespace Velvet.Desktop.Running;

/// <summary>Lets one program at a time play with a player's files. When a program ends, however that happens, the system itself frees the key.</summary>
internal sealed class FolderKey : IDisposable
{
    /// <summary>What an error says when another program holds the file: on Linux, macOS and Windows.</summary>
    private static readonly int[] Taken = [11, 35, unchecked((int)0x80070020)];

    private FileStream? file;

    /// <summary>
    /// False while another program plays with the folder.
    /// Where the file cannot be written at all, the answer is true without a key, and the next call tries again.
    /// </summary>
    public bool Take()
    {
        if (file is not null) return true;
        try
        {
            Directory.CreateDirectory(Folders.PlayerData);
            FileInfo place = new(Path.Combine(Folders.PlayerData, "in-use"));
            // Files that were copied from a disc stay read-only.
            file = place.Open(FileMode.OpenOrCreate, place is { Exists: true, IsReadOnly: true } ? FileAccess.Read : FileAccess.ReadWrite, FileShare.None);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return !Taken.Contains(error.HResult);
        }
    }

    public void Dispose() => file?.Dispose();
}
