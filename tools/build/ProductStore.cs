using System.IO;
using System.Security.Cryptography;
using System.Text;

namespace Velvet.Tools.Build;

/// <summary>
/// Keeps what was made, below the user's cache folder, so that another copy of the repository takes it from there:
/// drawing all atlases and skeletons costs minutes, copying them a second.
/// </summary>
public static class ProductStore
{
    private const int DaysKept = 7;

    public static string Folder { get; set; } = Path.Combine(
        Environment.GetEnvironmentVariable("XDG_CACHE_HOME") is { Length: > 0 } cache
            ? cache
            : Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), ".cache"),
        "velvet-parade", "products");

    /// <summary>Writes the files of a product that was made from the same inputs before; false when there are none.</summary>
    public static bool TryTake(Product product, string stamp)
    {
        var kept = FolderOf(product, stamp);
        if (!Directory.Exists(kept)) return false;

        Directory.SetLastWriteTimeUtc(kept, DateTime.UtcNow);
        foreach (var file in Directory.EnumerateFiles(kept, "*", SearchOption.AllDirectories))
            File.Copy(file, product.Output(Path.GetRelativePath(kept, file)), overwrite: true);
        return true;
    }

    public static void Keep(Product product, string stamp)
    {
        var half = FolderOf(product, stamp) + "." + Guid.NewGuid().ToString("N");
        try
        {
            foreach (var file in product.Files.Distinct())
            {
                var copy = Path.Combine(half, file);
                Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
                File.Copy(Path.Combine(Repository.Built, file), copy);
                // After a power failure the folder may have its final name, but only files that were written through are whole.
                using var written = File.OpenHandle(copy, access: FileAccess.ReadWrite);
                RandomAccess.FlushToDisk(written);
            }
            if (Directory.Exists(half)) Directory.Move(half, FolderOf(product, stamp));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Another copy of the repository was quicker with the same product, or there is no room to keep it: it is made all the same.
            if (Directory.Exists(half)) Directory.Delete(half, recursive: true);
        }
    }

    /// <summary>Lets go what no copy of the repository has taken for a week.</summary>
    public static void Tidy()
    {
        if (!Directory.Exists(Folder)) return;
        foreach (var kept in new DirectoryInfo(Folder).EnumerateDirectories())
            if (kept.LastWriteTimeUtc < DateTime.UtcNow.AddDays(-DaysKept)) kept.Delete(recursive: true);
    }

    private static string FolderOf(Product product, string stamp) =>
        Path.Combine(Folder, Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(product.Name + "\n" + stamp))));
}
