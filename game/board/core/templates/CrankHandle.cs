namespace Velvet.BoardCore;

/// <summary>The handle of a machine. It goes round once for each piece that is made.</summary>
public sealed class CrankHandle : LookPart
{
    public const string Turn = "turn";

    private const float TurnTime = 0.5f;

    public override void Play(string motion)
    {
        if (motion != Turn) return;
        Tween.KillOf(Transform);
        Transform.LocalAngles = Vector3.Zero;
        Tween.RotateLocal(Transform, -360, TurnTime).Ease(Ease.OutQuart).FullTurn().Then(() => Transform.LocalAngles = Vector3.Zero);
    }
}
