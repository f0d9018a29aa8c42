/*
 * Describes the effects of the powers as rows of data and registers each row as a template when
 * the module loads. Blocks go under "Chip/Blocks/" and Effects under "Chip/GameEffect/". Coloured
 * turns one entry into a row for each colour, and the small makers at the end fill in parts that
 * several rows share. Register hands over each row's Build method rather than a finished scene.
 * The names are keys, so a changed name must be changed wherever it is asked for, too.
 */
using System.Runtime.CompilerServices;

namespace Velvet.ChipCore;

/// <summary>What powers show when they come to be, fire, roll and mix.</summary>
internal static class PowerEffects
{
    /// <summary>Seconds after which the beam of a line shoots out.</summary>
    public const float BeamAfter = 0.12f;

    /// <summary>
    /// In lower case, as the pictures are named, for instance "chip/chip-bomb-red". The index is
    /// the number of the colour and is shared with Tints and ChipColours.Letters, so all three must
    /// keep the same order, or a piece shows the light of another colour.
    /// </summary>
    private static readonly string[] Colours = [.. ChipColours.Names.Select(static name => name.ToLowerInvariant())];

    /// <summary>The lights of the chips.</summary>
    private static readonly Color[] Tints = [.. new[] { "FF4A66", "FF9A2E", "FFCE3A", "62D84E", "3AA9FF", "A678FF" }.Select(Color.Hex)];

    /// <summary>
    /// For rows that are not made once per colour, such as the mix of two bombs or of a bomb and a
    /// line.
    /// </summary>
    private static readonly Color Gold = Color.Hex("FFD97A");

    /// <summary>Below the pieces that they make or that carry them.</summary>
    private static EffectRow[] Blocks =>
    [
        .. Coloured("EffBombMake", static colour => [Make("chip/chip-bomb-" + Colours[colour], colour, 1.1f)]),
        .. Coloured("EffHBombMake", static colour => [Make("chip/chip-line-x-" + Colours[colour], colour)]),
        .. Coloured("EffVBombMake", static colour => [Make("chip/chip-line-y-" + Colours[colour], colour)]),
        new("EffRainbowMake", new EffectPart("make") { Picture = "chip/chip-rainbow" }, new EffectPart("prism") { Size = 0.4f, After = 0.15f }),
        new("EffSmallCandyMake", new EffectPart("make") { Picture = "chip/candy-small", Tint = Color.Hex("FF8FB4") }),
        new("EffLargeCandyMake", new EffectPart("make") { Picture = "chip/candy-large", Tint = Color.Hex("FF8FB4"), Size = 3 }),
        new("EffRainbowUse", new EffectPart("rainbow-use")),
        new("EffRainbowRainbowMixMake", new EffectPart("twin-rainbow")),
    ];

    /// <summary>
    /// Nine stems in six colours and twelve single rows make 66 templates. The order of parts in a
    /// row counts, since EffectRow raises later parts above earlier ones. After sets their times:
    /// EffBombBombMix shows its charge at once and its cupcake 0.47 seconds later.
    /// </summary>
    private static EffectRow[] Effects =>
    [
        .. Coloured("EffBombRemove", static colour => [Burst(colour)]),
        .. Coloured("EffHBombRemove", static colour => [Shot(Tints[colour]) with { After = BeamAfter }]),
        .. Coloured("EffVBombRemove", static colour => [Shot(Tints[colour], 90) with { After = BeamAfter }]),
        new("EffRainbowThrow", new EffectPart("wish")),
        new(
            "EffBombBombMix",
            new("charge") { Tint = Gold, Size = 1.6f, Picture = "chip/chip-bomb-red" },
            new("cupcake") { Tint = Gold, Size = 1.7f, After = 0.47f }),
        new("EffHBombBombMix", Lines(0)),
        new("EffVBombBombMix", Lines(90)),
        new("EffHVBombMix", Cross(Gold)),
        new("EffRainbowRainbowMixRemove", new EffectPart("wave")),
        new("Eff_Rainbow_idle", new EffectPart("ribbons")),
        new("CandyChipCrush", new EffectPart("sugar")),
        new("LargeCandyChipCrush", new("sugar") { Size = 2.2f }, new("sugar") { Size = 1.4f, After = 0.06f }, new("puff") { Size = 2.2f }),
        .. Coloured("SmallCandyHVMixMake", static colour => [Charge("chip/chip-line-x-" + Colours[colour], colour)]),
        .. Coloured("SmallCandyHVMixLine", static colour => [new("carry") { Tint = Tints[colour], Picture = "effects/arrow", StaysInside = true }]),
        .. Coloured("SmallCandyHVMixRemove", static colour => Cross(Tints[colour])),
        .. Coloured(
            "SmallCandyBombMixMake",
            static colour => [Charge("chip/candy-small", colour), Charge("chip/chip-bomb-" + Colours[colour], colour) with { After = 0.48f }]),
        .. Coloured("SmallCandyBombMixLine", static colour => [new("carry") { Tint = Tints[colour], Picture = "effects/spark", StaysInside = true }]),
        .. Coloured("SmallCandyBombMixRemove", static colour => [new("sugar") { Size = 1.6f }, Burst(colour) with { Size = 1.2f }]),
        new("Eff_bd_light", new EffectPart("welcome")),
        new("Eff_bd_taillight", new EffectPart("comet") { Tint = Gold }),
        new("ChameleonChipAction", new EffectPart("prism") { Size = 0.42f }, new EffectPart("twinkle") { Picture = "effects/spark" }),
    ];

    /// <summary>
    /// Runs by itself when the module loads, so nobody has to call it. Blocks and Effects make all
    /// their rows anew at each reading, which is why each is read just once, by its loop.
    /// </summary>
    [ModuleInitializer]
    internal static void Register()
    {
        foreach (var row in Blocks) Templates.Register("Chip/Blocks/" + row.Name, row.Build);
        foreach (var row in Effects) Templates.Register("Chip/GameEffect/" + row.Name, row.Build);
    }

    /// <summary>
    /// The name is the stem and the letter of the colour, and the parts come from the colour's
    /// number, 0 to 5. Letters and Colours need at least as many entries as Tints, otherwise
    /// registering fails with an index out of range.
    /// </summary>
    private static IEnumerable<EffectRow> Coloured(string stem, Func<int, EffectPart[]> parts) =>
        Enumerable.Range(0, Tints.Length).Select(colour => new EffectRow(stem + ChipColours.Letters[colour], parts(colour)));

    private static EffectPart Make([Names<Sprite>] string picture, int colour, float size = 1) => new("make") { Picture = picture, Tint = Tints[colour], Size = size };
    /// <summary>
    /// Callers may change the result using "with". That copies the record, so a later After or
    /// another Size holds for that one row only.
    /// </summary>
    private static EffectPart Charge([Names<Sprite>] string picture, int colour) => new("charge") { Picture = picture, Tint = Tints[colour] };
    private static EffectPart Burst(int colour) => new("cupcake") { Tint = Tints[colour], Picture = "chip/chip-" + Colours[colour] };
    /// <summary>
    /// Angle 0 shoots along a row and 90 along a column. StaysInside masks the beam, so that it
    /// ends at the frame of the board however long the family draws it.
    /// </summary>
    private static EffectPart Shot(Color tint, float angle = 0) => new("shot") { Tint = tint, Angle = angle, StaysInside = true };

    /// <summary>
    /// Both beams wait 0.1 seconds. As After is above 0, EffectRow keeps them switched off until
    /// then.
    /// </summary>
    private static EffectPart[] Cross(Color tint) => [Shot(tint) with { After = 0.1f }, Shot(tint, 90) with { After = 0.1f }];

    /// <summary>A line and its neighbours on both sides.</summary>
    private static EffectPart[] Lines(float angle) =>
    [
        new("charge") { Tint = Gold, Picture = "chip/chip-bomb-red" },
        .. new[] { 0, 1, -1 }.Select(line => Shot(Gold, angle) with { Place = angle == 0 ? new(0, line) : new(line, 0), After = 0.25f }),
    ];
}
