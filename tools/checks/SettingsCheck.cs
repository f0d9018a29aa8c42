using System.IO;

namespace Velvet.Tools.Checks;

/// <summary>The settings must be readable: the game would go on without any.</summary>
public sealed class SettingsCheck : ICheck
{
    public IEnumerable<Fault> Run() =>
        from file in Directory.EnumerateFiles(Path.Combine(Repository.Content, "settings"), "*.json")
        from fault in Watched.Run(Repository.Relative(file), () => JxJSON.Deserialize(File.ReadAllText(file)))
        select fault;
}
