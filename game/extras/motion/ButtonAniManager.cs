using Velvet.BoardCore;

namespace Velvet.Extras;

/// <summary>Tells the animator of a button how it begins: at rest, showing itself or popping out. Its other operations are for moments of its clips.</summary>
public sealed class ButtonAniManager : Component
{
    private const string Press = "BUTTON_PRESS";
    private const string Idle = "IDLE_ANI";
    private const string Display = "BUTTON_DISPLAY";
    private const string Pop = "BUTTON_POP";

    private Animator animator = null!;

    public bool default_ani { get; set; }
    public bool button_diplay { get; set; }

    /// <summary>Pops out for players who have not seen the special offer.</summary>
    public bool button_pop { get; set; }

    public void Init()
    {
        animator.SetFlag(Press, false);
        if (default_ani) animator.SetFlag(Idle, true);
        if (button_diplay) animator.SetFlag(Display, true);
        if (button_pop && GameManager.Instance is { } game) animator.SetFlag(game.m_specialPopchk ? Idle : Pop, true);
    }

    public void SetPressAni() => animator.SetFlag(Press, true);
    public void SetPressAniEnd() => animator.SetFlag(Press, false);
    public void ButtonDisplayEnd() => animator.SetFlag(Display, false);

    /// <summary>From now on it rests.</summary>
    public void EndButtonPop()
    {
        animator.SetFlag(Pop, false);
        (default_ani, button_pop) = (true, false);
        Init();
    }

    protected override void OnCreate() => animator = Get<Animator>()!;
    protected override void OnEnabled() => Init();
}
