using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>A rug that dyes what stops on it.</summary>
public sealed class DyeRugView : Component
{
    [Fresh] public DyeRug? model { get; set; }

    public void UpdateView() { }
    public void UpdateAnim() { }
}
