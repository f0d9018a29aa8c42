namespace VelvetEngine;

/// <summary>A living particle, to be read and written; it moves on from wherever it was put.</summary>
public struct Particle
{
    /// <summary>In the world, or below the system's object when the system says so.</summary>
    public Vector3 Position;

    /// <summary>Seconds that it was given at its birth.</summary>
    public float StartLife;
    public float TimeLeft;

    /// <summary>Four numbers of the game's own.</summary>
    public Vector4 Custom;

    public Color Color;
    public float Size;

    /// <summary>Degrees about z.</summary>
    public float Angle;

    internal Vector3 Velocity;

    /// <summary>The scale of its system, when it was born in the world; 1 otherwise.</summary>
    internal float Scale;

    /// <summary>How far it has flown by itself.</summary>
    internal Vector3 Way;
    internal float Spin;
    internal float SwayStart;

    /// <summary>Its picture on a sheet, from 0 to 1.</summary>
    internal float Frame;

    /// <summary>From 0 at birth to 1 at the end.</summary>
    public readonly float Age => StartLife > 0 ? 1 - TimeLeft / StartLife : 1;
}
