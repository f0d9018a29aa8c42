/*
 * Registers factories for the cracker and number chips under their template paths. The number chip
 * is put together in NewNumber, which gives one component both renderers and the sprites for
 * colours and digits.
 */
using System.Runtime.CompilerServices;
using static Velvet.ChipCore.ChipLooks;

namespace Velvet.ChipCore;

/// <summary>The chips that come out of blocks.</summary>
internal static class BlockChipTemplates
{
    /// <summary>
    /// The runtime calls this when the module is initialised, so no other code has to.
    /// </summary>
    [ModuleInitializer]
    internal static void Register()
    {
        Templates.Register("Chip/Blocks/EffCreamCracker", static () => new("Cracker") { new CreamCracker(), NewLook("cream-cracker", ChipShare) });
        Templates.Register("Chip/Blocks/EffNumberChocolate", static () => NewNumber());
    }

    private static SceneObject NewNumber()
    {
        // One step above ChipOrder, so the digit is drawn over the chip's picture.
        var number = new SpriteRenderer { Sprite = Resources.Picture("chip/digit-1"), SortingOrder = ChipOrder + 1 };
        var look = NewLook("number-red", ChipShare, ChipOrder, new SceneObject("Number") { number });
        // The digit sprites start at 1, so digit n is at index n - 1; the colour sprites keep the
        // order of ChipColours.Names.
        var chip = new NumberChocolateChip
        {
            spriteRenderer = look.GetBelow<SpriteRenderer>()!,
            numberRenderer = number,
            activeBlockSprites = [.. ChipColours.Names.Select(static colour => Resources.Picture("chip/number-" + colour.ToLowerInvariant()))],
            numberSprites = [.. Enumerable.Range(1, NumberChocolateBlock.Highest).Select(static digit => Resources.Picture($"chip/digit-{digit}"))],
        };
        return new("Number") { chip, look };
    }
}
