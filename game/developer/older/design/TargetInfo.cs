namespace Velvet.Developer;

/// <summary>What a page of a lesson points at: the number of a <see cref="TutorialTarget"/>, and how much room is lit around it.</summary>
public sealed record TargetInfo(bool touch, bool arrow, UIType type, int index, Vector2 bound);
