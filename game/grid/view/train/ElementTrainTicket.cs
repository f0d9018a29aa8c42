/*
 * Takes a ticket from its cell to the front carriage and then off the board, as a chain of timed
 * actions. SetState starts the chain at the flight or, for Eliminate, at its last part, Go. The
 * carriage and flyTime must be set before Flying is asked for; without a carriage that state does
 * nothing.
 */
using Velvet.Actions;
using Velvet.Skeletons;

namespace Velvet.GridCore;

/// <summary>A ticket that flies to the train.</summary>
public sealed class ElementTrainTicket : Element
{
    private const float FadeOutTime = 0.35f;
    private const float TimeToGo = 1.5f;

    /// <summary>How much of its size is left when the train has it.</summary>
    private const float ArrivedSize = 0.3f;

    [Fresh] public ElementTrainCarriage? trainHead;

    /// <summary>Seconds until it is at the train.</summary>
    [Fresh] public float flyTime;

    public enum State
    {
        Still,
        Flying,
        Eliminate,
    }

    public void SetState(State state)
    {
        if (state == State.Flying && trainHead != null) Fly(trainHead);
        else if (state == State.Eliminate) Go();
    }

    /// <summary>
    /// Left empty because the base would destroy the view of a dead model at once; here Go does
    /// that when its effects have had their time.
    /// </summary>
    public override void OnHPChange()
    {
    }

    private void Fly(ElementTrainCarriage head)
    {
        var grid = LevelController.current!.currGridView!;
        PlayLoop("flying");
        Transform.LocalPosition = new(col, row, grid.GetZBetweenItemTopAndEffect());
        Owner.SetSortingLayer(GridDisplayData.AboveGrid_SortingLayer);
        Owner.SetSortingOrder(GridDisplayData.SortingOrder_Flying_Key_For_Door);
        if (EffectController.current?.ShowEffectAndDestroy("Effects/Particle/Door/key_flying", row, col, 0, flyTime) is { } trail)
            trail.Transform.HangIn(Transform);
        var size = Transform.LocalScale;
        EffectController.Fly(new(Owner, head.col - col, head.row - row + 0.5f, size.X, size.Y, flyTime), "KeyCurve");
        // The fade is part of the flight: with a flyTime of 1 second, Arrive comes at 0.65 and Go
        // at 1.
        Owner.RunActions(new JxDelayTime(flyTime - FadeOutTime), new JxCallFunc(Arrive), new JxDelayTime(FadeOutTime), new JxCallFunc(Go));
    }

    /// <summary>The train takes it in.</summary>
    private void Arrive()
    {
        LevelController.current?.currGridView?.toyTrain?.OnTicketCollect();
        Owner.RunActions(new JxSkelFadeOut(FadeOutTime));
        childNode?.RunActions(new JxScaleTo(FadeOutTime, ArrivedSize * childNOdeInitLocalScale.X));
    }

    private void Go()
    {
        // Takes back the layer and order that Fly set, which lifted the ticket for its flight.
        Owner.SetSortingLayer("Default");
        Owner.SetSortingOrder(0);
        if (trainHead != null) LevelController.current?.currGridView?.ShakeCurtain(trainHead.Cell);
        ShowElimAnim();
        EffectController.current?.PlayElimElementEffect(this);
        Owner.RunActions(new JxDelayTime(TimeToGo), new JxCallFunc(DestroySelf));
    }
}
