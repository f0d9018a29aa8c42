/*
 * Acts as an advert network that reports everything through Happened. Full-screen adverts pass
 * through the ready set: a successful Load adds the format and unit id, and Show takes them out
 * before it reports how the showing went. Banners and rectangles live in views by unit id alone,
 * and changes to them go through Change, which draws them again. Loads are reported as failed
 * until Start has been answered and IsStarted is set.
 */
namespace VelvetEngine;

/// <summary>House adverts for the network that names them by unit id.</summary>
public sealed class MediationStandIn : StandIn, IMediation
{
    /// <summary>Seconds that a banner stays before the next one.</summary>
    private const float RefreshTime = 30;

    /// <summary>
    /// A set, so loading the same advert twice before a Show still gives one showing.
    /// </summary>
    private readonly HashSet<(AdvertFormat, string)> ready = [];

    /// <summary>How often the showing of each was cancelled.</summary>
    private readonly Dictionary<(AdvertFormat, string), int> cancels = [];
    private readonly Dictionary<string, View> views = new(StringComparer.Ordinal);

    public event Action<AdvertEvent>? Happened;

    /// <summary>The player leaves every advert before its end.</summary>
    public bool ClosesEarly { get; set; }

    public bool IsStarted { get; private set; }

    public void Start(Action started) => Later(() =>
    {
        // The mood counts when the answer runs; NotReady leaves IsStarted false and the caller
        // without an answer.
        if (Mood == StandInMood.NotReady) return;
        IsStarted = true;
        started();
    });

    public void Load(AdvertFormat format, string unitId) => Later(() =>
    {
        if (Tell(format, unitId)) ready.Add((format, unitId));
    });

    /// <summary>
    /// Another mood only hides what is loaded: the entry stays in the set and counts again once the
    /// mood is Ready.
    /// </summary>
    public bool IsReady(AdvertFormat format, string unitId) => IsStarted && Mood == StandInMood.Ready && ready.Contains((format, unitId));

    public void Show(AdvertFormat format, string unitId)
    {
        // Taken out at the call and not in the answer, so IsReady turns false at once and a second
        // Show ends in DisplayFailed.
        var isReady = ready.Remove((format, unitId));
        // A count tells earlier shows from later ones, which a flag could not. If it is 2 now and
        // Cancel makes it 3, this show is dropped without an event, while a Show called after that
        // remembers 3 and goes ahead. The dropped advert stays used up.
        var cancelled = cancels.GetValueOrDefault((format, unitId));
        Later(() =>
        {
            if (cancels.GetValueOrDefault((format, unitId)) != cancelled) return;
            if (!isReady || Mood == StandInMood.DisplayError)
            {
                Tell(AdvertEventKind.DisplayFailed, format, unitId, isReady ? "It cannot be shown" : "Nothing has been loaded");
                return;
            }
            Tell(AdvertEventKind.Displayed, format, unitId);
            Guarded.Call(Happened, new(AdvertEventKind.Revenue, format, unitId) { Revenue = AdvertShow.Revenue, Origin = AdvertShow.Origin });
            AdvertShow.Run(format, ClosesEarly, () => Tell(AdvertEventKind.Clicked, format, unitId), watched =>
            {
                // Other formats get no reward even when watched to the end; Hidden follows in
                // either case.
                if (watched && format == AdvertFormat.Rewarded)
                    Guarded.Call(Happened, new(AdvertEventKind.Reward, format, unitId) { Reward = new("reward", 1) });
                Tell(AdvertEventKind.Hidden, format, unitId);
            });
        });
    }

    public void Cancel(AdvertFormat format, string unitId) => cancels[(format, unitId)] = cancels.GetValueOrDefault((format, unitId)) + 1;

    public void CreateView(AdvertFormat format, string unitId, AdvertPlace place)
    {
        // IsShown starts false, so the answer to the load only tells of it and nothing is drawn
        // before ShowView.
        views[unitId] = new(format) { Place = place };
        Later(() => Tell(format, unitId));
    }

    /// <summary>
    /// Only the exact text "true" makes the banner wide, so "True" makes it narrow. Other names
    /// leave the width as it was.
    /// </summary>
    public void SetViewParameter(string unitId, string name, string value) =>
        Change(unitId, view => view.IsWide = name == "adaptive_banner" ? value == "true" : view.IsWide);

    /// <summary>House adverts cover their whole place.</summary>
    public void SetViewBackground(string unitId, Color color) { }

    /// <summary>
    /// CreateView has to come first, because the indexer throws for an unknown unit id.
    /// </summary>
    public void StartViewRefresh(string unitId) => RefreshLater(unitId, views[unitId]);

    public void MoveView(string unitId, AdvertPlace place) => Change(unitId, view => view.Place = place);
    public void ShowView(string unitId) => Change(unitId, view => view.IsShown = true);
    public void HideView(string unitId) => Change(unitId, view => view.IsShown = false);

    public void DestroyView(string unitId)
    {
        // Has to come before the removal: it disposes of the picture through Change, which finds
        // only views still in the dictionary.
        HideView(unitId);
        views.Remove(unitId);
    }

    private void Change(string unitId, Action<View> change)
    {
        if (!views.TryGetValue(unitId, out var view)) return;
        change(view);
        Draw(unitId, view);
    }

    private void Draw(string unitId, View view)
    {
        view.Picture?.Dispose();
        view.Picture = !view.IsShown ? null
            : Platform.Stage?.ShowBanner(view.Format.ToString(), view.Place.OnScreen(view.Size), () => Tell(AdvertEventKind.Clicked, view.Format, unitId));
    }

    private void RefreshLater(string unitId, View view) => Later(RefreshTime, () =>
    {
        // Views are compared by reference, so a destroyed or replaced view ends its own chain of
        // refreshes. Without this, a view made anew under the same unit id would be refreshed by
        // the old chain, too.
        if (views.GetValueOrDefault(unitId) != view) return;
        // A hidden view loads and tells nothing, yet its chain goes on so that refreshing resumes
        // once it is shown.
        if (view.IsShown && Tell(view.Format, unitId)) Draw(unitId, view);
        RefreshLater(unitId, view);
    });

    /// <summary>Tells how a load ended.</summary>
    private bool Tell(AdvertFormat format, string unitId)
    {
        var fault = IsStarted ? LoadFaultOf(unitId) : "The service has not been started";
        Tell(fault is null ? AdvertEventKind.Loaded : AdvertEventKind.LoadFailed, format, unitId, fault ?? "");
        return fault is null;
    }

    private void Tell(AdvertEventKind kind, AdvertFormat format, string unitId, string error = "") =>
        Guarded.Call(Happened, new(kind, format, unitId) { Error = error });

    private sealed class View(AdvertFormat format)
    {
        public AdvertFormat Format => format;
        public AdvertPlace Place { get; set; }
        public bool IsShown { get; set; }
        public bool IsWide { get; set; }
        /// <summary>
        /// A rectangle keeps its size even when IsWide is set.
        /// </summary>
        public Vector2 Size => format == AdvertFormat.Rectangle ? AdvertSize.Rectangle : IsWide ? AdvertSize.WideBanner : AdvertSize.Banner;
        public IDisposable? Picture { get; set; }
    }
}
