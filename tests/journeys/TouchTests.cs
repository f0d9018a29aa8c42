using Velvet.Desktop.Gallery;
using Velvet.Desktop.Staging;
using Velvet.Sessions;
using Velvet.Skeletons;

namespace Velvet.Tests;

/// <summary>Presses everything that can be pressed on each screen, and in whatever opens from there.</summary>
[Collection("World")]
public sealed class TouchTests : WithoutWindow
{
    /// <summary>Steps until a screen has come and rests.</summary>
    private const int Arrival = 240;

    /// <summary>The step that hears a touch, and one in which what it began has moved.</summary>
    private const int Answer = 2;

    /// <summary>What changes in these steps before a touch moves by itself.</summary>
    private const int Rest = 10;

    /// <summary>Where a thing is touched, as shares of its size: in its middle or, where something covers that, near an edge.</summary>
    private static readonly Vector2[] Shares = [new(0.5f, 0.5f), new(0.5f, 0.02f), new(0.5f, 0.98f), new(0.03f, 0.5f)];

    private readonly HashSet<string> tried = [];
    private readonly List<string> faults = [];

    [Fact]
    public void EveryTouchMovesSomethingAndIsHeard()
    {
        var pages = GalleryPages.All.Where(static page => IsPlayed(page.Card)).Select(static page => page.Card.Name);
        var scenes = GalleryPages.Doors.Where(static door => IsPlayed(door.Card)).Select(static door => door.Card.Name);
        foreach (var start in (Action[])[Home, .. scenes.Select(Scene), .. pages.Select(Page)])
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

    private static bool IsPlayed(GalleryPageAttribute card) => card.Group is PageGroup.Screens or PageGroup.Popups;

    private static Action Page(string name) => () =>
    {
        GalleryFrame.StartAt(name);
        Scenes.Load(GalleryScene.Name);
    };

    private static Action Scene(string name) => () => Scenes.Load(name);

    /// <summary>The home of somebody who knows it.</summary>
    private static void Home()
    {
        var player = TrialPlayer.Begin().dressupData;
        player.Initialize();
        player.SetupNextStory();
        player.GetChapterData()!.items = [new() { id = "day-face" }, new() { id = "day-hair" }];
        Scenes.Load(LoadSceneUtility.DressupScene);
    }

    /// <summary>Presses what was not pressed before, and names it. What is still or silent until it is let go has to answer then.</summary>
    private List<string> Try(Action open)
    {
        Open(open);
        var names = Touchable().Keys.Where(tried.Add).ToList();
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
        if (Touchable().GetValueOrDefault(name) is not { } place) return;
        Pointer.Push(new(InputKind.Down, place));
        Pointer.Push(new(InputKind.Up, place));
    }

    private static string Press(string name, InputKind end)
    {
        if (Touchable().GetValueOrDefault(name) is not { } place) return "is gone";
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

    /// <summary>Whatever hears a finger, with a place where it is not covered. The gallery's own buttons are left out, and veils that only cover.</summary>
    private static Dictionary<string, Vector2?> Touchable()
    {
        var found = new Dictionary<string, Vector2?>();
        foreach (var item in World.All<IPressHandler>().Concat<object>(World.All<IClickHandler>()).Select(static heard => ((Component)heard).Owner).Distinct())
        {
            if (item.Get<ScrollView>() is not null || item.Get<Blocker>() is { Clicked.Count: 0 } || item.Get<Control>() is { IsUsable: false }) continue;
            if (item.Transform is not RectTransform rect || item.Transform.Parent?.Owner.Name is "Bar" or "Slim bar") continue;
            if (PlaceOn(rect) is { } place) found.TryAdd(NameOf(rect), place);
        }
        return found;
    }

    private static Vector2? PlaceOn(RectTransform rect)
    {
        if (rect.GetAbove<Canvas>()?.Viewer is not { } viewer) return null;
        foreach (var share in Shares)
        {
            var place = viewer.WorldToScreen(rect.PointToWorld(rect.Rect.Position + rect.Rect.Size * share)).XY;
            if (Screen.Contains(place) && EventSystem.GraphicsAt(place) is [var top, ..] && Hearer(top.Transform) == rect) return place;
        }
        return null;
    }

    private static Transform? Hearer(Transform? at)
    {
        while (at is not null && !at.Owner.Components.Any(static component => component is IPressHandler or IClickHandler)) at = at.Parent;
        return at;
    }

    private static string NameOf(Transform? at) => at is null ? "" : $"{NameOf(at.Parent)}/{at.Owner.Name}";

    private static IEnumerable<SceneObject> Changed(Dictionary<SceneObject, int> before, Dictionary<SceneObject, int> now) =>
        before.Except(now).Concat(now.Except(before)).Select(static look => look.Key);

    private static Dictionary<SceneObject, int> Look() => World.All<Transform>().ToDictionary(static at => at.Owner, static at => HashCode.Combine(
        (at.LocalPosition, at.LocalScale, at.LocalRotation),
        at.Get<Image>() is { } image ? (image.Sprite, image.Color, image.IsOn) : default,
        at.Get<Label>() is { } label ? (label.Text, label.Color) : default,
        at.Get<FadeGroup>()?.Alpha,
        at.Get<MySkeletonGraphic>()?.AnimationState?.GetCurrent(0)?.Animation));
}
