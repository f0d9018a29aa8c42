namespace Velvet.GridCore;

/// <summary>A booster falls on a cell and goes off.</summary>
public sealed class UsePropsCmd(CellModel target, PropsType propType) : BaseCommand
{
    private readonly float delay = propType switch
    {
        PropsType.Cross => 0.8f,
        PropsType.ColorBomb => 0.4f,
        PropsType.Add5Moves => 0.1f,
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
