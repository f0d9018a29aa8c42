namespace VelvetEngine;

public enum AdvertFormat { AppOpen, Interstitial, Rewarded, RewardedInterstitial, Banner, Rectangle }

public enum AdvertAnchor { Top, Bottom, TopLeft, TopRight, BottomLeft, BottomRight, Center }

/// <summary>How large an advert is that lies over the game, in density-independent pixels.</summary>
public static class AdvertSize
{
    public static Vector2 Banner { get; } = new(320, 50);
    public static Vector2 Rectangle { get; } = new(300, 250);

    /// <summary>A banner from one edge of the screen to the other.</summary>
    public static Vector2 WideBanner => Banner.WithX(Screen.Width / Device.Density);
}

/// <summary>Where a banner lies: at an edge, or with its upper left corner at a point, in density-independent pixels from the upper left.</summary>
public readonly record struct AdvertPlace(AdvertAnchor Anchor, Vector2? Point = null)
{
    public static AdvertPlace At(float x, float y) => new(default, new(x, y));

    /// <summary>The part of the virtual screen that an advert of this size covers.</summary>
    public Rect OnScreen(Vector2 advertSize)
    {
        var size = advertSize * Device.Density;
        if (Point is { } point) return new(point.X * Device.Density, Screen.Height - point.Y * Device.Density - size.Y, size.X, size.Y);
        var free = new Vector2(Screen.Width, Screen.Height) - size;
        var x = Anchor is AdvertAnchor.TopLeft or AdvertAnchor.BottomLeft
            ? 0
            : Anchor is AdvertAnchor.TopRight or AdvertAnchor.BottomRight ? free.X : free.X / 2;
        var y = Anchor is AdvertAnchor.Center ? free.Y / 2 : Anchor is AdvertAnchor.Top or AdvertAnchor.TopLeft or AdvertAnchor.TopRight ? free.Y : 0;
        return new(x, y, size.X, size.Y);
    }
}

/// <summary>What an impression earned, in millionths of the currency.</summary>
public readonly record struct AdvertRevenue(long Micros, string Currency, string Precision, string Network);

/// <summary>How a network that asks others knows an advert of theirs.</summary>
public sealed record AdvertOrigin(string Placement = "", string NetworkPlacement = "", string Creative = "", string Demand = "", string Waterfall = "");

public readonly record struct AdvertReward(string Label, double Amount);

/// <summary>What shows on the screen when a stand-in's advert runs.</summary>
internal static class AdvertShow
{
    public static AdvertRevenue Revenue { get; } = new(0, "USD", "unknown", "offline");
    public static AdvertOrigin Origin { get; } = new("house", "house", "house-advert", "offline", "house");

    /// <summary>Shows a full-screen advert; the game is silent meanwhile.</summary>
    public static void Run(AdvertFormat format, bool closesEarly, Action clicked, Action<bool> closed)
    {
        Audio.IsPaused = true;
        void End(bool watched)
        {
            Audio.IsPaused = false;
            closed(watched && !closesEarly);
        }
        if (Platform.Stage is { } stage) stage.ShowAdvert(format, clicked, End);
        else End(true);
    }
}
