/*
 * Hands the game the content to draw and learns from Register which objects show it. The first
 * object registered counts as the impression and brings the revenue, and a touch on the call to
 * action runs through Follow.
 */
namespace VelvetEngine;

/// <summary>An advert of the stand-in; its stage says what stands in it.</summary>
internal sealed class HouseNativeAdvert(AdvertsStandIn network, NativeContent content) : INativeAdvert
{
    private bool isSeen;

    public event Action? Impression;
    public event Action? Clicked;
    public event Action? Opening;
    public event Action? Closed;
    public event Action<AdvertRevenue>? Paid;

    public NativeContent Content => content;
    public string Response => "house advert, drawn by the game";

    public bool Register(NativePart part, SceneObject? item)
    {
        if (item == null) return true;
        if (part == NativePart.CallToAction) PointerListener.Of(item).Clicked.Add(_ => Follow());
        // However many parts are registered, impression and payment come once; a missing item has
        // returned before this and does not count.
        if (isSeen) return true;
        isSeen = true;
        network.AnswerLater(() =>
        {
            Guarded.Call(Impression);
            Guarded.Call(Paid, AdvertShow.Revenue);
        });
        return true;
    }

    /// <summary>Offline it leads nowhere, and back at once.</summary>
    private void Follow()
    {
        Guarded.Call(Clicked);
        Guarded.Call(Opening);
        network.AnswerLater(() => Guarded.Call(Closed));
    }

    /// <summary>
    /// Sharing the flag means that parts registered from now on bring no impression or payment.
    /// </summary>
    public void Destroy() => isSeen = true;
}
