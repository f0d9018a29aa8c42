namespace VelvetEngine;

/// <summary>Switches between on and off with each click.</summary>
public sealed class Toggle : Control, IClickHandler
{
    private bool isChecked;

    public bool IsChecked
    {
        get => isChecked;
        set
        {
            if (isChecked == value) return;
            SetSilently(value);
            Changed.Call(value);
        }
    }

    /// <summary>Told when the value changes, by a click or by code.</summary>
    public Handlers<bool> Changed { get; } = [];

    /// <summary>Shown while it is on.</summary>
    public SceneObject? OnMark { get; set; }

    /// <summary>Shown while it is off.</summary>
    public SceneObject? OffMark { get; set; }

    /// <summary>Changes the value without telling anyone.</summary>
    public void SetSilently(bool value)
    {
        isChecked = value;
        ShowMarks();
    }

    public void OnClick(PointerEvent e)
    {
        if (IsUsable) IsChecked = !isChecked;
    }

    protected internal override void OnEnabled()
    {
        ShowMarks();
        base.OnEnabled();
    }

    private void ShowMarks()
    {
        if (OnMark != null) OnMark.Active = isChecked;
        if (OffMark != null) OffMark.Active = !isChecked;
    }
}
