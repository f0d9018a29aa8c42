/*
 * Loads each JSON file below the curves and particles folders and reports what the loading logs or
 * throws. Every file gets a Watched.Run of its own, so an exception in one does not keep the next
 * from being opened.
 */
using System.IO;

namespace Velvet.Tools.Checks;

/// <summary>Opens every curve and particle effect with the pictures that it shows.</summary>
public sealed class MotionCheck : ICheck
{
    public IEnumerable<Fault> Run()
    {
        Folders.Content = Repository.Built;
        return
        [
            .. Open("curves", static path => Resources.Load<Curve>(path)),
            .. Open("particles", static path =>
            {
                // An effect that loads as null has no layers to visit, and layers with an empty
                // picture name are passed over.
                foreach (var layer in Resources.Load<ParticleEffect>(path)?.Layers ?? [])
                    if (layer.Picture.Length > 0) Resources.Load<Sprite>(layer.Picture);
            }),
        ];
    }

    private static IEnumerable<Fault> Open(string folder, Action<string> open) =>
        from file in Directory.EnumerateFiles(Path.Combine(Repository.Content, folder), "*.json", SearchOption.AllDirectories)
        let path = Path.ChangeExtension(Repository.Relative(Path.Combine(Repository.Content, folder), file), null)
        from fault in Watched.Run(Repository.Relative(file), () => open(path))
        select fault;
}
