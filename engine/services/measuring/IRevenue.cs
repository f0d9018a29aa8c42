namespace VelvetEngine;

/// <summary>A second service that counts events and earnings.</summary>
public interface IRevenue
{
    void Log(string name, string json);
    void LogPurchase(string productId, double amount, string currency, string receipt, string signature);
    void LogAdvert(string format, string unitId, AdvertRevenue revenue);
}

public sealed class RevenueStandIn : IRevenue
{
    /// <summary>
    /// The JSON goes into the line as it comes, without being parsed.
    /// </summary>
    public void Log(string name, string json) => ServiceDiary.Write("revenue", $"{name} {json}");
    /// <summary>
    /// Receipt and signature are left out of the line, so the diary cannot show what was passed for
    /// them.
    /// </summary>
    public void LogPurchase(string productId, double amount, string currency, string receipt, string signature) =>
        ServiceDiary.Write("revenue", $"purchase {productId} {amount} {currency}");
    public void LogAdvert(string format, string unitId, AdvertRevenue revenue) =>
        ServiceDiary.Write("revenue", $"advert {format} {unitId} {revenue.Micros} {revenue.Currency}");
}
