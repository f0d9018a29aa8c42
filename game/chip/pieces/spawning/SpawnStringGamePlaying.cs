/*
 * Turns a kind of board object into the name of its template and takes an object of that name from
 * the Playing pool. The table is filled when the class is set up, and GetSpawnObject reads it
 * through Get.
 */
using static Velvet.ChipCore.SpawnStringGamePlayingType;

namespace Velvet.ChipCore;

/// <summary>Takes what plays on the board from its pool.</summary>
public static class SpawnStringGamePlaying
{
    /// <summary>
    /// Rows are stored under the enum's integer value, so renumbering the enum is harmless while
    /// its members keep their names.
    /// </summary>
    private static readonly SpawnTable Table = new SpawnTable()
        .Add(MovableBoardEffect, "Eff_board_light_04").Add(BossCursorAppear, "Eff_Boss_stick_appear").Add(BossCursor, "Eff_Boss_stick")
        .Add(BossAttack, "Eff_witch_hit")
        .Add(CrowMove, "Eff_Crow_move").Add(CrowBeAttacked, "Eff_Crow_attack").Add(CrowRemove, "Eff_Crow_remove")
        .Add(MagicalCrowMove, "Eff_MC_move").Add(MagicalCrowBeAttacked, "Eff_MC_attack").Add(MagicalCrowRemove, "Eff_MC_remove")
        .Add(MagicalCrowAttack, "Eff_MC_hit").Add(MagicalCrowAttackedBlock, "Eff_MC_magic")
        .Add(EffectDiggingCollect, "Effect_Digging_Collect").Add(EffectDiggingCollectTreasureG1, "Effect_Digging_Collect_Treasure_G1")
        .Add(EffectDiggingCollectTreasureG2, "Effect_Digging_Collect_Treasure_G2").Add(EffectDiggingCollectTreasureG3, "Effect_Digging_Collect_Treasure_G3")
        .Add(PocketCollect, "Obstacle_Pocket_collect_02");

    public static string Get(SpawnStringGamePlayingType type) => Table.Find((int)type);
    /// <summary>
    /// The result may be null, so callers such as AddLight test it before use.
    /// </summary>
    public static SceneObject? GetSpawnObject(SpawnStringGamePlayingType type) => ChipPools.Take(ChipPools.Playing, Get(type));
}
