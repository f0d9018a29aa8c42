using Velvet.App;
using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>The props below the board.</summary>
public sealed partial class LevelBottomBar : Component
{
    public static LevelBottomBar? current { get; private set; }

    public PropsType activeProp { get; private set; }

    public void Init() { }
    public SceneObject? GetItem(PropsType type) => null;
    public bool UsingProps(CellModel? cell) => false;
    public void OnPropsUse(CellModel cell) { }
    public void CancelPropState() { }
}
