using Velvet.Actions;

namespace Velvet.Skeletons;

/// <summary>Fades the skeletons, sprites and texts of a whole hierarchy in.</summary>
public sealed class JxSkelFadeIn(float duration) : JxFiniteTimeAction(duration)
{
    public override JxActionState? StartAction(SceneObject target) => new JxSkelFadeState(this, target, fadesIn: true);
    public override JxFiniteTimeAction Reverse() => new JxSkelFadeOut(Duration);
}

/// <summary>Fades the skeletons, sprites and texts of a whole hierarchy out.</summary>
public sealed class JxSkelFadeOut(float duration) : JxFiniteTimeAction(duration)
{
    public override JxActionState? StartAction(SceneObject target) => new JxSkelFadeState(this, target, fadesIn: false);
    public override JxFiniteTimeAction Reverse() => new JxSkelFadeIn(Duration);
}

public sealed class JxSkelFadeState(JxFiniteTimeAction action, SceneObject target, bool fadesIn) : JxTargetState(action, target)
{
    protected override void Show(SceneObject item, float t) => item.SetAlpha(fadesIn ? t : 1 - t);
}
