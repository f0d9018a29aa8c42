using Velvet.Desktop.Gallery;
using Velvet.Skeletons;

namespace Velvet.Tests;

/// <summary>Presses everything that can be pressed on each screen, and in whatever opens from there.</summary>
public sealed class TouchTests : WithoutWindow
{
    /// <summary>Steps until a screen has come and rests.</summary>
    private const int Arrival = 240;

    /// <summary>The step that hears a touch, and one in which what it began has moved.</summary>
    private const int Answer = 2;

    /// <summary>What changes in these steps before a touch moves by itself.</summary>
    private const int Rest = 10;

    private readonly HashSet<string> tried = [];
    private readonly List<string> faults = [];

    [Fact]
    public void EveryTouchMovesSomethingAndIsHeard()
    {
        foreach (var start in Screens.Of(PageGroup.Screens, PageGroup.Popups))
        {
            foreach (var name in Try(start)) Try(() =>
            {
                start();
                Steps(Arrival);
                Click(name);
            });
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    /// <summary>Presses what was not pressed before, and names it. What is still or silent until it is let go has to answer then.</summary>
    private List<string> Try(Action open)
    {
        Open(open);
        var names = Screens.Touchable().Keys.Where(tried.Add).ToList();
        foreach (var name in names)
        {
            var fault = Press(name, InputKind.Cancel);
            if (fault.Length == 0) continue;
            Open(open);
            fault = Press(name, InputKind.Up);
            if (fault.Length > 0) faults.Add($"{name} {fault}");
            Open(open);
        }
        return names;
    }

    private static void Open(Action open)
    {
        Begin();
        _ = new SceneObject("Sounds") { new AudioManager() };
        open();
        Steps(Arrival);
    }

    private static void Click(string name)
    {
        if (Screens.Touchable().GetValueOrDefault(name) is not { } place) return;
        Pointer.Push(new(InputKind.Down, place));
        Pointer.Push(new(InputKind.Up, place));
    }

    private static string Press(string name, InputKind end)
    {
        if (Screens.Touchable().GetValueOrDefault(name) is not { } place) return "is gone";
        var (before, restless) = (Look(), new HashSet<SceneObject>());
        for (var i = 0; i < Rest; i++)
        {
            World.Step();
            var now = Look();
            restless.UnionWith(Changed(before, now));
            before = now;
        }
        var voices = Audio.Voices.ToHashSet();
        Pointer.Push(new(InputKind.Down, place));
        if (end == InputKind.Up) Pointer.Push(new(end, place));
        Steps(Answer);
        var moves = Changed(before, Look()).Except(restless).Any();
        var sounds = Audio.Voices.Any(voice => !voices.Contains(voice));
        if (end != InputKind.Up) Pointer.Push(new(end, place));
        Steps(1);
        return (moves, sounds) switch
        {
            (true, true) => "",
            (true, false) => "is silent",
            (false, true) => "stands still",
            _ => "does not answer",
        };
    }

    private static IEnumerable<SceneObject> Changed(Dictionary<SceneObject, int> before, Dictionary<SceneObject, int> now) =>
        before.Except(now).Concat(now.Except(before)).Select(static look => look.Key);

    private static Dictionary<SceneObject, int> Look() => World.All<Transform>().ToDictionary(static at => at.Owner, static at => HashCode.Combine(
        (at.LocalPosition, at.LocalScale, at.LocalRotation),
        at.Get<Image>() is { } image ? (image.Sprite, image.Color, image.IsOn) : default,
        at.Get<Label>() is { } label ? (label.Text, label.Color) : default,
        at.Get<FadeGroup>()?.Alpha,
        at.Get<MySkeletonGraphic>()?.AnimationState?.GetCurrent(0)?.Animation));
}
