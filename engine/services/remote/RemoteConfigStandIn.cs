/*
 * Moves values through three dictionaries: Server holds what is set, Fetch copies it to fetched,
 * and Activate makes that the active one, which Get reads. A change to Server therefore shows only
 * after both calls. Defaults stand apart and answer for keys that active lacks, and the mood
 * decides how a fetch ends.
 */
using System.Globalization;
using System.Text.Json;

namespace VelvetEngine;

/// <summary>Serves the values of <see cref="Server"/>, which a profile of the content's "data/remote.json" fills.</summary>
public sealed class RemoteConfigStandIn : StandIn, IRemoteConfig
{
    private readonly Dictionary<string, string> defaults = new(StringComparer.Ordinal);
    private Dictionary<string, string> fetched = [];
    private Dictionary<string, string> active = [];

    /// <summary>What the maker has set.</summary>
    public Dictionary<string, string> Server { get; } = ReadPackaged(Profile);

    /// <summary>The profile that the next stand-ins serve.</summary>
    public static string Profile { get; set; } = "default";

    /// <summary>
    /// Starting as a failure keeps the first Fetch from being answered out of the cache.
    /// </summary>
    public FetchInfo LastFetch { get; private set; } = new(FetchStatus.Failure, FetchFailure.Invalid, DateTime.UnixEpoch, DateTime.UnixEpoch);
    public IReadOnlyCollection<string> Keys => [.. active.Keys.Union(defaults.Keys)];

    public void CheckDependencies(Action<string?> done) => Later(() => done(Mood == StandInMood.NotReady ? LoadFault : null));

    public void SetDefaults(IReadOnlyDictionary<string, object> values, Action done)
    {
        // Numbers, texts and switches become plain text in the same form everywhere, such as 0.5
        // as "0.5"; other values become JSON. Defaults set earlier under other keys stay.
        foreach (var (key, value) in values) defaults[key] = value is IConvertible plain ? plain.ToString(CultureInfo.InvariantCulture) : PlainJson.Write(value);
        Later(done);
    }

    public void Fetch(TimeSpan cacheTime, Action done)
    {
        // Kept from before the status turns Pending, since the cache check needs the earlier
        // outcome. After a success 10 minutes ago, a cache time of an hour puts this back
        // unchanged.
        var last = LastFetch;
        LastFetch = last with { Status = FetchStatus.Pending };
        Later(() =>
        {
            var now = WallClock.UtcNow;
            LastFetch = last.Status == FetchStatus.Success && now - last.Time < cacheTime ? last : FetchNow(now);
            done();
        });
    }

    public void Activate(Action<bool> done) => Later(() =>
    {
        // Except finds only pairs that are new in fetched, so the counts are needed to notice a
        // removed key: a=1 against a=1, b=2 leaves nothing over, but 1 differs from 2.
        var isNew = fetched.Count != active.Count || fetched.Except(active).Any();
        active = fetched;
        done(isNew);
    });

    /// <summary>
    /// An empty text in active still hides the default, because only a missing key falls through.
    /// </summary>
    public RemoteValue Get(string key) => new(active.GetValueOrDefault(key) ?? defaults.GetValueOrDefault(key) ?? "");

    private FetchInfo FetchNow(DateTime now)
    {
        // Failed fetches leave fetched alone, so Activate can still put earlier values in place.
        if (Mood == StandInMood.NoFill) return new(FetchStatus.Failure, FetchFailure.Throttled, now, now.AddHours(1));
        if (Mood != StandInMood.Ready) return new(FetchStatus.Failure, FetchFailure.Error, now, now);
        // A new copy each time: after Activate, fetched and active are the same object, and
        // filling it in place would change active values early.
        fetched = new(Server);
        return new(FetchStatus.Success, FetchFailure.None, now, now);
    }

    private static Dictionary<string, string> ReadPackaged(string profile)
    {
        try
        {
            // A missing file or an unknown profile gives an empty table, as damaged JSON does
            // after it is logged.
            return Resources.Files.Find("data/remote.json") is { } file && Files.ReadText(file) is { } text
                ? PlainJson.Read<Dictionary<string, Dictionary<string, string>>>(text, JsonForm.Table)?.GetValueOrDefault(profile) ?? [] : [];
        }
        catch (JsonException error)
        {
            Log.Error($"The packaged remote values are damaged: {error.Message}");
            return [];
        }
    }
}
