namespace Velvet.BoardCore;

/// <summary>Moves all belts by a cell. Every piece is lifted before the first one moves.</summary>
public sealed class ConveyerBeltStep() : AnimatedStep(StepType.Chameleon)
{
    protected override void Start()
    {
        foreach (var belt in Board.m_ListConveyerBeltPanel) belt.ConveyerBeltInItSetting();
        foreach (var belt in Board.m_ListConveyerBeltPanel) Run(belt.ConveyerBeltMove());
    }

    protected override void Finish()
    {
        foreach (var belt in Board.m_ListConveyerBeltPanel) belt.SetArrow(false);
    }
}
