namespace Velvet.Ui;

/// <summary>A counter of lives: that of the top bar, or that of an event with lives of its own.</summary>
public abstract class EnergyPropertyBaseView : PropertyView<EnergyStruct>
{
    public required UIElementEffect effectView { get; init; }

    /// <summary>The sign that there is more to get.</summary>
    public required SceneObject plusView { get; init; }

    /// <summary>Where new lives fly to.</summary>
    public required Transform icon { get; init; }

    public virtual void PlayArrivedAni() { }
    public virtual void UpdateView() { }

    /// <summary>Shows or hides the counter, as the bar is asked to; it can be pressed while there is more to get.</summary>
    public void OnPramasChanged(bool currShowHeartPlus, bool currShowHeart, bool lastShowHeart)
    {
        plusView.Active = currShowHeartPlus;
        if (currShowHeart == lastShowHeart) effectView.SetSelectable(currShowHeartPlus);
        else if (currShowHeart) effectView.ShowAnim();
        else effectView.HideAnim();
    }

    protected override void OnCreate()
    {
        onDelayComplete.Add(PlayArrivedAni);
        onDelayInfoChanged.Add(UpdateView);
        effectView.actionFinishCallback += ButtonActionFinishCallback;
    }

    protected override void OnDestroyed()
    {
        onDelayComplete.Remove(PlayArrivedAni);
        onDelayInfoChanged.Remove(UpdateView);
        effectView.actionFinishCallback -= ButtonActionFinishCallback;
    }

    private void ButtonActionFinishCallback(bool interrupt)
    {
        if (!interrupt) effectView.SetSelectable(plusView.Active);
    }
}
