namespace Velvet.BoardCore;

/// <summary>Gives the piece on it another colour after each move.</summary>
public sealed class MagicColorPanel : Panel
{
    /// <summary>Degrees a second, clockwise.</summary>
    private const float rotate_speed = 500;

    private bool m_IsRotate;

    [Fresh]
    public bool IsRotate
    {
        get => m_IsRotate;
        set
        {
            m_IsRotate = value;
            if (!value && Look is { } look) look.Transform.LocalAngles = Vector3.Zero;
        }
    }

    protected override void OnDisabled() => IsRotate = false;

    protected override void OnFrame()
    {
        if (m_IsRotate && Look is { } look) look.Transform.LocalAngles -= new Vector3(0, 0, rotate_speed * Clock.Delta);
    }
}
