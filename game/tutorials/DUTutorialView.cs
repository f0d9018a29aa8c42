using Match3;

namespace Velvet.Tutorials;

/// <summary>The view of the guides at home, which can be left.</summary>
public sealed class DUTutorialView : TutorialView
{
    public DUTutorialView() : base("Guide") => showSkipButton = true;
}
