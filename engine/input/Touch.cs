namespace VelvetEngine;

public enum TouchPhase { Began, Moved, Stationary, Ended, Canceled }

/// <summary>One finger on the virtual screen, in pixels from the lower left. The left mouse button is touch 0.</summary>
public readonly record struct Touch(int Finger, Vector2 Position, TouchPhase Phase, float SinceChange, bool IsDirect = true)
{
    /// <summary>It ends with this step.</summary>
    public bool IsOver => Phase is TouchPhase.Ended or TouchPhase.Canceled;
}
