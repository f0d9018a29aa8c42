namespace Velvet.Ui;

/// <summary>
/// Moves one part of the interface when it comes and goes, when it is pressed and let go, and while it rests.
/// A new movement ends the one before and begins from the part's place of rest.
/// </summary>
public sealed class UIElementEffect : Component
{
    private const string DefaultEffectViewName = "Content";
    private const float Never = -1;

    private Vector3 scale;
    private Vector3 position;
    private Quaternion rotation;
    private UIElementEffectBaseAction? currAction;
    private EventTriggerListener? listener;
    private Control? selectable;
    private float autoHideTimeLeft = Never;

    /// <summary>What moves: the child "Content" or the part itself, unless told.</summary>
    public Transform? effectView { get; set; }

    /// <summary>Coming switches its target on, going switches it off.</summary>
    public bool activeChange { get; set; }
    public SceneObject? activeChangeTarget { get; set; }

    /// <summary>Seconds after which it goes by itself; below 0 it stays.</summary>
    public float autoHideTimeLength { get; set; } = Never;

    public UIElementEffectBaseAction? showAction { get; set; }
    public UIElementEffectBaseAction? hideAction { get; set; }
    public UIElementEffectBaseAction? downAction { get; set; }
    public UIElementEffectBaseAction? upAction { get; set; }
    public UIElementEffectBaseAction? breatheAction { get; set; }

    /// <summary>Called at the end of each movement, with whether it was cut short.</summary>
    public Action<bool>? actionFinishCallback { get; set; }

    public bool IsShowAction => Plays(showAction);
    public bool IsHideAction => Plays(hideAction);
    public bool IsUpAction => Plays(upAction);
    public bool IsDownAction => Plays(downAction);
    public bool IsBreatheAction => Plays(breatheAction);

    public Vector3 EffectViewOriginalLocalPosition => position;
    public Vector3 EffectViewCurrLocalPosition => effectView == null ? Vector3.Zero : effectView!.LocalPosition;

    /// <summary>Each tells how long it takes; 0 when there is nothing to play.</summary>
    public float ShowAnim() => TriggerAction(showAction);

    public float HideAnim() => TriggerAction(hideAction);
    public float ShowBreathe() => TriggerAction(breatheAction);

    /// <summary>Cuts the movement short and puts the part back to rest.</summary>
    public void StopEffect()
    {
        if (currAction is { } running)
        {
            running.StopAction();
            End(running, interrupted: true);
        }
        if (effectView == null) return;
        (effectView.LocalScale, effectView.LocalPosition, effectView.LocalRotation) = (scale, position, rotation);
    }

    public void Reset()
    {
        StopEffect();
        autoHideTimeLeft = Never;
        SwitchTarget(false);
    }

    public void SetSelectable(bool value)
    {
        if (listener != null) listener.Enabled = value;
        if (selectable != null) selectable!.CanBeUsed = value;
    }

    public bool IsSelectable() => listener is { Enabled: true };

    /// <summary>Lets it answer the finger, with the usual movements where it has none of its own.</summary>
    public void TryDefaultSelectedAction()
    {
        downAction ??= Add<UIElementEffectClickDownAction>();
        upAction ??= Add<UIElementEffectClickUpAction>();
        if (hideAction is null)
        {
            hideAction = Add<UIElementEffectStableAction>();
            hideAction.delayTime = 1;
        }
        if (listener != null) return;
        listener = EventTriggerListener.Get(Owner);
        listener.onDown += _ => Answer(downAction);
        listener.onUp += _ => Answer(upAction);
    }

    protected override void OnCreate()
    {
        effectView ??= Owner.Find(DefaultEffectViewName)?.Transform ?? Transform;
        activeChangeTarget ??= effectView.Owner;
        (scale, position, rotation) = (effectView.LocalScale, effectView.LocalPosition, effectView.LocalRotation);
        selectable = Get<Control>();
        if (selectable != null) TryDefaultSelectedAction();
        SwitchTarget(false);
    }

    protected override void OnFrame()
    {
        if (autoHideTimeLeft < 0) return;
        autoHideTimeLeft -= Clock.Delta;
        if (autoHideTimeLeft <= 0) HideAnim();
    }

    private bool Plays(UIElementEffectBaseAction? action) => action is not null && action == currAction;

    private void Answer(UIElementEffectBaseAction? action)
    {
        if (IsSelectable()) TriggerAction(action);
    }

    private float TriggerAction(UIElementEffectBaseAction? action)
    {
        if (action is null) return 0;
        StopEffect();
        currAction = action;
        if (action == showAction) SwitchTarget(true);
        if (action == hideAction) autoHideTimeLeft = Never;
        if (action == showAction || action == hideAction) SetSelectable(false);
        return action.StartAction(effectView!, () => Finish(action));
    }

    private void Finish(UIElementEffectBaseAction action)
    {
        End(action, interrupted: false);
        if (currAction is null && (action == showAction || action == upAction)) ShowBreathe();
    }

    private void End(UIElementEffectBaseAction action, bool interrupted)
    {
        currAction = null;
        if (action == showAction) autoHideTimeLeft = autoHideTimeLength;
        if (action == hideAction) SwitchTarget(false);
        if (action == showAction || action == hideAction) SetSelectable(true);
        actionFinishCallback?.Invoke(interrupted);
    }

    private void SwitchTarget(bool isOn)
    {
        if (activeChange && activeChangeTarget != null) activeChangeTarget.Active = isOn;
    }
}
