/*
 * Fades the Label of the target, or its WorldLabel where it has no Label, from the opacity found
 * at the start to the given one.
 */
using Velvet.Actions;

namespace Velvet.Extras;

/// <summary>Fades a text of the UI or of the world to an opacity.</summary>
public sealed class JxFontFadeTo(float duration, float opacity) : JxFiniteTimeAction(duration)
{
    public float Opacity { get; set; } = opacity;

    public override JxActionState? StartAction(SceneObject target) => new State(this, target);

    private sealed class State : JxTargetState
    {
        private readonly Label? text;
        private readonly WorldLabel? worldText;
        private readonly float from;
        private readonly float to;

        public State(JxFontFadeTo action, SceneObject target) : base(action, target)
        {
            text = target.Get<Label>();
            if (text is null) worldText = target.Get<WorldLabel>();
            // With neither text this is 0 and counts for nothing, as Show then sets nothing.
            from = text?.Color.A ?? worldText?.Color.A ?? 0;
            to = action.Opacity;
        }

        protected override void Show(SceneObject item, float t)
        {
            var alpha = JxMathHelper.Lerp(from, to, t);
            // The present colour is taken anew each time, so a change of tint from elsewhere
            // during the fade survives.
            if (text is not null) text.Color = text.Color.WithA(alpha);
            else if (worldText is not null) worldText.Color = worldText.Color.WithA(alpha);
        }
    }
}
