/*
 * Turns a kind of effect into a pooled copy of its template, in the same way as SpawnStringBlock
 * does for pieces but from the pool "GameEffect". A kind's name comes from Table or, failing that,
 * from Own, and ChipPools.Take spawns it, registering the template when the pool cannot supply it
 * yet. The helpers for colours and numbers all end in GetSpawnEffectObject. Callers must expect
 * null, as some kinds have no effect to show.
 */
using static Velvet.ChipCore.SpawnStringEffectType;

namespace Velvet.ChipCore;

/// <summary>Takes effects from their pool.</summary>
public static partial class SpawnStringEffect
{
    /// <summary>
    /// What stands here is also what Get tells to callers outside; a row moved to Own would still
    /// spawn, but Get would return an empty name for it.
    /// </summary>
    private static readonly SpawnTable Table = new SpawnTable()
        .AddColours(SimpleChipCrushRed, "EffSimpleRemove").AddColours(BombCrushRed, "EffBombRemove").AddColours(HBombCrushRed, "EffHBombRemove")
        .AddColours(VBombCrushRed, "EffVBombRemove")
        .Add(RainbowThrow, "EffRainbowThrow").Add(BombBombMixCrush, "EffBombBombMix").Add(HBombBombMixCrush, "EffHBombBombMix")
        .Add(VBombBombMixCrush, "EffVBombBombMix")
        .Add(HVBombMixCrush, "EffHVBombMix").Add(RainbowRainbowMixRemove, "EffRainbowRainbowMixRemove")
        .Add(JamShootPurple, "Eff_jam_yellow_attack").Add(JamSpreadPurple, "Eff_jam_yellow_damage")
        .Add(SpawnStringEffectType.ScoreEffect, "ScoreEffect").Add(BringDownEffectLight, "Eff_bd_light")
        .Add(BringDownEffectSwallowHat, "Obstacle_bd_cap").Add(BringDownEffectSwallowBag, "Obstacle_bd_bag")
        .Add(BringDownEffectSwallowShoes, "Obstacle_bd_shoes")
        .Add(BringDownEffectTrail, "Eff_bd_taillight").Add(BringDownUIEffectDecrease, "Eff_Collect_Obastacle")
        .AddColours(CandyCollectTailRed, "Eff_Collect_", words: true).AddColours(CandyCollectTailBlockRed, "Eff_Collect_block_", words: true)
        .Add(CollectMakeRainbowBlock, "CollectMakeSpecialRainbowBlock")
        .Add(TextEffect5Move, "Eff_txt_5move").Add(TextEffectShuffle, "Eff_txt_shuffle").Add(TextEffectSweetParty, "Eff_txt_sweet_party")
        .Add(JellyLayerMake, "Eff_Jam_make").Add(ChocolateJailMake, "Obstacle_chocolatejail_make").Add(CollectBonusReward, "Eff_gauge_item")
        .Add(SuccessBuyMove, "Eff_Success_Buy_Move").Add(SuccessBuyMagicHammer, "Eff_Success_Buy_magic_hammer")
        .Add(SuccessBuyCandyPack, "Eff_Success_Buy_candy_pack")
        .Add(SuccessBuyBoosterHBomb, "Eff_Success_Buy_H_Bomb").Add(SuccessBuyBoosterVBomb, "Eff_Success_Buy_V_Bomb")
        .Add(TextEffectAddStuffs, "Eff_text_add_stuffs").Add(UIEffectAddMove, "Eff_move_booster").Add(RainbowIdleAnimation, "Eff_Rainbow_idle");

    /// <summary>The name of a kind's template; empty for kinds that only this class knows.</summary>
    public static string Get(SpawnStringEffectType type) => Table.Find((int)type);

    /// <summary>
    /// RainbowRainbowMixRemove is found in Table and becomes
    /// "Chip/GameEffect/EffRainbowRainbowMixRemove"; CandyChipCrush is empty there and gets its
    /// name from Own. When both are empty, Take returns null.
    /// </summary>
    public static SceneObject? GetSpawnEffectObject(SpawnStringEffectType type) =>
        ChipPools.Take(ChipPools.Effects, Get(type) is { Length: > 0 } name ? name : Own.Find((int)type));

    /// <summary>
    /// Adds the colour to the group's red kind, so 0 gives red. The colours of a group must stay in
    /// a row in the enum, and a number outside them would land on some other kind.
    /// </summary>
    public static SceneObject? GetSpawnEffectObjectSimpleChipCrush(int colour) => GetSpawnEffectObject(SimpleChipCrushRed + colour);
    public static SceneObject? GetSpawnEffectObjectSimpleBombCrush(int colour) => GetSpawnEffectObject(BombCrushRed + colour);
    public static SceneObject? GetSpawnEffectObjectHBombCrush(int colour) => GetSpawnEffectObject(HBombCrushRed + colour);
    public static SceneObject? GetSpawnEffectObjectVBombCrush(int colour) => GetSpawnEffectObject(VBombCrushRed + colour);
    /// <summary>
    /// Most jam colours are named in Own, but purple has its row in Table. Table is asked first, so
    /// its name wins over any that Own may hold for the same kind.
    /// </summary>
    public static SceneObject? GetSpawnEffectObjectJamShoot(int colour) => GetSpawnEffectObject(JamShootRed + colour);
    public static SceneObject? GetSpawnEffectObjectJamSpread(int colour) => GetSpawnEffectObject(JamSpreadRed + colour);
    /// <summary>
    /// The sweet's mixes show this while they wait to roll; the line effects further down are hung
    /// on the rolling sweet by Carry.
    /// </summary>
    public static SceneObject? GetSpawnEffectObjectSmallCandyHVMixMake(int colour) => GetSpawnEffectObject(SmallCandyHVMixMakeRed + colour);
    public static SceneObject? GetSpawnEffectObjectSmallCandyHVMixRemove(int colour) => GetSpawnEffectObject(SmallCandyHVMixRemoveRed + colour);
    public static SceneObject? GetSpawnEffectObjectSmallCandyHVMixLine(int colour) => GetSpawnEffectObject(SmallCandyHVMixLineRed + colour);
    public static SceneObject? GetSpawnEffectObjectSmallCandyBombMixMake(int colour) => GetSpawnEffectObject(SmallCandyBombMixMakeRed + colour);
    public static SceneObject? GetSpawnEffectObjectSmallCandyBombMixRemove(int colour) => GetSpawnEffectObject(SmallCandyBombMixRemoveRed + colour);
    public static SceneObject? GetSpawnEffectObjectSmallCandyBombMixLine(int colour) => GetSpawnEffectObject(SmallCandyBombMixLineRed + colour);

    // These look alike in every colour.
    public static SceneObject? GetSpawnEffectObjectRainbowThrow(int colour) => GetSpawnEffectObject(RainbowThrow);
    /// <summary>
    /// The colour is not read, so here any number will do, even one below zero.
    /// </summary>
    public static SceneObject? GetSpawnEffectObjectHBombBombMixCrush(int colour) => GetSpawnEffectObject(HBombBombMixCrush);
    public static SceneObject? GetSpawnEffectObjectVBombBombMixCrush(int colour) => GetSpawnEffectObject(VBombBombMixCrush);
    public static SceneObject? GetSpawnEffectObjectHVBombMixCrush(int colour) => GetSpawnEffectObject(HVBombMixCrush);

    /// <summary>
    /// Kind 0 is the hat; the bag and the shoes follow by their order in the enum, so that order
    /// has to match the numbers callers pass.
    /// </summary>
    public static SceneObject? GetSpawnEffectObjectBringDownSwallow(int kind) => GetSpawnEffectObject(BringDownEffectSwallowHat + kind);
}
