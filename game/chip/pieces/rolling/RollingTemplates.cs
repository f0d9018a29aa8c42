/*
 * Registers the pictures of the small and the large rolling sweet as templates, which
 * ChipPools.Take looks up by the same path. NewWheel builds both from a speed streak, a wheel that
 * spins by its own looping tween, and sugar dust. The mix effects turn and move the outer object,
 * so streak and dust, placed below the centre, trail behind on any side.
 */
using System.Runtime.CompilerServices;

namespace Velvet.ChipCore;

/// <summary>Sweets on their way. They are drawn going up and turned to where they roll.</summary>
internal static class RollingTemplates
{
    /// <summary>
    /// The runtime calls this by itself before other code of the module needs it, so no caller has
    /// to.
    /// </summary>
    [ModuleInitializer]
    internal static void Register()
    {
        Templates.Register("Chip/Blocks/EffSmallCandyRolling", static () => NewWheel("chip/candy-wheel", cells: 1, turnTime: 0.6f));
        Templates.Register("Chip/Blocks/EffLargeCandyRolling", static () => NewWheel("chip/candy-large", cells: 3, turnTime: 1.9f));
    }

    private static SceneObject NewWheel([Names<Sprite>] string picture, float cells, float turnTime)
    {
        // Streak, wheel and dust are all scaled from this, so a sweet of 3 cells keeps the
        // proportions of one.
        var size = cells * BoardManager.slotoffset;
        var dust = new EffectPart("sugar-trail") { Size = size, Place = new(0, -0.3f * size) }.Build("Dust");
        foreach (var layer in dust.GetAllBelow<ParticleSystem>()) layer.SortingLayer = ChipLooks.EffectLayer;
        return new("Rolling")
        {
            new SceneObject("Speed", new Transform { LocalPosition = new(0, -0.62f * size, 0) }) { NewPicture("chip/candy-speed", size, 0) },
            new SceneObject("Wheel")
            {
                NewPicture(picture, size, 1),
                new PresetTween { Make = wheel => Tween.RotateLocal(wheel.Transform, -360, turnTime).FullTurn().Ease(Ease.Linear).Loop() },
            },
            dust,
        };
    }

    private static SpriteRenderer NewPicture([Names<Sprite>] string path, float height, int order) =>
        new() { Sprite = Resources.Picture(path), Height = height, SortingLayer = ChipLooks.EffectLayer, SortingOrder = order };
}
