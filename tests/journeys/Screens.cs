using Popup;
using Velvet.Desktop.Gallery;
using Velvet.Desktop.Staging;
using Velvet.Sessions;

namespace Velvet.Tests;

/// <summary>The screens that players see, and what can be touched on each.</summary>
internal static class Screens
{
    /// <summary>Where a thing is touched, as shares of its size: in its middle or, where something covers that, near an edge.</summary>
    private static readonly Vector2[] Shares = [new(0.5f, 0.5f), new(0.5f, 0.02f), new(0.5f, 0.98f), new(0.03f, 0.5f)];

    /// <summary>How to open home, and each page of some groups of the gallery.</summary>
    public static IEnumerable<Action> Of(params PageGroup[] groups) => [Home, .. Pages(card => groups.Contains(card.Group))];

    /// <summary>How to open some pages of the gallery, by their names.</summary>
    public static IEnumerable<Action> Called(params string[] names) => Pages(card => names.Contains(card.Name));

    /// <summary>Whatever hears a finger, with a place where it is not covered. The gallery's own buttons are left out, and veils that only cover.</summary>
    public static Dictionary<string, Vector2?> Touchable()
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

    /// <summary>All popups share one veil, which bears the name of the one on top.</summary>
    private static string NameOf(Transform? at) => at is null ? "" : $"{NameOf(at.Parent)}/{(at.Get<BlockingImage>() is null ? at.Owner.Name : "Veil")}";

    private static IEnumerable<Action> Pages(Func<GalleryPageAttribute, bool> areMeant) =>
    [
        .. GalleryPages.Doors.Where(door => areMeant(door.Card)).Select(static door => Scene(door.Card.Name)),
        .. GalleryPages.All.Where(page => areMeant(page.Card)).Select(static page => Page(page.Card.Name)),
    ];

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
}
