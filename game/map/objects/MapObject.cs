using MySkel;

namespace Velvet.HomeMap;

/// <summary>Something on the map that its table knows by the name of its object. It can be touched, and held.</summary>
public abstract class MapObject : Component
{
    /// <summary>Seconds after which a touch counts as holding.</summary>
    protected const float HoldDelay = 0.2f;

    private string knownId = "";
    private bool pause;

    /// <summary>0 while nobody touches it.</summary>
    private float startPressTime;

    public string id
    {
        get
        {
            if (knownId.Length == 0) Owner.Name = knownId = Owner.Name.Replace("(Clone)", "", StringComparison.Ordinal);
            return knownId;
        }
    }

    public MapObjectItem? MapObjectItem => MapObjectConfig.Current.GetItem(id);

    public bool IsPress() => startPressTime > 0;
    public bool IsPuase() => pause;

    public virtual void SetSkin(int index) { }
    public virtual SceneObject? GetSkin(int index) => null;
    public virtual void PlayAnim([Names<Animation>] string animName, bool loop, float startTime) { }
    public virtual bool CanClick() => true;
    public virtual void OnClick() { }
    public virtual bool CanPress() => true;

    /// <summary>Comes in each step with the seconds held, and with -1 when that ends.</summary>
    public virtual void OnHoldPress(float holdTime) { }

    /// <summary>Tells whether this has changed anything.</summary>
    public virtual bool PauseOrResume(bool pause)
    {
        var changes = pause != this.pause;
        this.pause = pause;
        return changes;
    }

    /// <summary>The map calls it once a step.</summary>
    public virtual void Step()
    {
        if (!IsPress()) return;
        if (!CanPress()) CancelPress();
        else if (Clock.UnscaledNow - startPressTime is > HoldDelay and var held) OnHoldPress(held);
    }

    public virtual void RecoverSkin() { }

    public virtual void OnPointerDown(SceneObject touched)
    {
        if (CanPress()) startPressTime = Clock.UnscaledNow;
    }

    public virtual void OnPointerUp(SceneObject touched) => CancelPress();

    public virtual void OnPointerClick(SceneObject touched)
    {
        if (CanClick()) OnClick();
    }

    public void CancelPress()
    {
        if (!IsPress()) return;
        startPressTime = 0;
        OnHoldPress(-1);
    }

    protected override void OnCreate()
    {
        if (MapObjectItem is null)
        {
            JxDebug.LogError($"Could not find \"{id}\" mapObject config.");
            Owner.Active = false;
            return;
        }
        var listener = EventTriggerListener.Get(Owner);
        listener.onDown += OnPointerDown;
        listener.onUp += OnPointerUp;
        listener.onClick += OnPointerClick;
    }
}
