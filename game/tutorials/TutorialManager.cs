namespace Velvet.Tutorials;

/// <summary>The guides before and beside levels.</summary>
public sealed class TutorialManager : TutorialQueue<TutorialManager>;
