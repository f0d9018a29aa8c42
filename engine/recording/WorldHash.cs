using System.Globalization;

namespace VelvetEngine;

/// <summary>
/// A number for the whole state of the world: its tree, what its components show, and the source of chance.
/// Two runs with the same seed, clock and input end with the same number, whatever was drawn and wherever the player's files lie.
/// </summary>
public static class WorldHash
{
    private const ulong Start = 14695981039346656037;
    private const ulong Prime = 1099511628211;

    public static ulong Compute()
    {
        var hash = Add(Start, RandomSource.State.ToString(CultureInfo.InvariantCulture));
        hash = Add(hash, Clock.Step.ToString(CultureInfo.InvariantCulture));
        foreach (var scene in Scenes.All)
            foreach (var root in scene.Roots) hash = Add(hash, root.Owner);
        return hash;
    }

    private static ulong Add(ulong hash, SceneObject item)
    {
        hash = Add(hash, $"{item.Name} {item.Active}");
        foreach (var component in item.Components)
        {
            hash = Add(hash, $"{component.GetType().Name} {component.IsOn}");
            foreach (var field in CopyRules.Authored(component.GetType())) hash = Add(hash, Text(field.GetValue(component)));
        }
        foreach (var child in item.Transform.Children) hash = Add(hash, child.Owner);
        return hash;
    }

    private static string Text(object? value) => value switch
    {
        null => "-",
        string text => text.Replace(Folders.PlayerData, "", StringComparison.Ordinal),
        IFormattable number => number.ToString(null, CultureInfo.InvariantCulture),
        Sprite sprite => sprite.Name,
        ValueType data => data.ToString()!,
        _ => value.GetType().Name,
    };

    private static ulong Add(ulong hash, string text)
    {
        foreach (var letter in text) hash = (hash ^ letter) * Prime;
        return hash;
    }
}
