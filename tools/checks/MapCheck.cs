/*
 * Builds the scene of both maps and reports lesson paths that lead to no object in it. The content
 * folder is set and the world begun before Watched.Run, which makes faults of the errors logged
 * here.
 */
using Velvet.HomeMap;
using Velvet.Sessions;

namespace Velvet.Tools.Checks;

/// <summary>Opens both maps and looks for what their lessons point at.</summary>
public sealed class MapCheck : ICheck
{
    private const string Scene = "both maps";

    public IEnumerable<Fault> Run()
    {
        Folders.Content = Repository.Built;
        World.Begin();
        return Watched.Run(Scene, static () =>
        {
            AreaConfig.Current.Init();
            Scenes.Register(Scene, static () => HomeScene.Begin(isMap: true));
            List<SceneObject> roots = [.. Scenes.Preview(Scene)];
            // The first part names a root and the rest is sought below it: "a/b/c" needs "b/c"
            // under root "a". A path without a slash matches nothing and is reported.
            foreach (var path in MapLessons.Paths)
                if (!roots.Exists(root => path.Split('/', 2) is [var first, var rest] && root.Name == first && root.Find(rest) is not null))
                    Log.Error($"a lesson of the map points at \"{path}\", which is not there");
        });
    }
}
