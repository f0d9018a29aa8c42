using Velvet.Tutorials;

namespace Velvet.Extras;

/// <summary>A <see cref="TutorialTask"/> for the guides at home.</summary>
public sealed class DUTutorialTask() : TutorialTask(DUTutorialManager.Instance);

public sealed class DUTouchTask() : TouchTask(DUTutorialManager.Instance);

public sealed class DUMoveTask() : MoveTask(DUTutorialManager.Instance);
