namespace Velvet.Developer;

/// <summary>Something that a page of a lesson may point at.</summary>
public sealed record TutorialTarget(int Stage, int Page, int Index, SceneObject Obj);
