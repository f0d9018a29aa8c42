using System.Collections;
using JxCore;

namespace Velvet.HomeMap;

/// <summary>A short scene over the map, such as the opening of an event. It is over once: at its end, at a touch of "skip" or when the player leaves.</summary>
public sealed class MapShow : Component
{
    private Action? over;
    private SceneObject? stage;

    public static MapShow? Current => SingleObject.Get<MapShow>();

    public bool IsPlaying => over is not null;

    public static void AddTo(SceneObject screen) => screen.Add(new SceneObject("Show", new RectTransform().Fill()) { new MapShow() });

    /// <summary>
    /// False when there is nothing to play, or another scene is being played. Whatever the scene makes stands on the stage, and goes with it.
    /// </summary>
    public bool Play(Func<SceneObject, IEnumerator?> scene, Action over)
    {
        if (IsPlaying) return false;
        stage = new("Stage", new RectTransform().Fill());
        Owner.Add(stage);
        if (scene(stage) is not { } steps)
        {
            Clear();
            return false;
        }
        this.over = over;
        if (MapScreen.Current is { } map)
        {
            map.Camera.IsHeld = true;
            map.ShowHud(false);
        }
        ShowCounters(false);
        BlackBar.Current?.Stand();
        if (SkipButton.Current is { } skip)
        {
            skip.Skipped = End;
            skip.Show();
        }
        StartRoutine(PlayToEnd(steps));
        return true;
    }

    /// <summary>The player has left the map.</summary>
    protected override void OnDestroyed()
    {
        var ended = over;
        over = null;
        ended?.Invoke();
    }

    private IEnumerator PlayToEnd(IEnumerator steps)
    {
        yield return steps;
        End();
    }

    private void End()
    {
        if (over is not { } ended) return;
        over = null;
        StopAllRoutines();
        Clear();
        if (SkipButton.Current is { } skip) skip.Skipped = null;
        BlackBar.Current?.Hide();
        ShowCounters(true);
        if (MapScreen.Current is { } map)
        {
            map.Camera.IsHeld = false;
            map.Camera.LookAtAll(MapScreen.HudTime);
            map.ShowHud(true);
        }
        ended();
    }

    /// <summary>Hides the counters while a scene plays, or shows them again.</summary>
    private static void ShowCounters(bool isShown)
    {
        if (UserInfo.Current is { } counters) Tween.Fade(counters.Owner.GetOrAdd<FadeGroup>(), isShown ? 1 : 0, MapScreen.HudTime);
    }

    private void Clear()
    {
        var left = stage;
        stage = null;
        if (left is not null) Tween.Fade(left.GetOrAdd<FadeGroup>(), 0, MapScreen.HudTime).Then(() => World.Destroy(left));
    }
}
