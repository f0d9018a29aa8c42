using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>A link of a chain, or its part on a cell.</summary>
public sealed class ChainView : Component
{
    public void Init(ElementColor color, bool turn, bool connected) { }
    public void PlayStillAnim() { }
    public void PlayShakeAnim(bool L) { }
    public void PlayBreakAnim(bool L) { }
    public void ShowJump(bool toLeft, float jumpHeightScale, GridPosition pos) { }
}
