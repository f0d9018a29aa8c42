namespace Velvet.Tools.Sounds;

/// <summary>How loud an effect is meant to be, in decibels.</summary>
internal enum SoundLevel
{
    /// <summary>What is heard hundreds of times: touches, steps, ticks.</summary>
    Quiet = -19,

    Middle = -16,

    /// <summary>What the player has worked for.</summary>
    Loud = -14,
}
