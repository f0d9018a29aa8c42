using System.Runtime.CompilerServices;
using Velvet.Extras;
using Velvet.Skeletons;

namespace Velvet.Tools.Checks;

/// <summary>Opens every template and scene of the game: what they ask for and what is missing would leave a hole in play.</summary>
public sealed class TemplateCheck : ICheck
{
    public IEnumerable<Fault> Run()
    {
        RuntimeHelpers.RunModuleConstructor(typeof(DelayBehaviour).Module.ModuleHandle);
        Folders.Content = Repository.Built;
        World.Begin();
        return
        [
            .. Templates.Paths.SelectMany(path => Open($"template {path}", () => [Templates.Find(path)!])),
            .. Scenes.Names.SelectMany(name => Open($"scene {name}", () => Scenes.Preview(name))),
        ];
    }

    private static List<Fault> Open(string name, Func<IEnumerable<SceneObject>> open) => Watched.Run(name, () =>
    {
        foreach (var root in open()) Visit(root);
    });

    private static void Visit(SceneObject item)
    {
        foreach (var component in item.Components)
        {
            NamesInValues.Find(component);
            if (component is ISkeletonComponent skeleton) Begin(skeleton);
            // A single letter, as in "x5", reads alike everywhere.
            if (component is Label { Text: var words } && words.Count(char.IsLetter) > 1 && !HasKey(item)) JxDebug.LogError($"\"{words}\" has no key");
            if (component is KeyedText { Key: var key } && item.Get<Label>() is { } label) TextRoom.Check(label, key);
        }
        foreach (var child in item.Transform.Children) Visit(child.Owner);
    }

    private static bool HasKey(SceneObject item) => item.Components.Any(component => component is KeyedText or LocalizedText or UITextLanguage);

    /// <summary>Names the skin and the animation that a skeleton should begin with and lacks.</summary>
    private static void Begin(ISkeletonComponent skeleton)
    {
        try
        {
            skeleton.Initialize(false);
        }
        catch (ArgumentException)
        {
            // The log has told which name is unknown; the rest of the template is looked at all the same.
        }
    }
}
