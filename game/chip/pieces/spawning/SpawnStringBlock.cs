/*
 * Turns a kind of piece or power into a pooled copy of its template. GetSpawnBlockObject finds the
 * name in one of two tables and passes it to ChipPools.Take; the methods below it only work out
 * the kind from a colour or number.
 */
using static Velvet.ChipCore.SpawnStringBlockType;

namespace Velvet.ChipCore;

/// <summary>Takes pieces and powers from their pool.</summary>
public static partial class SpawnStringBlock
{
    private static readonly SpawnTable Table = new SpawnTable()
        .AddColours(SimpleBlockRed, "EffSimple").AddColours(BombRed, "EffBomb").AddColours(HBombRed, "EffHBomb").AddColours(VBombRed, "EffVBomb")
        .Add(SpawnStringBlockType.RainbowBomb, "EffRainbow").Add(RainbowBombUse, "EffRainbowUse")
        .AddOwnNames(BringDownObjectHat, RainbowVBombMixEffect)
        .AddColours(BombMakeRed, "EffBombMake").AddColours(HBombMakeRed, "EffHBombMake").AddColours(VBombMakeRed, "EffVBombMake")
        .Add(RainbowBombMake, "EffRainbowMake").Add(RainbowRainbowMixMake, "EffRainbowRainbowMixMake");

    /// <summary>The name of a kind's template; empty for kinds that only this class knows.</summary>
    public static string Get(SpawnStringBlockType type) => Table.Find((int)type);

    /// <summary>
    /// Table is asked first and Own only when that gives an empty name. SmallCandyRolling, for
    /// example, is found in Own as "EffSmallCandyRolling" and taken from
    /// "Chip/Blocks/EffSmallCandyRolling". A kind in neither table gives null.
    /// </summary>
    public static SceneObject? GetSpawnBlockObject(SpawnStringBlockType type) =>
        ChipPools.Take(ChipPools.Blocks, Get(type) is { Length: > 0 } name ? name : Own.Find((int)type));

    /// <summary>
    /// Colours count from the red kind, so 0 is red itself. This and the methods below rely on the
    /// enum keeping a group's colours in a row, and nothing here checks the range.
    /// </summary>
    public static SceneObject? GetSpawnBlockObjectSimpleChip(int colour) => GetSpawnBlockObject(SimpleBlockRed + colour);
    public static SceneObject? GetSpawnBlockObjectSimpleBomb(int colour) => GetSpawnBlockObject(BombRed + colour);
    public static SceneObject? GetSpawnBlockObjectHBomb(int colour) => GetSpawnBlockObject(HBombRed + colour);
    public static SceneObject? GetSpawnBlockObjectVBomb(int colour) => GetSpawnBlockObject(VBombRed + colour);
    public static SceneObject? GetSpawnBlockObjectBringDown(int kind) => GetSpawnBlockObject(BringDownObjectHat + kind);
    /// <summary>
    /// These names stand in Own, so Get alone returns an empty name for them.
    /// </summary>
    public static SceneObject? GetSpawnBlockObjectPlusMoveChip(int colour) => GetSpawnBlockObject(PlusMoveChipRed + colour);
    public static SceneObject? GetSpawnBlockObjectBombMake(int colour) => GetSpawnBlockObject(BombMakeRed + colour);
    public static SceneObject? GetSpawnBlockObjectHBombMake(int colour) => GetSpawnBlockObject(HBombMakeRed + colour);
    public static SceneObject? GetSpawnBlockObjectVBombMake(int colour) => GetSpawnBlockObject(VBombMakeRed + colour);
}
