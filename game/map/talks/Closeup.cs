using JxCore;

namespace Velvet.HomeMap;

/// <summary>Two people large over the map, who talk to each other line by line.</summary>
public sealed class Closeup : Component
{
    /// <summary>None where nobody talks.</summary>
    public static Closeup? Current => SingleObject.Get<Closeup>();

    /// <summary>The last line is over.</summary>
    [Fresh] public event Action? Hided;

    public static void AddTo(SceneObject screen) => screen.Add(new SceneObject("Closeup", new RectTransform().Fill()) { new Closeup() });

    public void ShowById(string id) => Hided?.Invoke();
}
