using static Velvet.ChipCore.SpawnStringBlockType;

namespace Velvet.ChipCore;

public static partial class SpawnStringBlock
{
    /// <summary>The templates of kinds whose names <see cref="Get"/> does not tell.</summary>
    private static readonly SpawnTable Own = new SpawnTable()
        .Add(SmallCandy, "EffSmallCandy")
        .AddOwnNames(SpawnStringBlockType.LargeCandyMixEffect, CandyAfterMixEffectHVBomb)
        .AddColours(PlusMoveChipRed, "EffPlusMove")
        .Add(SmallCandyMake, "EffSmallCandyMake").Add(LargeCandyMake, "EffLargeCandyMake")
        .Add(SmallCandyRolling, "EffSmallCandyRolling").Add(LargeCandyRolling, "EffLargeCandyRolling")
        .AddColours(CandyBombRed, "EffCandyBomb")
        .Add(SpawnStringBlockType.CreamCracker, "EffCreamCracker").Add(NumberChocolate, "EffNumberChocolate");
}
