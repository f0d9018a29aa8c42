using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>The bar that folds out of the level's settings button.</summary>
public sealed partial class SettingsBar : Component
{
    public static SettingsBar? Current { get; private set; }

    public bool IsAnimation => false;

    public void SoundAble(bool able) { }
    public void MusicAble(bool able) { }
    public void SwitchActiveState(bool playSound) { }
    public void ShowButtons(bool show) { }
    public void SetToTop(bool show) { }
    public void OnTouchOverlay() { }
    public void OnSound() { }
    public void OnMusic() { }
    public void OnBtSettingClick() { }
    public void OnBtExitClick() { }
    public bool CanEscape() => false;
    public void OnLevelWin() { }
}
