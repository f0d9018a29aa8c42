namespace Velvet.GridCore;

/// <summary>A wall between two cells.</summary>
public sealed class BorderView : SkeletonPart
{
    [Fresh] public BorderModel? model;

    /// <summary>Shows how much it still bears.</summary>
    public void Refresh()
    {
        UpdateSkin(model is { IsSteady: true } ? "BarrierWall_steady" : $"BarrierWall_{model?.Hp}");
        ShowAnim("still", loop: false);
    }
}
