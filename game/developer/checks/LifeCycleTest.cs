/*
 * Passes each callback of the engine that it overrides to Tell, so the order of the lines in the
 * log shows the order of the calls.
 */
namespace Velvet.Developer;

/// <summary>Writes a line for whatever happens to it, in its order.</summary>
public sealed class LifeCycleTest : Component
{
    protected override void OnCreate() => Tell("OnCreate");
    protected override void OnEnabled() => Tell("OnEnabled");
    protected override void OnFirstFrame() => Tell("OnFirstFrame");
    protected override void OnDisabled() => Tell("OnDisabled");
    protected override void OnDestroyed() => Tell("OnDestroyed");

    protected override void OnVisible() => Tell("OnVisible");
    protected override void OnInvisible() => Tell("OnInvisible");
    /// <summary>
    /// A scene that comes alone is written as Single, one that joins others as Additive.
    /// </summary>
    protected override void OnSceneLoaded(Scene scene, bool alone) => Tell($"OnSceneLoaded {scene.Name} {(alone ? "Single" : "Additive")}");
    protected override void OnSceneUnloaded(Scene scene) => Tell($"OnSceneUnloaded {scene.Name}");
    /// <summary>
    /// The value follows without a space: gaining the focus gives "LifeCycleTest OnFocusTrue".
    /// </summary>
    protected override void OnFocus(bool focused) => Tell($"OnFocus{focused}");
    protected override void OnPause(bool paused) => Tell($"OnPause{paused}");

    private static void Tell(string happened) => Log.Info("LifeCycleTest " + happened);
}
