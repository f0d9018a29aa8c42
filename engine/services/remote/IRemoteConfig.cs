using System.Globalization;

namespace VelvetEngine;

public enum FetchStatus { Success, Failure, Pending }

public enum FetchFailure { None, Invalid, Throttled, Error }

/// <summary>How the last fetch went.</summary>
public readonly record struct FetchInfo(FetchStatus Status, FetchFailure Failure, DateTime Time, DateTime ThrottledUntil);

/// <summary>A value as the service holds it: text that can be read as other kinds.</summary>
public readonly record struct RemoteValue(string Text)
{
    /// <summary>None when it is no whole number from 0 on.</summary>
    public int? Whole => int.TryParse(Text, NumberStyles.None, CultureInfo.InvariantCulture, out var whole) ? whole : null;

    /// <summary>None when it is no switch.</summary>
    public bool? Switch => Text.ToUpperInvariant() switch
    {
        "TRUE" or "1" or "YES" or "ON" => true,
        "FALSE" or "0" or "NO" or "OFF" => false,
        _ => null,
    };
}

/// <summary>Values that the maker can change after the game was shipped.</summary>
public interface IRemoteConfig
{
    FetchInfo LastFetch { get; }

    /// <summary>All keys that have a value or a default.</summary>
    IReadOnlyCollection<string> Keys { get; }

    /// <summary>Answers with none when the service can be used, else with what it lacks.</summary>
    void CheckDependencies(Action<string?> done);

    void SetDefaults(IReadOnlyDictionary<string, object> defaults, Action done);

    /// <summary>Gets new values unless the last ones are younger than the cache time; <see cref="LastFetch"/> tells how it went.</summary>
    void Fetch(TimeSpan cacheTime, Action done);

    /// <summary>Puts the fetched values in place; answers whether there were new ones.</summary>
    void Activate(Action<bool> done);

    /// <summary>An empty text when the key has neither value nor default.</summary>
    RemoteValue Get(string key);
}
