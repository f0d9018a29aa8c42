using VelvetEngine;

namespace Velvet.BoardCore;

/// <summary>Effects that fly, hang on something, or light a piece up.</summary>
public sealed partial class EffectManager
{
    /// <summary>Nearer than the interface.</summary>
    private const float BeforeScreen = -10;
    private const float Side = 3;

    private static readonly EffectRecipe GoalRecipe = new("arrive", "effects/star", "FFD34D", 0.6f);
    private static readonly EffectRecipe ConfettiRecipe = new("confetti", "effects/confetti", size: 0.6f);
    private static readonly EffectRecipe SparkRecipe = new("comet", "effects/star", "FFF1B0", 0.8f);
    private static readonly EffectRecipe ButterflyRecipe = new("comet", "effects/star", size: 0.5f) { IsColoured = true };
    private static readonly EffectRecipe ShineRecipe = new("glimmer", "effects/star", size: 0.8f) { IsColoured = true };

    /// <summary>Stars around a goal that was fed.</summary>
    public void GoalEffect(Vector3 pos) => Show(GoalRecipe, pos.WithZ(BeforeScreen));

    /// <summary>From both sides of the board.</summary>
    public void ConfettiEffect()
    {
        foreach (var side in new[] { -Side, Side }) Show(ConfettiRecipe, new(side, 0, BeforeScreen));
    }

    /// <summary>A light that can be hung on something that moves.</summary>
    public SceneObject BottleShine(Vector3 pos, ColorType color) => Show(ShineRecipe, pos, color);

    public void ButterflyEffect(Transform parent, ColorType color)
    {
        var trail = Show(ButterflyRecipe, parent.Position, color);
        trail.Transform.SetParent(parent);
    }

    /// <summary>Lights a piece up for a while.</summary>
    public void SignEffect(Item item, float brightness, float time) =>
        Tween.Scale(item.Look.Transform, 1 + 0.15f * brightness, 0.1f).Loop((int)(time / 0.1f), backAndForth: true);

    /// <summary>Sends a spark to a piece.</summary>
    public void RainbowEffect(Transform parent, Item target, float time)
    {
        var color = target.m_Color;
        Send(parent, target.Transform.Position, time, () =>
        {
            if (target != null) Pop(target);
            PounderEffect(target!.Transform.Position, color);
        });
    }

    /// <summary>Sends a spark that turns a cell's piece into a bomb and sets it off.</summary>
    public void OwlEffect(Transform parent, Board target, float time)
    {
        if (target.m_Item is null) return;
        Send(parent, target.GetBoardPos(), time, () =>
        {
            if (target.GenItem(ItemType.Bomb, ColorType.Rnd) is not { } bomb) return;
            Pop(bomb);
            target.Brust(false, 0, true, false, ItemType.None);
            PounderEffect(target.GetBoardPos(), bomb.m_Color);
        });
    }

    private static void Send(Transform from, Vector3 to, float time, System.Action arrived)
    {
        var spark = Show(SparkRecipe, from.Position);
        Tween.Move(spark.Transform, to + new Vector3(0, 0, Depth), time).Then(() =>
        {
            ObjectPool.Instance.Restore(spark);
            arrived();
        });
    }

    private static void Pop(Item item) => Tween.Scale(item.Transform, 1.5f, 0.1f).Loop(2, backAndForth: true);
}
