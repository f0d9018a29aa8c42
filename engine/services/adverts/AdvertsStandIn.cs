/*
 * Acts as an advert network on the machine itself: requests go through the inherited Later, and
 * the mood and load fault of StandIn decide whether the answer is an advert or an error text. Load
 * hands out a HouseAdvert that keeps hold of the network and reads its Mood and ClosesEarly again
 * when shown, so changing them also affects adverts loaded earlier. Each HouseAdvert can be spent
 * once, and its events come from the answer that Show passes to AnswerLater.
 */
namespace VelvetEngine;

/// <summary>House adverts for the network with an object for each advert.</summary>
public sealed class AdvertsStandIn : StandIn, IAdverts
{
    public AdvertsStandIn() => World.FrontChanged.Add(isInFront => Guarded.Call(ProgramStateChanged, isInFront));

    public bool IsMuted { get; set; }
    public float Volume { get; set; } = 1;

    /// <summary>The player leaves every advert before its end.</summary>
    public bool ClosesEarly { get; set; }

    public event Action<bool>? ProgramStateChanged;

    public void Start(Action started)
    {
        // In the NotReady mood started is not called, so a caller that waits for it keeps waiting.
        if (Mood != StandInMood.NotReady) Later(started);
    }

    public void Load(AdvertFormat format, string unitId, Action<IAdvert?, string?> loaded) => Later(() =>
    {
        if (LoadFaultOf(unitId) is { } fault) loaded(null, fault);
        else loaded(new HouseAdvert(this, format), null);
    });

    public IAdvertView NewView(AdvertFormat format, string unitId, Vector2 size, AdvertPlace place) => new HouseView(this, format, size, place);

    /// <summary>Without a stage there is nothing that the advert could show.</summary>
    public void LoadNative(string unitId, Action<INativeAdvert?, string?> loaded) => Later(() =>
    {
        if (LoadFaultOf(unitId) is { } fault) loaded(null, fault);
        else if (Platform.Stage is { } stage) loaded(new HouseNativeAdvert(this, stage.NewNativeAdvert()), null);
        else loaded(null, "There is nothing to show");
    });

    internal void AnswerLater(Action answer) => Later(answer);
    internal string? Fault => LoadFault;
}

internal sealed class HouseAdvert(AdvertsStandIn network, AdvertFormat format) : IAdvert
{
    public event Action? Opened;
    public event Action? Closed;
    public event Action<string>? FailedToOpen;
    public event Action? Impression;
    public event Action? Clicked;
    public event Action<AdvertRevenue>? Paid;

    private bool isSpent;
    private bool isDestroyed;

    /// <summary>A network that has turned out to have none has lost those that were loaded, too.</summary>
    public bool CanShow => !isSpent && network.Mood != StandInMood.NoFill;
    public string Response => $"house advert, {format}";

    public void Show(Action<AdvertReward>? rewarded = null)
    {
        // Read before isSpent is set, since CanShow turns false with it. The answer needs to know
        // how things stood at the call, and a second Show gets false here and ends in
        // FailedToOpen.
        var canShow = CanShow;
        isSpent = true;
        network.AnswerLater(() =>
        {
            // An advert destroyed between Show and its answer raises nothing, not even
            // FailedToOpen.
            if (isDestroyed) return;
            if (!canShow || network.Mood == StandInMood.DisplayError)
            {
                Guarded.Call(FailedToOpen, canShow ? "It cannot be shown" : "It has been shown before");
                return;
            }
            Guarded.Call(Opened);
            Guarded.Call(Impression);
            Guarded.Call(Paid, AdvertShow.Revenue);
            AdvertShow.Run(format, network.ClosesEarly, () => Guarded.Call(Clicked), watched =>
            {
                // The reward comes before Closed, and leaving early skips only the reward.
                if (watched) Guarded.Call(rewarded, new("reward", 1));
                Guarded.Call(Closed);
            });
        });
    }

    /// <summary>
    /// isSpent makes CanShow false, and isDestroyed silences a Show whose answer is still waiting.
    /// </summary>
    public void Destroy() => isSpent = isDestroyed = true;
}
