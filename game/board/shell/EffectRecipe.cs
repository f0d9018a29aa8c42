namespace Velvet.BoardCore;

/// <summary>
/// An effect of the board: a family of particles with a picture of its own stuff, in one colour or in that of a piece.
/// Templates are made when an effect is first shown, and go with the board whose pool holds them.
/// </summary>
internal sealed class EffectRecipe([Names<ParticleEffect>] string family, [Names<Sprite>] string picture, string tint = "FFFFFF", float size = 0.72f)
{
    /// <summary>A block that still stands loses less than one that falls.</summary>
    private const float LightHit = 0.85f;

    private readonly Dictionary<(ColorType, int), WeakReference<SceneObject>> templates = [];

    /// <summary>Takes the colour of the piece that it belongs to.</summary>
    public bool IsColoured { get; init; }

    /// <summary>The tint that stands for the colour of a piece.</summary>
    public Func<ColorType, Color> ColorOf { get; init; } = BoardPictures.ColorOf;

    /// <summary>One a colour, in place of a picture that is tinted.</summary>
    [Names<Sprite>] public string[] Pictures { get; init; } = [];

    /// <summary>What comes off a block, by the hits that it still bears, from 0 on; the last picture serves for all higher numbers.</summary>
    [Names<Sprite>] public string[] Crumbs { get; init; } = [];

    /// <summary>Added to the sorting order of its layers.</summary>
    public int Order { get; init; }

    public SceneObject TemplateFor(ColorType color, int left = 0)
    {
        if (!IsColoured || color is ColorType.Rnd) color = ColorType.None;
        left = int.Clamp(left, 0, int.Max(1, Crumbs.Length - 1));
        if (templates.TryGetValue((color, left), out var known) && known.TryGetTarget(out var template)) return template;
        template = Templates.Build(() =>
        {
            var shown = color is ColorType.None ? Crumbs.ElementAtOrDefault(int.Min(left, Crumbs.Length - 1)) : Pictures.ElementAtOrDefault((int)color - 1);
            var effect = ParticleEffect.Build(
                family, family, IsColoured ? ColorOf(color) : Color.Hex(tint), shown ?? picture, left == 0 ? size : size * LightHit);
            foreach (var system in effect.GetAllBelow<ParticleSystem>()) system.SortingOrder += Order;
            effect.Add(new ParticleManager());
            return effect;
        });
        templates[(color, left)] = new(template);
        return template;
    }
}
