using System.Globalization;

namespace JxCore;

/// <summary>Something that the player did. The queue of these is kept in a file.</summary>
public sealed class TrackItem
{
    /// <summary>Seconds since 1970.</summary>
    public int time;
    public string action = "";

    /// <summary>Any number of values; some may be missing.</summary>
    public string?[] v = [];

    /// <summary>0 where no level matters.</summary>
    public int level;

    /// <summary>The version of the tables.</summary>
    public int confVersion;
    public string appVersion = "";

    /// <summary>It outlives the program.</summary>
    public bool persist = true;

    /// <summary>The same for whatever happened twice within a second.</summary>
    public string GetUniqueKey() =>
        string.Create(CultureInfo.InvariantCulture, $"{time}_{action}_{level}_{confVersion}_{appVersion}") + string.Concat(v.Select(static value => "_" + value));
}
