using System.Reflection;

namespace Velvet.Measuring;

/// <summary>
/// Owns a group of remote values: its static properties, numbers and switches, each named like its key.
/// They hold the defaults until other values have come.
/// </summary>
public abstract class BaseRemoteConfigHandler
{
    private IEnumerable<PropertyInfo> Values => GetType().GetProperties(BindingFlags.Public | BindingFlags.Static | BindingFlags.DeclaredOnly)
        .Where(static property => property.PropertyType == typeof(int) || property.PropertyType == typeof(bool));

    public virtual Dictionary<string, object> GetDefaults() => Values.ToDictionary(KeyOf, static property => property.GetValue(null)!);

    public virtual void HandleData(IRemoteConfig remoteConfig)
    {
        foreach (var property in Values)
        {
            var value = remoteConfig.Get(KeyOf(property));
            object? read = property.PropertyType == typeof(bool) ? value.Switch : value.Whole;
            if (read is not null) property.SetValue(null, read);
            else Log.Error($"The remote value {KeyOf(property)} stays {property.GetValue(null)}: \"{value.Text}\" can't be read");
        }
    }

    /// <summary>Brings the defaults back when a new world begins.</summary>
    protected static void ResetWithWorld<T>() where T : BaseRemoteConfigHandler, new()
    {
        var (handler, defaults) = (new T(), new Dictionary<PropertyInfo, object?>());
        foreach (var property in handler.Values) defaults[property] = property.GetValue(null);
        World.OnReset(() =>
        {
            foreach (var (property, value) in defaults) property.SetValue(null, value);
        });
    }

    private static string KeyOf(PropertyInfo property) => property.GetCustomAttribute<RemoteKeyAttribute>()?.Key ?? property.Name;
}

/// <summary>The key of a remote value, where it is not called like its property.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class RemoteKeyAttribute(string key) : Attribute
{
    public string Key => key;
}
