/*
 * Switches the given object on when OnClick is called; closing it is left to others.
 */
namespace Velvet.Developer;

/// <summary>Opens the options.</summary>
public sealed class @optionpopup : Component
{
    public required SceneObject option { get; init; }

    public void OnClick() => option.Active = true;
}
