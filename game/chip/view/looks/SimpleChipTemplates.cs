/*
 * Registers three templates for each block colour when the module loads: a plain chip, a chip that
 * gives moves, and the crumbs of a broken one. Names end in the colour's letter, while pictures
 * use its name in small letters.
 */
using System.Runtime.CompilerServices;
using static Velvet.ChipCore.ChipLooks;

namespace Velvet.ChipCore;

/// <summary>Coloured chips, those that give moves, and how they break.</summary>
internal static class SimpleChipTemplates
{
    [ModuleInitializer]
    internal static void Register()
    {
        for (var i = 0; i < MapData.MaxBlockColor; i++)
        {
            // Copies for the closures, which run later: the loop variable is shared, so they would
            // otherwise see its final value, MaxBlockColor.
            var (id, letter, colour) = (i, ChipColours.Letters[i], ChipColours.Names[i].ToLowerInvariant());
            Templates.Register("Chip/Blocks/EffSimple" + letter, () => NewChip(id, "chip-" + colour, false));
            Templates.Register("Chip/Blocks/EffPlusMove" + letter, () => NewChip(id, "chip-plus-5-" + colour, true));
            Templates.Register("Chip/GameEffect/EffSimpleRemove" + letter, () => NewCrumbs(id));
        }
    }

    private static SceneObject NewChip(int id, [Names<Sprite>("chip/")] string picture, bool givesMoves) => new("Chip")
    {
        new SimpleChip { id = id, increaseMoveCount = givesMoves },
        new FruitsBoxDragEnable(),
        NewLook(picture, ChipShare),
    };

    private static SceneObject NewCrumbs(int id)
    {
        var crumbs = ParticleEffect.Build("crumble", tint: ColorOf(id), picture: "effects/gem", size: BoardManager.slotoffset);
        // Layers that are still inactive are moved too.
        foreach (var layer in crumbs.GetAllBelow<ParticleSystem>(inactiveToo: true)) layer.SortingLayer = EffectLayer;
        return crumbs;
    }
}
