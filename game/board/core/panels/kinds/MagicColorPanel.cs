namespace Velvet.BoardCore;

/// <summary>Gives the piece on it another colour after each move.</summary>
public sealed class MagicColorPanel : Panel
{
    /// <summary>Degrees a second, clockwise.</summary>
    private const float RotateSpeed = 500;

    private bool isRotate;

    [Fresh]
    public bool IsRotate
    {
        get => isRotate;
        set
        {
            isRotate = value;
            if (!value && Look is { } look) look.Transform.LocalAngles = Vector3.Zero;
        }
    }

    protected override void OnDisabled() => IsRotate = false;

    protected override void OnFrame()
    {
        if (isRotate && Look is { } look) look.Transform.LocalAngles -= new Vector3(0, 0, RotateSpeed * Clock.Delta);
    }
}
