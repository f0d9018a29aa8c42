using System.IO;

namespace Velvet.Desktop.Running;

/// <summary>Holds the files of a player who is there for one run only.</summary>
internal sealed class PassingFolder : IDisposable
{
    public string Path { get; } = StartException.Open(static () => Directory.CreateTempSubdirectory("velvet-passing-").FullName);

    public void Dispose() => Directory.Delete(Path, recursive: true);
}
