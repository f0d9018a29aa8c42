/*
 * Hands the prop to the engine at once together with its delay, then holds the command open until
 * that same delay has passed.
 */
namespace Velvet.GridCore;

/// <summary>A booster falls on a cell and goes off.</summary>
public sealed class UsePropsCmd(CellModel target, PropsType propType) : BaseCommand
{
    /// <summary>
    /// A prop without a time of its own gets 0, so its command ends at the first Update.
    /// </summary>
    private readonly float delay = propType switch
    {
        PropsType.Cross => GameConfig.PROP_CROSS_TIME,
        PropsType.ColorBomb => GameConfig.PROP_COLOR_TIME,
        PropsType.Add5Moves => GameConfig.PROP_ADD_5_MOVES,
        _ => 0,
    };

    private float timeCount;

    public override void Start()
    {
        Engine.TriggerProp(target, propType, delay);
        if (propType == PropsType.Cross)
            Effects?.ShowEffectAndDestroy("Effects/Particle/item1/item1", target.row, target.col, 0, 2, 1, Effects.gridEffectsHolder);
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        timeCount += deltaTime;
        if (timeCount >= delay) Done();
    }

    public override string ToString() => "UsePropsCmd";
}
