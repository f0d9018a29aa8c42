using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>A wall between two cells.</summary>
public sealed class BorderView : Component
{
    [Fresh] public BorderModel? model;

    public void ShowAnim(string animName, bool loop, float startTime) { }
    public void UpdateSkin(string skinName) { }
}
