namespace Velvet.GridCore;

/// <summary>The things of one place that lessons can point at, by name.</summary>
public sealed class TutorObj(string sceneName)
{
    /// <summary>All names that steps can use, place by place.</summary>
    public static readonly IReadOnlyDictionary<string, string[]> Names = new Dictionary<string, string[]>
    {
        [Level] = ["moves", "target", "propSpoon"],
        [Start] = ["start", "startStrip", "startSquare", "startColor"],
    };

    /// <summary>The board with its bars, and the box before a level.</summary>
    public const string Level = "level", Start = "start";

    private readonly Dictionary<string, SceneObject> tutorDict = [];

    public string SceneName => sceneName;
    public SceneObject? this[string key] => tutorDict.GetValueOrDefault(key) is { } found && found != null ? found : null;

    /// <summary>Puts a thing in the place of an older one.</summary>
    public void AddObject(string key, SceneObject? obj)
    {
        tutorDict.Remove(key);
        if (obj != null) tutorDict.Add(key, obj);
    }

    public bool isObjectExist() => tutorDict.Values.Any(static thing => thing != null);
}
