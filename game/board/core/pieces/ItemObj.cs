namespace Velvet.BoardCore;

/// <summary>The template of a kind of piece.</summary>
public sealed record ItemObj(ItemType m_ItemType, SceneObject m_ItemObj);
