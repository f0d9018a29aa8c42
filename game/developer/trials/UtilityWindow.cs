namespace Velvet.Developer;

/// <summary>Moves the children of an object apart, as after a change of the design's size.</summary>
public sealed class UtilityWindow : Component
{
    private const float Growth = 1.5873016f;

    public required SceneObject item { get; init; }

    public void Execute()
    {
        foreach (var child in item.Transform.Children) child.LocalPosition *= Growth;
    }
}
