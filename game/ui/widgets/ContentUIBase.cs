using JxCore;

namespace Velvet.Ui;

/// <summary>A view that there is one of in a scene, shown and hidden by its content.</summary>
public abstract class ContentUIBase<T> : Component where T : ContentUIBase<T>
{
    public event EventHandler? Showed, Hided;

    /// <summary>None when the scene has no such view.</summary>
    public static T? Current => SingleObject.Get<T>();

    /// <summary>What is switched on and off.</summary>
    public required SceneObject _content { get; init; }

    public bool IsShow => _content.IsShown;

    public virtual void Show()
    {
        if (IsShow) return;
        Switch(true);
        Showed?.Invoke(this, EventArgs.Empty);
    }

    public virtual void Hide()
    {
        if (!IsShow) return;
        Switch(false);
        Hided?.Invoke(this, EventArgs.Empty);
    }

    /// <summary>Switches the content on or off at once. A view can do it in another way.</summary>
    protected virtual void Switch(bool isOn) => _content.Active = isOn;
}
