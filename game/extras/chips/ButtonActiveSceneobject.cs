/*
 * Switches between two objects as the button changes state, by way of a look that it adds to its
 * own list when created.
 */
namespace Velvet.ChipCore;

/// <summary>A button that has an object for each of two states, in place of colours.</summary>
public sealed class ButtonActiveSceneobject : Button
{
    public required SceneObject ObjNormalState { get; init; }
    public required SceneObject ObjDisabledState { get; init; }

    protected override void OnCreate() => Looks.Add(new Faces { Button = this });

    private sealed class Faces : ControlLook
    {
        public required ButtonActiveSceneobject Button { get; init; }

        protected override void Leave() { }

        /// <summary>
        /// Other states leave both objects as they were, so the last normal or disabled face stays.
        /// The change is immediate, whatever the progress.
        /// </summary>
        protected override void Show(ControlState state, float progress)
        {
            if (state is ControlState.Normal or ControlState.Disabled)
                (Button.ObjNormalState.Active, Button.ObjDisabledState.Active) = (state == ControlState.Normal, state == ControlState.Disabled);
        }
    }
}
