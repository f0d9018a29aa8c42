namespace Velvet.Extras;

/// <summary>Depths of things that change their layer.</summary>
public readonly struct ITEM_Z
{
    /// <summary>Of what a conveyor carries to another cell.</summary>
    public const float mice_z = -0.1f;
}
