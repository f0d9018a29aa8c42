namespace VelvetEngine;

/// <summary>Tells which campaign a player and what they earn came from.</summary>
public interface IAttribution
{
    void Log(string token, params IReadOnlyList<KeyValuePair<string, object>> values);
    void LogAdvert(string source, AdvertRevenue revenue, string unitId);
}

public sealed class AttributionStandIn : IAttribution
{
    public void Log(string token, params IReadOnlyList<KeyValuePair<string, object>> values) => ServiceDiary.Write("attribution", token, values);
    /// <summary>
    /// The amount is written in micros, undivided, with its currency behind it.
    /// </summary>
    public void LogAdvert(string source, AdvertRevenue revenue, string unitId) =>
        ServiceDiary.Write("attribution", $"advert {source} {revenue.Micros} {revenue.Currency} {unitId}");
}
