using System.Collections;

namespace Velvet.Sessions;

/// <summary>What is drawn over the screen while one scene gives way to another.</summary>
public interface ICurtain
{
    SceneObject Owner { get; }

    /// <summary>Closes it, changes the scene and opens it again. The actions are called behind it, when it is open, and behind it in the new scene.</summary>
    IEnumerator StartAnimating(string sceneName, Action? preLoadAction, Action? postLoadAction, Action? loadedAction);

    /// <summary>Takes the place of a closed curtain that the old scene shows, and opens it on the new one.</summary>
    IEnumerator Reveal(string sceneName, Action? revealed);
}
