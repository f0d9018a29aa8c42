using Match3;

namespace Velvet.Tutorials;

/// <summary>The same view for the guides at home, which can be left.</summary>
public sealed class DUTutorialView : TutorialView
{
    public DUTutorialView() : base("Guide") => showSkipButton = true;
}
