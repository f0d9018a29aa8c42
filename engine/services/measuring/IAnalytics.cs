namespace VelvetEngine;

/// <summary>Counts what players do.</summary>
public interface IAnalytics
{
    /// <summary>Answers with none when the service can be used, else with what it lacks.</summary>
    void CheckDependencies(Action<string?> done);

    /// <summary>Values are texts or numbers and keep their order.</summary>
    void Log(string name, params IReadOnlyList<KeyValuePair<string, object>> values);
    void SetProperty(string name, string value);
    void SetUser(string id);
}

public sealed class AnalyticsStandIn : IAnalytics
{
    private readonly Dictionary<string, string> properties = new(StringComparer.Ordinal);

    /// <summary>A diary lacks nothing.</summary>
    public void CheckDependencies(Action<string?> done) => done(null);

    public void Log(string name, params IReadOnlyList<KeyValuePair<string, object>> values) => ServiceDiary.Write("analytics", name, values);

    /// <summary>Only changes are worth a line.</summary>
    public void SetProperty(string name, string value)
    {
        if (properties.GetValueOrDefault(name) == value) return;
        properties[name] = value;
        ServiceDiary.Write("analytics", $"property {name}={value}");
    }

    public void SetUser(string id) => ServiceDiary.Write("analytics", $"user {id}");
}
