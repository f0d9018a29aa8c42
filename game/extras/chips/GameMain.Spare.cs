using System.Collections;
using System.Runtime.CompilerServices;

namespace Velvet.ChipCore;

/// <summary>Gifts on the board, and a start without a lesson.</summary>
public sealed partial class GameMain
{
    private const int MovesBuff = 12;
    private const string GiftEffect = "Eff_DB_booster";
    private const float GiftTime = 2;

    private static readonly Dictionary<int, Powerup> BuffPowers = new()
    {
        [2] = Powerup.CandyChip,
        [3] = Powerup.ColorHBomb,
        [4] = Powerup.ColorVBomb,
        [5] = Powerup.SimpleBomb,
        [6] = Powerup.RainbowBomb,
    };

    [ModuleInitializer]
    internal static void RegisterGift() => Templates.Register(
        ContentAssistant.Folder + GiftEffect,
        static () => new EffectRow(GiftEffect, new EffectPart("make") { Picture = "effects/glow", Tint = Color.Hex("FFD97A"), Size = 1.4f }).Build());

    /// <summary>Every rainbow, and then every bomb.</summary>
    public static List<Chip> FindPowerups() => [.. World.All<RainbowBomb>(), .. World.All<SimpleBomb>()];

    public void SkipTutorial()
    {
        isPlaying = true;
        OnMessageStartCompleted();
    }

    /// <summary>Gives what a buff brings: a power somewhere on the board, or so many moves. Unknown buffs bring nothing.</summary>
    public IEnumerator playWithBuffItems(int buffID, int rewardCount)
    {
        yield return Utils.WaitFor(CanIWait, RestTime);
        var cells = SimpleCells();
        if (cells.Count == 0) yield break;
        if (buffID == MovesBuff) Match3GameUI.Instance.ThrowPurchasedItemEffect(SpawnStringEffectType.SuccessBuyMove, rewardCount);
        // Under a jail or slime nobody would see it.
        if (!BuffPowers.TryGetValue(buffID, out var power) || cells.Find(static cell => cell.GetBlock() == null) is not { } cell) yield break;
        Board.AddPowerup(cell.x, cell.y, power, -1);
        SoundSFX.PlayCap(SFXIndex.MakeDailyRewardBuffItem);
        World.Destroy(ContentAssistant.main.GetItem(GiftEffect, cell.Transform.Position), GiftTime);
        yield return Wait.Seconds(1);
    }
}
