/*
 * Leaves the walk, and whether it is over, to the movement.
 */
namespace Velvet.HomeMap;

/// <summary>Goes somewhere.</summary>
public sealed class MoveBehaviour(Transform destination, CharacterMovement movement) : IBehaviour
{
    public void Execute() => movement.MoveTo(destination);
    /// <summary>
    /// The new goal is where the walker already stands.
    /// </summary>
    public void Interrupt() => movement.MoveTo(movement.Transform);
    public bool IsDone() => movement.IsDone();
}
