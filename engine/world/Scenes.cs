using System.IO;

namespace VelvetEngine;

/// <summary>
/// Scenes are built by C#, registered under their names in the order of their numbers. Loads and unloads happen between two steps;
/// a scene that is loaded alone is built after the old one has gone with all its callbacks.
/// </summary>
public static class Scenes
{
    private static readonly List<SceneEntry> Known = [];
    private static readonly List<Scene> Loaded = [];
    private static readonly List<SceneLoad> Loads = [];
    private static readonly List<Scene> Leaving = [];

    /// <summary>What brings a built scene to life.</summary>
    private static Action? arriving;

    static Scenes()
    {
        World.OnReset(Reset);
        Reset();
    }

    /// <summary>New root objects enter this scene.</summary>
    public static Scene Active { get; private set; } = null!;

    /// <summary>Roots that survive scene loads.</summary>
    internal static Scene Kept { get; private set; } = null!;

    /// <summary>The active scene first, then those beside it, then what survives scene loads.</summary>
    public static IEnumerable<Scene> All
    {
        get
        {
            yield return Active;
            foreach (var scene in Loaded)
                if (!ReferenceEquals(scene, Active)) yield return scene;
            yield return Kept;
        }
    }

    /// <summary>Names a scene and the builder that makes its objects. A scene with several layouts is registered once for each choice.</summary>
    public static void Register(string name, Action build, string choice = "")
    {
        var number = Known.Find(entry => entry.Name == name)?.Number ?? Known.Select(static entry => entry.Number + 1).DefaultIfEmpty().Max();
        Known.RemoveAll(entry => entry.Name == name && entry.Choice == choice);
        Known.Add(new(name, choice, number, build));
    }

    /// <summary>All scenes that can be loaded, in the order of their numbers.</summary>
    public static IEnumerable<string> Names => Known.OrderBy(static entry => entry.Number).Select(static entry => entry.Name).Distinct();

    /// <summary>The roots that the builders of a scene make, for all its choices, without bringing them to life.</summary>
    public static IEnumerable<SceneObject> Preview(string name) =>
        Known.Where(entry => entry.Name == name).SelectMany(static entry => Templates.BuildRoots(entry.Build));

    /// <summary>Loads a scene by name or path between this step and the next; none and a line in the log when there is no such scene.</summary>
    public static SceneLoad? Load(string name, bool beside = false, string choice = "")
    {
        var wanted = Path.GetFileNameWithoutExtension(name);
        var entry = Known.Find(entry => entry.Name == wanted && entry.Choice == choice);
        if (entry is null) Log.Error($"There is no scene \"{name}\"{(choice == "" ? "" : $" with the choice \"{choice}\"")}");
        return entry is null ? null : Load(entry, beside);
    }

    public static SceneLoad? Load(int number, bool beside = false)
    {
        var entry = Known.Find(entry => entry.Number == number);
        if (entry is null) Log.Error($"There is no scene {number}");
        return entry is null ? null : Load(entry, beside);
    }

    /// <summary>Takes a scene and all its objects away before the next step.</summary>
    public static void Unload(Scene scene)
    {
        if (scene.IsLoaded && !Leaving.Contains(scene)) Leaving.Add(scene);
    }

    /// <summary>Lets a root object with all below it survive scene loads.</summary>
    public static void Keep(SceneObject item)
    {
        if (item == null) return;
        var root = item.Transform.Root.Owner;
        if (ReferenceEquals(root.Scene, Kept)) return;
        if (root.IsInert)
        {
            root.Scene = Kept;
            return;
        }
        root.Transform.Detach();
        Kept.Enter(root);
    }

    /// <summary>Makes objects of the active scene that come to life together once the builder has ended.</summary>
    public static void ComeToLife(Action build)
    {
        if (Templates.IsBuilding) build();
        else Active.ComeToLife(Templates.BuildRoots(build));
    }

    /// <summary>A closed curtain hides them.</summary>
    public static bool AreHidden { get; set; }

    /// <summary>
    /// Behind a closed curtain a scene arrives over three steps, so that none takes too long:
    /// it is built in the first, comes to life in the next and begins in the third.
    /// Meanwhile no input, movement or routine goes on, so that they find it whole.
    /// </summary>
    internal static bool IsArriving { get; private set; }

    /// <summary>Does what was asked for since the last step.</summary>
    internal static void FinishLoads()
    {
        var built = arriving;
        arriving = null;
        built?.Invoke();
        IsArriving = built is not null;
        if (IsArriving) return;
        for (var i = 0; i < Leaving.Count; i++) Remove(Leaving[i]);
        Leaving.Clear();
        for (int i = 0, left = Loads.Count; left > 0 && arriving is null; left--)
        {
            var load = Loads[i];
            load.Progress = 0.9f;
            if (load.MayBegin) Loads.RemoveAt(i);
            else i++;
            if (load.MayBegin) Begin(load);
        }
        IsArriving = arriving is not null;
    }

    /// <summary>The end of everything, what survives loads included.</summary>
    internal static void RemoveAll()
    {
        foreach (var scene in Loaded) RemoveObjects(scene);
        RemoveObjects(Kept);
    }

    private static SceneLoad Load(SceneEntry entry, bool beside)
    {
        var same = Loads.Find(load => load.Entry == entry && load.IsBeside == beside && load.AskedAt == Clock.Step);
        if (same is not null) return same;
        var load = new SceneLoad(entry, beside);
        Loads.Add(load);
        return load;
    }

    private static void Begin(SceneLoad load)
    {
        var scene = new Scene(load.Entry.Name);
        if (load.IsBeside) Loaded.Add(scene);
        else Replace(scene);
        List<SceneObject> roots = [];
        Guarded.Call(() => roots = Templates.BuildRoots(load.Entry.Build));
        if (load.IsBeside || !AreHidden) Enliven(load, scene, roots);
        else arriving = () => Enliven(load, scene, roots);
    }

    private static void Enliven(SceneLoad load, Scene scene, List<SceneObject> roots)
    {
        Guarded.Call(() => scene.ComeToLife(roots));
        load.Scene = scene;
        load.Progress = 1;
        World.Tell(Callbacks.SceneLoaded, !load.IsBeside, scene);
    }

    private static void Replace(Scene scene)
    {
        foreach (var old in Loaded) RemoveObjects(old);
        RemoveObjects(Active);
        Scene[] gone = [.. Loaded];
        Loaded.Clear();
        Loaded.Add(scene);
        Active = scene;
        Clock.SceneLoaded();
        ForgetRemoved();
        foreach (var old in gone) TellUnloaded(old);
    }

    private static void Remove(Scene scene)
    {
        RemoveObjects(scene);
        Loaded.Remove(scene);
        if (Loaded.Count == 0) Loaded.Add(new Scene(""));
        if (ReferenceEquals(scene, Active)) Active = Loaded[0];
        ForgetRemoved();
        TellUnloaded(scene);
    }

    private static void TellUnloaded(Scene scene)
    {
        scene.IsLoaded = false;
        World.Tell(Callbacks.SceneUnloaded, false, scene);
    }

    /// <summary>Destroys the objects of a scene, also those that their last callbacks make, unless this goes on for ever.</summary>
    private static void RemoveObjects(Scene scene)
    {
        for (var pass = 0; pass < 10 && scene.Roots.Count > 0; pass++) World.DestroyNow([.. scene.Roots]);
    }

    /// <summary>What a scene has destroyed outside of itself goes with it: a single button left over would hold all of its pictures.</summary>
    private static void ForgetRemoved()
    {
        World.RemoveDestroyed();
        Roll.CloseHoles(all: true);
    }

    private static void Reset()
    {
        (arriving, IsArriving, AreHidden) = (null, false, false);
        Loaded.Clear();
        Loads.Clear();
        Leaving.Clear();
        Active = new Scene("");
        Kept = new Scene("(kept)");
        Loaded.Add(Active);
    }
}

/// <summary>A scene that can be loaded.</summary>
internal sealed record SceneEntry(string Name, string Choice, int Number, Action Build);
