/*
 * Turns a touch into a walk: OnInteractableClick clears the character's behaviours before adding a
 * MoveBehaviour to the touched object, so the latest touch wins.
 */
namespace Velvet.HomeMap;

/// <summary>Lets a character go to whatever is touched.</summary>
public sealed class CharacterUserInput : Component
{
    private BehaviourManager behaviours = null!;
    private CharacterMovement movement = null!;

    public void OnInteractableClick(SceneObject touched)
    {
        behaviours.Clear();
        behaviours.Add(new MoveBehaviour(touched.Transform, movement));
    }

    protected override void OnFirstFrame() => (behaviours, movement) = (Get<BehaviourManager>()!, Get<CharacterMovement>()!);
}
