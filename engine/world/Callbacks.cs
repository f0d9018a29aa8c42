namespace VelvetEngine;

/// <summary>The callbacks that a component's class overrides: nobody steps over empty ones.</summary>
[Flags]
internal enum Callbacks
{
    None = 0,
    FieldsRead = 1 << 0,
    Create = 1 << 1,
    Enabled = 1 << 2,
    FirstFrame = 1 << 3,
    Frame = 1 << 4,
    AfterFrame = 1 << 5,
    Disabled = 1 << 6,
    Destroyed = 1 << 7,
    FixedInterval = 1 << 8,
    ParentChanged = 1 << 9,
    Visible = 1 << 10,
    Invisible = 1 << 11,
    SceneLoaded = 1 << 12,
    SceneUnloaded = 1 << 13,
    Focus = 1 << 14,
    Pause = 1 << 15,
    Quit = 1 << 16,
}
