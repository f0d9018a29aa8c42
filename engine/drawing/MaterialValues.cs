namespace VelvetEngine;

/// <summary>Shader values for single renderers, above those of their material. A renderer keeps a copy of what is given to it.</summary>
[Shared]
public sealed class MaterialValues
{
    private readonly Dictionary<string, Vector4> values = [];
    private Material? below;
    private Material? merged;

    public bool IsEmpty => values.Count == 0;

    public bool Has(string value) => values.ContainsKey(value);
    public Vector4 Get(string value) => values.GetValueOrDefault(value);
    public void Set(string value, Vector4 to) => values[value] = to;
    public void Set(string value, float to) => values[value] = new(to, 0, 0, 0);
    public void Set(string value, Color to) => values[value] = new(to.R, to.G, to.B, to.A);
    public void Remove(string value) => values.Remove(value);
    public void Clear() => values.Clear();

    public void CopyTo(MaterialValues other)
    {
        other.values.Clear();
        foreach (var (value, content) in values) other.values[value] = content;
    }

    /// <summary>The material with these values in place of its own.</summary>
    internal Material Over(Material material)
    {
        if (merged is null || !ReferenceEquals(below, material)) merged = new((below = material).Name, material.Shader);
        merged.Take(material);
        foreach (var (value, content) in values) merged.Set(value, content);
        return merged;
    }
}
