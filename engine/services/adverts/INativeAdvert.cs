namespace VelvetEngine;

/// <summary>What an advert consists of that the game draws itself. Any of it may be missing.</summary>
public sealed record NativeContent
{
    public Sprite? Icon { get; init; }

    /// <summary>The mark that leads to the player's choices about adverts.</summary>
    public Sprite? ChoicesLogo { get; init; }
    public IReadOnlyList<Sprite> Images { get; init; } = [];
    public string Headline { get; init; } = "";
    public string Body { get; init; } = "";
    public string Advertiser { get; init; } = "";
    public string CallToAction { get; init; } = "";

    /// <summary>From 0 to 5; 0 without a rating.</summary>
    public double Stars { get; init; }
}

/// <summary>The parts that a network wants to know of.</summary>
public enum NativePart { ChoicesLogo, CallToAction, Headline, Advertiser, Icon, Image, Body }

/// <summary>An advert that is drawn by the game. The network is told which object shows what, and hears the touches on them.</summary>
public interface INativeAdvert
{
    event Action? Impression;
    event Action? Clicked;

    /// <summary>A touch leads to something that covers the game, and it has gone again.</summary>
    event Action? Opening;
    event Action? Closed;
    event Action<AdvertRevenue>? Paid;

    NativeContent Content { get; }
    string Response { get; }

    /// <summary>False when the network refuses it; the game then doesn't show that part.</summary>
    bool Register(NativePart part, SceneObject? item);
    void Destroy();
}
