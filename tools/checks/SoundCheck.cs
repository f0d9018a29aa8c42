using System.IO;

namespace Velvet.Tools.Checks;

/// <summary>Every sound and piece of music must be whole: a damaged one is silent in the game.</summary>
public sealed class SoundCheck : ICheck
{
    public IEnumerable<Fault> Run() =>
        from folder in new[] { "sounds", "music" }
        from file in Directory.EnumerateFiles(Path.Combine(Repository.Content, folder), "*.ogg", SearchOption.AllDirectories)
        from fault in Watched.Run(Repository.Relative(file), () => _ = new SoundClip(Path.GetFileNameWithoutExtension(file), file).Length)
        select fault;
}
