using static Velvet.ChipCore.SpawnStringEffectType;

namespace Velvet.ChipCore;

public static partial class SpawnStringEffect
{
    /// <summary>The templates of kinds whose names <see cref="Get"/> does not tell. One without a row here has no effect to show.</summary>
    private static readonly SpawnTable Own = new SpawnTable()
        .Add(FillingSweetMilk, "Eff_fill_milk").Add(FillingSweetMilkDiagonal, "Eff_fill_milk_diagonal").Add(CollectMakeCandyBlock, "Eff_Collect_candy")
        .AddOwnNames(CandyChipCrush, LargeCandyChipCrush)
        .AddColours(SmallCandyHVMixMakeRed, "SmallCandyHVMixMake").AddColours(SmallCandyHVMixRemoveRed, "SmallCandyHVMixRemove")
        .AddColours(SmallCandyHVMixLineRed, "SmallCandyHVMixLine")
        .AddColours(SmallCandyBombMixMakeRed, "SmallCandyBombMixMake").AddColours(SmallCandyBombMixRemoveRed, "SmallCandyBombMixRemove")
        .AddColours(SmallCandyBombMixLineRed, "SmallCandyBombMixLine")
        .AddOwnNames(ChameleonChipIdle, ChameleonChipAction)
        .AddColours(JamShootRed, "JamShoot").AddColours(JamSpreadRed, "JamSpread")
        .AddOwnNames(RescueFriendCrush, RescueFriendCollect)
        .AddOwnNames(PastryBagAction, ThrowingChocolateDrop).AddOwnNames(PastryBagStunStart, PastryBagStunEnd)
        .AddOwnNames(GreenSlimeParentBreed, GreenSlimeParentStunEnd)
        .AddOwnNames(RemoveRibbonHV, RemoveYarn)
        .AddOwnNames(PocketCollectFinish, PocketGoalInLeft);
}
