using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>Holds the board within its window and out of its holes.</summary>
public sealed partial class GridMask : Component
{
    public const int MASK_FLAG = 2;
    public const int MASK_HOLE_FLAG = 0;
    public const int MASK_REDCARPET_MASK = 3;
    public const int MASK_FOAM = 14;
    public const int MASK_FOAM_PLUS = 15;
    public const int MASK_COLOR_LINE_OVER = 17;
    public const int MASK_COLOR_LINE_UNDER = 18;

    public void Init() { }
    public void MaskSceneObject(SceneObject? go) { }
    public void UnmaskSceneObject(SceneObject? go) { }
    public Material CreateSpriteMask(bool mask, int stencilRef) => Material.Sprite;
}
