namespace VelvetEngine;

/// <summary>Shows what stand-ins have to show, in the game's own look.</summary>
public interface IStandInStage
{
    /// <summary>Covers the screen for some seconds; tells whether it was watched to its end.</summary>
    void ShowAdvert(AdvertFormat format, Action clicked, Action<bool> closed);

    /// <summary>Lays a picture over the game, in virtual pixels from the lower left, until what it returns is disposed of.</summary>
    IDisposable ShowBanner(string title, Rect place, Action clicked);

    /// <summary>What an advert shows that the game draws itself.</summary>
    NativeContent NewNativeAdvert();

    void AskForConsent(Action<bool> answered);

    /// <summary>Answers with why it failed; none when it was bought.</summary>
    void AskForPurchase(StoreProduct product, Action<PurchaseFailure?> answered);

    void Tell(string message);
}
