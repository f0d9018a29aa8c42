using System.IO;

namespace VelvetEngine;

/// <summary>
/// A file of the content's "particles" folder: one or more layers that play together. One description serves a family of effects,
/// which differ by colour, picture and size.
/// </summary>
[Shared]
public sealed class ParticleEffect
{
    /// <summary>The size of an effect on a canvas, whose units are hundredths of those that particles are measured in.</summary>
    public const float OnCanvas = 100;

    public ParticleLayer[] Layers = [];

    static ParticleEffect() => Resources.AddFiles("particles", [".json"], FromFile);

    /// <summary>The last part of its path.</summary>
    public string Name { get; private set; } = "";

    /// <summary>
    /// An object that plays an effect: the first layer on itself, the others below it. A tint colours all layers that have no colours
    /// of their own, a picture replaces that of the layers without one.
    /// </summary>
    public static SceneObject Build(
        [Names<ParticleEffect>] string path, string name = "", Color? tint = null, [Names<Sprite>] string? picture = null, float size = 1)
    {
        var root = new SceneObject(name == "" ? path : name);
        if (Resources.Load<ParticleEffect>(path) is not { } effect) return root;
        foreach (var layer in effect.Layers)
        {
            var system = new ParticleSystem { Layer = layer };
            if (layer.Colors.Length == 0 && tint is { } color) system.StartColor = layer.Covers ? Deep(color) : color;
            if (layer.Picture == "" && picture is not null) system.Sprite = Resources.Picture(picture);
            if (layer == effect.Layers[0]) root.Add(system);
            else root.Add(new SceneObject($"Layer {root.Transform.ChildCount + 1}") { system });
        }
        root.Transform.LocalScale = new(size, size, size);
        return root;
    }

    /// <summary>The same hue, fuller: white stays white, pale yellow becomes gold.</summary>
    private static Color Deep(Color color) => new(color.R * color.R * color.R, color.G * color.G * color.G, color.B * color.B * color.B, color.A);

    private static ParticleEffect FromFile(string name, string file)
    {
        var effect = PlainJson.Read<ParticleEffect>(File.ReadAllText(file));
        if (effect is not { Layers.Length: > 0 }) throw new FormatException("it has no layers");
        effect.Name = name;
        return effect;
    }
}
