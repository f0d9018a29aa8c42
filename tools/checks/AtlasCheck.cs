using System.IO;
using System.Reflection;

namespace Velvet.Tools.Checks;

/// <summary>Every built atlas must be readable and have its pages, and every page must be whole.</summary>
public sealed class AtlasCheck : ICheck
{
    public IReadOnlyList<string> Inputs => [".build/content"];

    public IReadOnlyList<Assembly> Code => [typeof(Texture).Assembly];

    public IEnumerable<Fault> Run()
    {
        Folders.Content = Repository.Built;
        return Watched.Run(Repository.Relative(Repository.Built), static () =>
        {
            Resources.LoadAll<Sprite>("");
            foreach (var page in Directory.EnumerateFiles(Repository.Built, "*.png", SearchOption.AllDirectories))
                Texture.FromFile(Path.GetFileName(page), page)?.GetPixels();
        });
    }
}
