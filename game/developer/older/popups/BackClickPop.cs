namespace Velvet.Developer;

/// <summary>A popup of the older screens. While it is shown, the back key belongs to it.</summary>
public abstract class BackClickPop : Component
{
    public abstract void BackButtonClick();

    protected override void OnEnabled() => Popup_Manager.Shown.Add(this);
    protected override void OnDisabled() => Popup_Manager.Shown.Remove(this);
}
