namespace VelvetEngine;

public enum AdvertFormat { AppOpen, Interstitial, Rewarded, RewardedInterstitial, Banner, Rectangle }

public enum AdvertAnchor { Top, Bottom, TopLeft, TopRight, BottomLeft, BottomRight, Center }

/// <summary>Where a banner lies: at an edge, or with its upper left corner at a point, in density-independent pixels from the upper left.</summary>
public readonly record struct AdvertPlace(AdvertAnchor Anchor, Vector2? Point = null)
{
    private static readonly Vector2 BannerSize = new(320, 50);
    private static readonly Vector2 RectangleSize = new(300, 250);

    public static AdvertPlace At(float x, float y) => new(default, new(x, y));

    /// <summary>The covered part of the virtual screen.</summary>
    public Rect OnScreen(AdvertFormat format)
    {
        var scale = Device.DotsPerInch / 160f;
        var size = (format == AdvertFormat.Rectangle ? RectangleSize : BannerSize) * scale;
        if (Point is { } point) return new(point.X * scale, Screen.Height - point.Y * scale - size.Y, size.X, size.Y);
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

public readonly record struct AdvertReward(string Label, double Amount);

/// <summary>What shows on the screen when a stand-in's advert runs.</summary>
internal static class AdvertShow
{
    public static AdvertRevenue Revenue { get; } = new(0, "USD", "unknown", "offline");

    /// <summary>Shows a full-screen advert; the game's sounds pause meanwhile.</summary>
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
