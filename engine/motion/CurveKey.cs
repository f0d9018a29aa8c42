namespace VelvetEngine;

/// <summary>A point that a curve goes through, with its slopes before and after it.</summary>
public readonly record struct CurveKey(float Time, float Value, float In = 0, float Out = 0);
