namespace VelvetEngine;

/// <summary>Hears what happens to a state of an animator.</summary>
public abstract class StateListener
{
    public virtual void OnEnter(Animator animator, AnimatorState state, int layer) { }
    public virtual void OnUpdate(Animator animator, AnimatorState state, int layer) { }
    public virtual void OnExit(Animator animator, AnimatorState state, int layer) { }

    /// <summary>The clip has moved the objects of this step.</summary>
    public virtual void OnMove(Animator animator, AnimatorState state, int layer) { }

    /// <summary>The last chance to move limbs in this step.</summary>
    public virtual void OnInverseKinematics(Animator animator, AnimatorState state, int layer) { }
}
