using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>A goal with its count.</summary>
public sealed partial class Require : Component
{
    public int num { get; set; }
    public bool ShowNum { get; set; }
    public bool Completed { get; set; }
    public bool ShowCompleted { get; set; }
    public string UncompletedIconDir { get; set; } = "";
    public string CompletedIconDir { get; set; } = "";

    public void InitView(RequireType type, TargetModel targetModel) { }
    public Vector3 GetCollectFlyTargetOffset() => default;
    public void ShowCollectAnimAndPlaySound() { }
    public void ShowParticleEffect([Names<SceneObject>] string name, float destroyDelay) { }
    public void ReverseUI() { }
    public void ShowCompleteAnim(TargetModel target) { }
}
