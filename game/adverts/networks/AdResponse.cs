namespace Velvet.Adverts;

/// <summary>An advert that a network has, and the ad unit id that it had it for.</summary>
public sealed record AdResponse<T>(string id, T ad);
