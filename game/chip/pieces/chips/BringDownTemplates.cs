/*
 * Registers two templates for each thing that is brought down: the piece that falls as a
 * BringDownChip, and the effect that takes over when it is collected. The effect hops once and
 * carries what is needed to fly to the goal.
 */
using System.Runtime.CompilerServices;

namespace Velvet.ChipCore;

/// <summary>What is brought down: as it lies on the board, and as it leaves it.</summary>
internal static class BringDownTemplates
{
    [ModuleInitializer]
    internal static void Register()
    {
        Add("BringDownObjectHat", "Obstacle_bd_cap", "bring-hat");
        Add("BringDownObjectBag", "Obstacle_bd_bag", "bring-bag");
        Add("BringDownObjectShoes", "Obstacle_bd_shoes", "bring-shoes");
    }

    /// <summary>
    /// One picture serves both templates, so the change from piece to effect is not seen as a
    /// change of thing.
    /// </summary>
    private static void Add(string piece, string leaving, [Names<Sprite>("chip/")] string picture)
    {
        Templates.Register("Chip/Blocks/" + piece, () => new(piece) { new BringDownChip(), ChipLooks.NewLook(picture, ChipLooks.PowerShare) });
        Templates.Register("Chip/GameEffect/" + leaving, () => new(leaving) { new ThrownCollectBringdown(), NewHop(picture) });
    }

    /// <summary>Sinks into the cell's mouth and jumps out of it again, ready to fly.</summary>
    private static SceneObject NewHop([Names<Sprite>("chip/")] string picture) => new("Hop")
    {
        new SpriteRenderer
        {
            // Height uses the same PowerShare that the piece's look is given, while the effect
            // layer is set only here.
            Sprite = Resources.Picture("chip/" + picture),
            Height = ChipLooks.PowerShare * BoardManager.slotoffset,
            SortingLayer = ChipLooks.EffectLayer,
        },
        new PresetTween
        {
            Make = static hop => Tween.Sequence()
                .Append(Tween.Scale(hop.Transform, new Vector3(1.2f, 0.75f, 1), 0.12f)).Join(Tween.MoveLocalY(hop.Transform, -12, 0.12f))
                .Append(Tween.Scale(hop.Transform, new Vector3(0.9f, 1.2f, 1), 0.14f)).Join(Tween.MoveLocalY(hop.Transform, 24, 0.18f).Ease(Ease.OutQuad))
                .Append(Tween.Scale(hop.Transform, 1, 0.14f)),
        },
    };
}
