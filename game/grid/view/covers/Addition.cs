using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>What lies under the pieces, as it is seen.</summary>
public partial class Addition : ItemView
{
    public AdditionModel? addition => model as AdditionModel;

    public void ShowStillAnim() { }
    public void PlayHpChangeSound() { }
    public float ShowCrushAnim() => 0;
    public void ShowAppearAnim() { }

    public static class Factory
    {
        public static Addition? Create(SceneObject view, AdditionType type) => null;
    }
}
