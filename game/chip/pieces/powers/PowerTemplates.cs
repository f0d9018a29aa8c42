/*
 * Registers the factories from which power pieces and mix effects are made, under names that start
 * with "Chip/Blocks/". Register runs when the module is loaded and only stores lambdas; an object
 * is built when a template is called for. Pieces with a look go through Add, which joins the chip
 * component with its picture and temper. Mixes come from the table and get just their component.
 */
using System.Runtime.CompilerServices;
using static Velvet.ChipCore.ChipLooks;

namespace Velvet.ChipCore;

/// <summary>The pieces with a power, what mixes of them do, and what is brought down.</summary>
internal static class PowerTemplates
{
    /// <summary>The numbers by which <see cref="Chip.GetPotential(int)"/> knows how much a match with such a power is worth.</summary>
    private const int BombWorth = 1;
    private const int RainbowWorth = 2;
    /// <summary>
    /// Row and column bombs share this number.
    /// </summary>
    private const int LineWorth = 3;

    /// <summary>By the names of their templates. They have no look of their own: what they show are effects.</summary>
    private static readonly Dictionary<string, Func<BombMixEffect>> Mixes = new()
    {
        ["SimpleSimpleMixEffect"] = static () => new SimpleSimpleMixEffect(),
        ["HVBombMixEffect"] = static () => new HVBombMixEffect(),
        ["SimpleHBombMixEffect"] = static () => new SimpleHBombMixEffect(),
        ["SimpleVBombMixEffect"] = static () => new SimpleVBombMixEffect(),
        ["RainbowChipMixEffect"] = static () => new RainbowChipMixEffect(),
        ["RainbowRainbowMixEffect"] = static () => new RainbowRainbowMixEffect(),
        ["RainbowSimpleMixEffect"] = static () => new RainbowBombMixEffect { targetBomb = Powerup.SimpleBomb },
        ["RainbowHBombMixEffect"] = static () => new RainbowBombMixEffect { targetBomb = Powerup.ColorHBomb },
        ["RainbowVBombMixEffect"] = static () => new RainbowBombMixEffect { targetBomb = Powerup.ColorVBomb },
        ["LargeCandyMixEffect"] = static () => new LargeCandyMixEffect(),
        ["SmallCandyMixEffect"] = static () => new SmallCandyMixEffect(),
        ["SmallCandyHVBombMixEffect"] = static () => new SmallCandyHVBombMixEffect(),
        ["SmallCandySimpleBombMixEffect"] = static () => new SmallCandySimpleBombMixEffect(),
        ["SmallCandyRainbowBombMixEffect"] = static () => new SmallCandyRainbowBombMixEffect(),
        ["CandyAfterMixEffectHVBomb"] = static () => new HVBombMixEffect(),
    };

    /// <summary>
    /// Runs before other code of this module touches its static members, so nothing has to call it.
    /// </summary>
    [ModuleInitializer]
    internal static void Register()
    {
        for (var i = 0; i < MapData.MaxBlockColor; i++)
        {
            // Copied into locals of this turn of the loop, because the factories run later. If
            // they captured i itself, they would all share one variable and see MaxBlockColor, its
            // value after the loop.
            var (id, letter, colour) = (i, ChipColours.Letters[i], ChipColours.Names[i].ToLowerInvariant());
            Add("EffBomb" + letter, () => new SimpleBomb { id = id, powerId = BombWorth }, "chip-bomb-" + colour, Temper.Bomb);
            Add("EffHBomb" + letter, () => new ColorHBomb { id = id, powerId = LineWorth }, "chip-line-x-" + colour, Temper.Row);
            Add("EffVBomb" + letter, () => new ColorVBomb { id = id, powerId = LineWorth }, "chip-line-y-" + colour, Temper.Column);
        }
        // Rainbow and candy exist once instead of once per colour, so no id is set and the chip's
        // default stays.
        Add("EffRainbow", static () => new RainbowBomb { powerId = RainbowWorth }, "chip-rainbow", Temper.Rainbow);
        Add("EffSmallCandy", static () => new CandyChip(), "candy-small", Temper.Candy);
        // One class can serve several names: the three rainbow mixes with a power differ only in
        // the targetBomb that their factory sets.
        foreach (var (name, make) in Mixes) Templates.Register("Chip/Blocks/" + name, () => new(name) { make() });
        // A bomb is a chip and not a mix, so the table cannot hold it. It is registered without
        // colour, worth or look, which Add would demand.
        Templates.Register("Chip/Blocks/CandyAfterMixEffectBomb", static () => new("CandyAfterMixEffectBomb") { new SimpleBomb() });
    }

    /// <summary>
    /// Calls make for each new object, so no two objects share a chip component. The object itself
    /// is named without the path.
    /// </summary>
    private static void Add(string name, Func<Chip> make, [Names<Sprite>("chip/")] string picture, Temper temper) =>
        Templates.Register("Chip/Blocks/" + name, () => new(name) { make(), NewLook(picture, PowerShare).Living(temper) });
}
