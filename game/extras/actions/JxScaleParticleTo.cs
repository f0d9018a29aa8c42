using Velvet.Actions;

namespace Velvet.Extras;

/// <summary>Scales the particles of everything at and below the target, from one factor of their size to another.</summary>
public sealed class JxScaleParticleTo(float duration, float startScale, float endScale) : JxFiniteTimeAction(duration)
{
    public float StartScale { get; set; } = startScale;
    public float EndScale { get; set; } = endScale;

    public override JxActionState? StartAction(SceneObject target) => new State(this, target);

    private sealed class State(JxScaleParticleTo action, SceneObject target) : JxTargetState(action, target)
    {
        private readonly float size = JxActionExtension.GetParticleStartSize(target);
        private readonly float from = action.StartScale;
        private readonly float to = action.EndScale;

        protected override void Show(SceneObject item, float t) => item.SetParticleSize(JxMathHelper.Lerp(from, to, t) * size);
    }
}
