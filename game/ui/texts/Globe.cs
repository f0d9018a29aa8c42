using static VelvetEngine.RectTransform;

namespace Velvet.Ui;

/// <summary>The world and two friends, who look over the upper edge of a window in which languages are chosen.</summary>
public sealed class Globe : Part
{
    public Globe(string name) : base(name, At(0, 0, 0, 0))
    {
        Add(new Friend("Heart", "brick1_0", At(-230, 150, 140, 140)));
        Add(new Friend("Star", "brick4_0", At(230, 150, 140, 140)));
        Add(new Icon("World", "popups/globe", At(0, 166, 320, 320)));
    }
}
