namespace Velvet.BoardCore;

/// <summary>
/// An effect of the board: a family of particles with a picture of its own stuff, in one colour or in that of a piece.
/// Templates are made when an effect is first shown, and go with the board whose pool holds them.
/// </summary>
internal sealed class EffectRecipe([Names<ParticleEffect>] string family, [Names<Sprite>] string picture, string tint = "FFFFFF", float size = 0.72f)
{
    private readonly Dictionary<ColorType, WeakReference<SceneObject>> templates = [];

    /// <summary>Takes the colour of the piece that it belongs to.</summary>
    public bool IsColoured { get; init; }

    /// <summary>One a colour, in place of a picture that is tinted.</summary>
    [Names<Sprite>] public string[] Pictures { get; init; } = [];

    /// <summary>Added to the sorting order of its layers.</summary>
    public int Order { get; init; }

    public SceneObject TemplateFor(ColorType color)
    {
        if (!IsColoured || color is ColorType.Rnd) color = ColorType.None;
        if (templates.TryGetValue(color, out var known) && known.TryGetTarget(out var template)) return template;
        template = Templates.Build(() =>
        {
            var shown = color is ColorType.None ? picture : Pictures.ElementAtOrDefault((int)color - 1) ?? picture;
            var effect = ParticleEffect.Build(family, family, IsColoured ? BoardPictures.ColorOf(color) : Color.Hex(tint), shown, size);
            foreach (var system in effect.GetAllBelow<ParticleSystem>()) system.SortingOrder += Order;
            effect.Add(new EffectRestore());
            return effect;
        });
        templates[color] = new(template);
        return template;
    }
}
