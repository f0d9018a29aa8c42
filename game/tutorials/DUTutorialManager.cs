namespace Velvet.Tutorials;

/// <summary>The guides at home.</summary>
public sealed class DUTutorialManager : TutorialQueue<DUTutorialManager>;
