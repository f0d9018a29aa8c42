namespace Velvet.Tutorials;

/// <summary>A <see cref="PressButtonTask"/> for the guides at home.</summary>
public sealed class DUPressButtonTask() : PressButtonTask(DUTutorialManager.Instance);
