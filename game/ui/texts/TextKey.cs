namespace Velvet.Ui;

/// <summary>Names a text, with what stands in its numbered places: <c>Key = "button.close"</c>, <c>Key = ("level.title", 12)</c>.</summary>
public readonly record struct TextKey([NamesText] string Name, params object[] Arguments)
{
    public static implicit operator TextKey([NamesText] string name) => new(name);
    public static implicit operator TextKey([NamesText] (string Name, object First) key) => new(key.Name, key.First);
    public static implicit operator TextKey([NamesText] (string Name, object First, object Second) key) => new(key.Name, key.First, key.Second);
}
