/*
 * Lays a banner or rectangle over the game as a picture from Platform.Stage. Load and Show both
 * lead to Draw: a view hidden while it loads waits for Show, any other draws once loaded. isHidden
 * keeps what the caller wants, while isShown tells whether it has been drawn since the last Hide.
 */
namespace VelvetEngine;

internal sealed class HouseView(AdvertsStandIn network, AdvertFormat format, Vector2 size, AdvertPlace place) : IAdvertView
{
    private AdvertPlace place = place;
    private IDisposable? picture;
    private bool isShown;
    private bool isLoaded;
    private bool isHidden;

    public event Action? Loaded;
    public event Action<string>? LoadFailed;
    public event Action? Opened;
    public event Action? Impression;
    public event Action? Clicked;
    public event Action<AdvertRevenue>? Paid;

    public string Response => $"house advert, {format}";

    public void Load(IReadOnlyDictionary<string, string> extras) => network.AnswerLater(() =>
    {
        if (network.Fault is { } fault)
        {
            Guarded.Call(LoadFailed, fault);
            return;
        }
        isLoaded = true;
        Guarded.Call(Loaded);
        if (!isHidden) Draw();
    });

    public void MoveTo(AdvertPlace to)
    {
        if (place == to) return;
        place = to;
        if (isShown) Draw();
    }

    public void Show()
    {
        isHidden = false;
        if (isLoaded && !isShown) Draw();
    }

    public void Hide()
    {
        isHidden = true;
        isShown = false;
        picture?.Dispose();
        picture = null;
    }

    public void Destroy()
    {
        // Hide also leaves isHidden set, so a load still under way will not draw.
        Hide();
        isLoaded = false;
    }

    private void Draw()
    {
        picture?.Dispose();
        picture = Platform.Stage?.ShowBanner(format.ToString(), place.OnScreen(size), Click);
        // A redraw after MoveTo or another Load ends here, so impression and revenue count once
        // for each showing. Hide clears isShown, and the next drawing counts anew.
        if (isShown) return;
        isShown = true;
        Guarded.Call(Impression);
        Guarded.Call(Paid, AdvertShow.Revenue);
    }

    private void Click()
    {
        Guarded.Call(Clicked);
        Guarded.Call(Opened);
    }
}
