namespace Velvet.Adverts;

/// <summary>Where managers want their banners, as the extra parameters of an adapter tell it.</summary>
public static class BannerPlace
{
    private const string AdPositionKey = "adPosition", CoordinatePositionKey = "coordinatePosition";

    public static Dictionary<string, object> Of(AdPosition adPosition) => new() { [AdPositionKey] = adPosition };

    /// <summary>The upper left corner, in density-independent pixels.</summary>
    public static Dictionary<string, object> Of(Vector2 coordinatePosition) => new() { [CoordinatePositionKey] = coordinatePosition };

    /// <summary>An edge goes before a point. None when nobody has said where.</summary>
    public static AdvertPlace? Find(Dictionary<string, object>? extraParameters)
    {
        if (extraParameters?.GetValueOrDefault(AdPositionKey) is { } edge) return new(GetAdPosition(edge));
        return extraParameters?.GetValueOrDefault(CoordinatePositionKey) is Vector2 point ? AdvertPlace.At((int)point.X, (int)point.Y) : null;
    }

    /// <summary>For a banner that can open to its full height: the edge that it keeps to then.</summary>
    public static string GetCollapsibleValue(Dictionary<string, object>? extraParameters) =>
        extraParameters?.GetValueOrDefault(AdPositionKey) is not { } edge
            || GetAdPosition(edge) is AdvertAnchor.Top or AdvertAnchor.TopLeft or AdvertAnchor.TopRight or AdvertAnchor.Center ? "top" : "bottom";

    private static AdvertAnchor GetAdPosition(object value) =>
        value is AdPosition position && Enum.IsDefined(position) ? (AdvertAnchor)position : AdvertAnchor.Bottom;
}
