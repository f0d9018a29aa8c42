namespace Velvet.Tutorials;

/// <summary>Something that a page of a tutorial may show.</summary>
public sealed record TutorialTarget(int Stage, int Page, int Index, SceneObject Obj);
