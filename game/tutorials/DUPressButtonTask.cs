namespace Velvet.Tutorials;

/// <summary>The same step for the guides at home.</summary>
public sealed class DUPressButtonTask() : PressButtonTask(DUTutorialManager.Instance);
