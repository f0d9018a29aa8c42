using System.Collections;

namespace Velvet.ChipCore;

/// <summary>Hits one cell.</summary>
public sealed class BoosterMagicHammer(BoosterType type, BoosterCard card) : StockedBooster(type, card)
{
    private const float SwingTime = 0.5f;
    private const float SeenAfter = 0.8f;

    /// <summary>The hammer is hitting at this moment. Some blocks answer it in their own way, and not as they answer a match.</summary>
    public static bool isMagicHammerUsing { get; private set; }

    static BoosterMagicHammer() => World.OnReset(static () => isMagicHammerUsing = false);

    protected override bool CanHit(Slot cell)
    {
        if (!cell.canBeCrush) return false;
        if (cell.GetBlock() is { } block && block != null) return block.EnableBoosterHammer;
        return cell.GetChip() is { } chip && chip != null && chip.destroyable && chip.chipType != ChipType.CandyChip;
    }

    protected override IEnumerator Use(Slot cell)
    {
        var block = cell.GetBlock();
        var hammer = ContentAssistant.main.GetItem("Eff_item_hammer", cell.Transform.Position);
        if (hammer != null) Swing(hammer.Transform);
        yield return Wait.Seconds(SwingTime);
        isMagicHammerUsing = true;
        BoardManager.main.SlotCrush(cell.x, cell.y, new(ScoreType.ChipCrushByItemBlock));
        isMagicHammerUsing = false;
        SoundSFX.PlayCap(SFXIndex.GameItemUseHammer);
        if (block != null) Answer(block);
        World.Destroy(hammer, SeenAfter);
    }

    /// <summary>Back, down onto the cell, a small rebound, and away.</summary>
    private static void Swing(Transform hammer) => Tween.Sequence()
        .Append(Tween.RotateLocal(hammer, -40, SwingTime * 0.6f).Ease(Ease.OutQuad)).Append(Tween.RotateLocal(hammer, 30, SwingTime * 0.4f).Ease(Ease.InQuad))
        .Append(Tween.RotateLocal(hammer, 12, 0.18f).Ease(Ease.OutQuad)).Append(Tween.Scale(hammer, 0, 0.22f).Ease(Ease.InBack)).On(hammer);

    /// <summary>Hits the blocks that answer a hammer in a way of their own. A drink takes the hit whatever its colour.</summary>
    private void Answer(BlockInterface block)
    {
        switch (block)
        {
            case CandyFactory factory: factory.SpewCandyByBooster(Type); break;
            case GreenSlimeParent slime: slime.CrushByBooster(Type); break;
            case PastryBag bag: bag.CrushByBooster(Type); break;
            case SpriteDrink drink: drink.CrushByForce(); break;
        }
    }
}
