namespace Velvet.Tutorials;

/// <summary>Somebody who explains, and the label with the words.</summary>
public sealed class NPCView
{
    public required SceneObject npc { get; init; }
    public required Label text { get; init; }

    public void SetActive(bool value) => npc.Active = text.Owner.Active = value;
}
