using Velvet.App;
using VelvetEngine;

namespace Velvet.Ui;

/// <summary>A counter of lives: that of the top bar, or that of an event with lives of its own.</summary>
public abstract partial class EnergyPropertyBaseView : PropertyView<EnergyStruct>
{
    public SceneObject? plusView;

    /// <summary>Where new lives fly to.</summary>
    public Transform? icon;

    public virtual void OnClick() { }
    public virtual void PlayArrivedAni() { }
    public virtual void UpdateView() { }
}
