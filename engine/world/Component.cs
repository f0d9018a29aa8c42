using System.Collections;

namespace VelvetEngine;

/// <summary>
/// Behaviour and data of a scene object. Callbacks come in this order: fields read, create, enabled, first frame,
/// then frame and after frame in every step, disabled, destroyed.
/// </summary>
public abstract partial class Component : WorldItem
{
    private bool enabled = true;

    protected Component() => Kind = ComponentKind.Of(GetType());

    internal ComponentKind Kind { get; }

    /// <summary>Tells who entered the world first.</summary>
    internal long Order { get; set; }

    internal bool IsCreated { get; private set; }
    internal bool HasStarted { get; private set; }
    internal bool HasLeft { get; private set; }

    /// <summary>The latest of the routines that belong to this component; the others hang on it.</summary>
    internal Routine? LastRoutine { get; set; }

    /// <summary>The latest of the pending delayed calls; the others hang on it.</summary>
    internal DelayedCall? LastCall { get; set; }

    /// <summary>The scene object that this component belongs to.</summary>
    public SceneObject Owner { get; internal set; } = null!;

    public Transform Transform => Owner.Transform;

    /// <summary>The component's own switch.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value || Gone) return;
            enabled = value;
            if (Owner is not null) Sync();
        }
    }

    /// <summary>Created, switched on and on an object that is active in the scene.</summary>
    public bool IsOn { get; private set; }

    protected internal virtual void OnFieldsRead() { }
    protected internal virtual void OnCreate() { }
    protected internal virtual void OnEnabled() { }
    protected internal virtual void OnFirstFrame() { }
    protected internal virtual void OnFrame() { }
    protected internal virtual void OnAfterFrame() { }
    protected internal virtual void OnDisabled() { }
    protected internal virtual void OnDestroyed() { }

    /// <summary>The last call, when its whole scene has gone: code that still knows the component must not keep its pictures.</summary>
    protected internal virtual void ForgetPictures() { }

    /// <summary>An element of the interface that carries this needs no parent to live.</summary>
    internal virtual bool StandsAlone => false;

    /// <summary>Comes every 0.02 scaled seconds.</summary>
    protected internal virtual void OnFixedInterval() { }
    protected internal virtual void OnParentChanged() { }

    /// <summary>A renderer of this object came into the view of a camera.</summary>
    protected internal virtual void OnVisible() { }
    protected internal virtual void OnInvisible() { }
    protected internal virtual void OnSceneLoaded(Scene scene, bool alone) { }
    protected internal virtual void OnSceneUnloaded(Scene scene) { }
    protected internal virtual void OnFocus(bool focused) { }
    protected internal virtual void OnPause(bool paused) { }
    protected internal virtual void OnQuit() { }

    /// <summary>Starts a routine that lives as long as this component is there and its object active; none while it is not.</summary>
    public Routine? StartRoutine(IEnumerator body) => Routines.Start(this, body);

    public void StopRoutine(Routine? routine) => routine?.Stop();
    public void StopAllRoutines() => Routine.StopAll(this);

    /// <summary>Calls an operation after scaled seconds, also while the object is inactive.</summary>
    public void CallLater(Action operation, float seconds) => DelayedCalls.Add(this, operation, seconds, null);

    /// <summary>Calls an operation again and again, the first time after the same interval.</summary>
    public void CallRepeatedly(Action operation, float interval) => DelayedCalls.Add(this, operation, interval, interval);

    public void CancelCalls(Action operation) => DelayedCalls.Cancel(this, operation);
    public void CancelCalls() => DelayedCalls.Cancel(this, null);

    /// <summary>Runs the creation callback once, when the object is active for the first time.</summary>
    internal void Awaken()
    {
        if (IsCreated || Gone || !Owner.ActiveInScene) return;
        IsCreated = true;
        Call(Callbacks.Create);
    }

    /// <summary>Brings "on" in line with the switches and tells the component when that changed it.</summary>
    internal void Sync()
    {
        var on = IsCreated && enabled && !Gone && Owner.ActiveInScene;
        if (on == IsOn) return;
        IsOn = on;
        if (on && !HasStarted) World.AwaitFirstFrame(this);
        Call(on ? Callbacks.Enabled : Callbacks.Disabled);
    }

    /// <summary>The first frame comes once in a component's life.</summary>
    internal void Start()
    {
        if (!IsOn || HasStarted || Gone) return;
        HasStarted = true;
        Call(Callbacks.FirstFrame);
    }

    /// <summary>From now on the component equals null and nothing of it runs any more.</summary>
    internal void MarkGone()
    {
        Gone = true;
        Routine.StopAll(this);
        DelayedCalls.Cancel(this, null);
    }

    /// <summary>The first of the last two callbacks.</summary>
    internal void SwitchOff()
    {
        if (!IsOn) return;
        IsOn = false;
        Call(Callbacks.Disabled);
    }

    internal void Leave()
    {
        if (HasLeft) return;
        HasLeft = true;
        Roll.Leave(this);
        if (IsCreated) Call(Callbacks.Destroyed);
    }

    /// <summary>Runs one callback; an error in it is logged and ends only this call.</summary>
    internal void Call(Callbacks callback, bool state = false, Scene? scene = null)
    {
        if ((Kind.Overrides & callback) == 0) return;
        try
        {
            switch (callback)
            {
                case Callbacks.FieldsRead: OnFieldsRead(); break;
                case Callbacks.Create: OnCreate(); break;
                case Callbacks.Enabled: OnEnabled(); break;
                case Callbacks.FirstFrame: OnFirstFrame(); break;
                case Callbacks.Frame: OnFrame(); break;
                case Callbacks.AfterFrame: OnAfterFrame(); break;
                case Callbacks.Disabled: OnDisabled(); break;
                case Callbacks.Destroyed: OnDestroyed(); break;
                case Callbacks.FixedInterval: OnFixedInterval(); break;
                case Callbacks.ParentChanged: OnParentChanged(); break;
                case Callbacks.Visible: OnVisible(); break;
                case Callbacks.Invisible: OnInvisible(); break;
                case Callbacks.SceneLoaded: OnSceneLoaded(scene!, state); break;
                case Callbacks.SceneUnloaded: OnSceneUnloaded(scene!); break;
                case Callbacks.Focus: OnFocus(state); break;
                case Callbacks.Pause: OnPause(state); break;
                case Callbacks.Quit: OnQuit(); break;
            }
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }
}
