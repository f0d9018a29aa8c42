/*
 * Fills the map screen with its two columns of cards, the arrival of new letters and the icon that
 * leads to the other map. AddTo builds these once and hands each column a fixed list of cards.
 * What changes later comes through the functions given to each card: the column's group calls them
 * again every second, so cards come and go without being rebuilt. Order in the list matters, since
 * a folded column keeps the first two cards that are showing.
 */
using Velvet.Home;
using Velvet.Services;

namespace Velvet.HomeMap;

/// <summary>The cards along the edges of the map, and the way to the other map.</summary>
public static class MapButtons
{
    public static void AddTo(SceneObject screen, MapType map)
    {
        var bubbles = new SceneObject("Bubbles", new RectTransform().Fill());
        screen.Add(bubbles);
        BubbleExtension.SetBubbleParent(bubbles.Transform);
        // The first two cards never fold away: nobody should miss a letter or an event.
        var post = NewPost();
        screen.Add(new MapButtonGroup("Left cards", isLeft: true, [.. ActivitiesOf(isLeft: true), .. EventsOf(isLeft: true)]).Item);
        screen.Add(new MapButtonGroup("Right cards", isLeft: false, [post, .. ActivitiesOf(isLeft: false), .. EventsOf(isLeft: false), NewPeople()]).Item);
        // The goal is the same card that the right column holds, so post is made once and shared.
        screen.Add(new SceneObject("New letters", new RectTransform().Fill()) { new LetterArrival { Goal = post.Rect } });
        WorldMapPointIcon.AddTo(
            screen, map == MapType.House ? MapType.Island : MapType.House, RectTransform.Pinned(Alignment.LowerRight, -76, MapPlaces.Height - 1470 - 148, 160, 148));
    }

    /// <summary>The same events as in the dressing room.</summary>
    private static IEnumerable<MapButtonEntry> EventsOf(bool isLeft) =>
        from look in HomeEvent.All.Select(static row => row.Button).OfType<HomeButton>().Distinct()
        where look.IsLeft == isLeft
        orderby look.Place
        select new MapButtonEntry(look.Name, look.Picture, look.Open)
        {
            // Looked up anew at each refresh, so one card can pass from one event to the next that
            // shares its button.
            IsWanted = () => look.FindRunning() is not null,
            Remaining = () => look.FindRunning()?.TimeToTell(),
            HasNews = () => PlayerData.current is { } player && look.FindRunning()?.IsWaiting?.Invoke(player) is true,
        };

    private static IEnumerable<MapButtonEntry> ActivitiesOf(bool isLeft) =>
        from face in ActivityFace.All
        where face.IsLeft == isLeft
        orderby face.Place
        select new MapButtonEntry($"{face.Type}", face.Picture, face.Open)
        {
            IsWanted = () => face.IsShown,
            Remaining = () => face.Remaining,
            HasNews = face.HasNews,
        };

    private static MapButtonEntry NewPeople() => new("People", "icons/smile", static () => PopupPanelManager.Show<CharacterScreen>())
    {
        IsWanted = static () => MapPeople.Current is { All.Count: > 0 },
        HasNews = static () => CharacterScreen.HasNews,
    };

    /// <summary>
    /// The badge takes a count, so HasNews stays at its default, false. The group asks for that
    /// only past the first two cards, and this one leads its column whenever it shows.
    /// </summary>
    private static MapButtonEntry NewPost() => new("Post", "letters/icon-mail", MailManager.ShowMailBoxUI)
    {
        IsWanted = static () => MailManager.IsUnLock,
        NewsCount = static () => MailManager.current.NewsCount,
    };
}
