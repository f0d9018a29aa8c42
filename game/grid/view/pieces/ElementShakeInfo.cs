namespace Velvet.GridCore;

/// <summary>A step of a slight shake: how far, in units of the world, and how long.</summary>
public readonly record struct ElementShakeInfo(Vector2 direction, float time);
