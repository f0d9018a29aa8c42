namespace Velvet.BoardCore;

/// <summary>Turns its handle for every piece that it makes.</summary>
public sealed class CreatorPanel : Panel
{
    private const float TurnTime = 0.5f;

    public override void AddAction()
    {
        if (Look is not { } look) return;
        Tween.RotateLocal(look.Transform, -360, TurnTime).Ease(Ease.OutQuart).FullTurn().Then(() => look.Transform.LocalAngles = Vector3.Zero);
    }
}
